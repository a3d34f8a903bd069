import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Screen } from '#/components/screen/Screen'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { paymentStage } from '#/services/routing/paymentStage'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import {
  selectAwaitsSessionCheck,
  selectBasketError,
  selectIsBasketPriced,
} from '#/state/selectors/basketSelectors'
import { selectCustomerId } from '#/state/selectors/customerSelectors'
import { selectIsSessionChecked } from '#/state/selectors/sessionSelectors'
import { CheckoutHeader } from './CheckoutHeader'
import { FIRST_STEP } from './checkoutProgress'
import { useHasPaymentBegun } from './useCheckoutProgress'

const PAUSE_AFTER_FAILURE_MS = 5000

/**
 * Stands before checkout, which can be reached without a press: restored, or from an upsell left open.
 * It never stands in the way of a payment: one that has begun is let through, and is left alone.
 */
export function PricedBasketGate({ children }: PropsWithChildren) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const isPriced = useAppSelector(selectIsBasketPriced)
  const awaitsSessionCheck = useAppSelector(selectAwaitsSessionCheck)
  const { isVerifyingAuthStatus } = useCustomerAuth()
  const isSessionChecked = useAppSelector(selectIsSessionChecked)
  const isTokenRead = isVerifyingAuthStatus || isSessionChecked
  // With these, the page would take the next person for the customer whose session has run out.
  const hasOldCookies = useAppSelector((state) => state.customerReducer.hasOldCookies)
  const hasPaymentBegun = useHasPaymentBegun()
  const [isAdmitted, setIsAdmitted] = useState<boolean>()
  if (isAdmitted === undefined && (hasPaymentBegun || (isTokenRead && !awaitsSessionCheck)))
    setIsAdmitted(hasPaymentBegun || (isPriced && !hasOldCookies))

  // Whoever signs in at the checkout has the basket priced anew. Its page starts over then, with the new total.
  // Any other price that is asked for beneath it is for what the page has shown, and the page stays.
  const hasStage = paymentStage(useRoute()) !== undefined
  const basketError = useAppSelector(selectBasketError)
  const awaitsPrice = !isPriced && !basketError
  const customerId = useAppSelector(selectCustomerId)
  const [pricedFor, setPricedFor] = useState(customerId)
  const [isOutdated, setIsOutdated] = useState(false)
  if (customerId !== pricedFor && (customerId === undefined || awaitsPrice)) {
    setPricedFor(customerId)
    if (customerId !== undefined && isAdmitted && !hasStage) setIsOutdated(true)
  }
  // Not before, though they may have signed out again: the price that was asked for still comes.
  if (isOutdated && !awaitsPrice) {
    setIsOutdated(false)
    setIsAdmitted(isPriced && !hasOldCookies)
  }

  // The page has no "Try again", and would order the older basket that the backend may have been left with.
  useEffect(() => {
    if (!isAdmitted || !basketError) return
    const timer = setTimeout(() => dispatch(rootActions.awaitPrice()), PAUSE_AFTER_FAILURE_MS)
    return () => clearTimeout(timer)
  }, [isAdmitted, basketError, dispatch])

  useEffect(() => {
    if (isAdmitted === false && isFocused) navigation.goBack()
  }, [isAdmitted, isFocused, navigation])

  if (isAdmitted && !isOutdated) return children
  return (
    <Screen headerComponent={<CheckoutHeader progress={FIRST_STEP} onBack={() => navigation.goBack()} />}>
      <PageSpinner />
    </Screen>
  )
}
