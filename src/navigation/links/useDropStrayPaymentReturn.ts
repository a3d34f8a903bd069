import { useEffect } from 'react'
import { returningBaskets } from '#/features/checkout/paymentReturn'
import { getCurrentRoute, navigate } from '#/services/routing/navigationRef'
import { checkoutRoute } from '#/services/routing/paymentStage'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { getPaymentReturn } from '#/state/selectors/deepLinkSelectors'

/**
 * A return that finds no checkout must not wait for the next one, whose basket may be another by then. For the basket
 * in hand it opens one: the customer had left, and then paid all the same.
 */
export function useDropStrayPaymentReturn(): void {
  const store = useAppStore()
  const link = useAppSelector(getPaymentReturn)

  useEffect(() => {
    if (!link) return
    void getCurrentRoute().then(() => {
      if (checkoutRoute()) return
      const { id, lines } = getBasket(store.getState())
      if (lines.length > 0 && returningBaskets(link).includes(id)) navigate('payment')
      else store.dispatch(deepLinkActions.resetPaymentReturn())
    })
  }, [link, store])
}
