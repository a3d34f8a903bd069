import { useIsFocused, useNavigation } from '@react-navigation/native'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { useAppSelector } from '#/state/hooks'
import { selectAwaitsSessionCheck, selectIsBasketPriced } from '#/state/selectors/basketSelectors'

/**
 * Stands before checkout, which can be reached without a press: restored, or from an upsell left open.
 * Once checkout is open it stays so, since a payment may be under way.
 */
export function PricedBasketGate({ children }: PropsWithChildren) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const isPriced = useAppSelector(selectIsBasketPriced)
  const isUndecided = useAppSelector(selectAwaitsSessionCheck)
  const [isAdmitted, setIsAdmitted] = useState<boolean>()
  if (isAdmitted === undefined && !isUndecided) setIsAdmitted(isPriced)

  useEffect(() => {
    if (isAdmitted === false && isFocused) navigation.goBack()
  }, [isAdmitted, isFocused, navigation])

  return isAdmitted ? children : <Spinner size="large" style={styles.spinner} />
}

const styles = StyleSheet.create({ spinner: { flex: 1 } })
