import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Screen } from '#/components/screen/Screen'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { paymentStage } from '#/services/routing/paymentStage'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import {
  selectAwaitsSessionCheck,
  selectBasketError,
  selectIsBasketPriced,
} from '#/state/selectors/basketSelectors'
import { selectCustomerId } from '#/state/selectors/customerSelectors'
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
  const customerId = useAppSelector(selectCustomerId)
  const { accessToken } = useAuthentication()
  // Until it is read, a restored session may have run out, and the page would ask whoever has just signed in to log in.
  const isTokenRead = customerId === undefined || accessToken !== ''
  // With these, the page would take the next person for the customer whose session has run out.
  const hasOldCookies = useAppSelector((state) => state.customerReducer.hasOldCookies)
  const mayOpen = isPriced && !hasOldCookies

  const hasPaymentBegun = useHasPaymentBegun()
  const [gate, setGate] = useState<'undecided' | 'open' | 'pricing' | 'closed'>('undecided')
  if (gate === 'undecided' && (hasPaymentBegun || (isTokenRead && !awaitsSessionCheck)))
    setGate(hasPaymentBegun || mayOpen ? 'open' : 'closed')

  // Whoever signs in at the checkout has the basket priced anew. Its page starts over then, with the new total, even if
  // they have signed out again meanwhile. Any other price that is asked for beneath the page is for what it has shown.
  const hasStage = paymentStage(useRoute()) !== undefined
  const basketError = useAppSelector(selectBasketError)
  const awaitsPrice = !isPriced && !basketError
  const [pricedFor, setPricedFor] = useState(customerId)
  if (customerId !== pricedFor && (customerId === undefined || awaitsPrice)) {
    setPricedFor(customerId)
    if (customerId !== undefined && gate === 'open' && !hasStage) setGate('pricing')
  }
  if (gate === 'pricing' && !awaitsPrice && isTokenRead) setGate(mayOpen ? 'open' : 'closed')

  // The page has no "Try again", and would order the older basket that the backend may have been left with.
  useEffect(() => {
    if (gate !== 'open' || !basketError) return
    const timer = setTimeout(() => dispatch(rootActions.awaitPrice()), PAUSE_AFTER_FAILURE_MS)
    return () => clearTimeout(timer)
  }, [gate, basketError, dispatch])

  useEffect(() => {
    if (gate === 'closed' && isFocused) navigation.goBack()
  }, [gate, isFocused, navigation])

  if (gate === 'open') return children
  return (
    <Screen headerComponent={<CheckoutHeader progress={FIRST_STEP} onBack={() => navigation.goBack()} />}>
      <PageSpinner />
    </Screen>
  )
}
