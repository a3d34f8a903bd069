import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { useAppSelector } from '#/state/hooks'
import { selectAwaitsSessionCheck, selectIsBasketPriced } from '#/state/selectors/basketSelectors'
import { getPaymentReturn } from '#/state/selectors/deepLinkSelectors'

type Route = RouteProp<Pick<ReactNavigation.RootParamList, 'payment'>>

/**
 * Stands before checkout, which can be reached without a press: restored, or from an upsell left open.
 * It never stands in the way of a payment: one that has begun is let through, and an open checkout stays open.
 */
export function PricedBasketGate({ children }: PropsWithChildren) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const isPriced = useAppSelector(selectIsBasketPriced)
  const isUndecided = useAppSelector(selectAwaitsSessionCheck)
  const { params } = useRoute<Route>()
  const paymentReturn = useAppSelector(getPaymentReturn)
  const hasPaymentBegun = params?.stage === 'paying' || paymentReturn !== undefined
  const [isAdmitted, setIsAdmitted] = useState<boolean>()
  if (isAdmitted === undefined && (hasPaymentBegun || !isUndecided))
    setIsAdmitted(hasPaymentBegun || isPriced)

  useEffect(() => {
    if (isAdmitted === false && isFocused) navigation.goBack()
  }, [isAdmitted, isFocused, navigation])

  return isAdmitted ? children : <Spinner size="large" style={styles.spinner} />
}

const styles = StyleSheet.create({ spinner: { flex: 1 } })
