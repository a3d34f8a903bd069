import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Screen } from '#/components/screen/Screen'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { useAppSelector } from '#/state/hooks'
import { selectAwaitsSessionCheck, selectIsBasketPriced } from '#/state/selectors/basketSelectors'
import { getPaymentReturn } from '#/state/selectors/deepLinkSelectors'
import { CheckoutHeader } from './CheckoutHeader'
import { FIRST_STEP } from './checkoutProgress'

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

  if (isAdmitted) return children
  return (
    <Screen headerComponent={<CheckoutHeader progress={FIRST_STEP} onBack={() => navigation.goBack()} />}>
      <PageSpinner />
    </Screen>
  )
}
