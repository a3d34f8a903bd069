import { useEffect, useEffectEvent, useRef } from 'react'
import { followNavigation } from '#/services/routing/followNavigation'
import { navigationRef } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket, selectAwaitsPrice } from '#/state/selectors/basketSelectors'
import { selectCustomerId } from '#/state/selectors/customerSelectors'

const NOBODY = null

/**
 * Vouchers and rewards depend on who asks, so the backend prices the basket again for each new customer. A price
 * that was awaited when the app was closed has reached nobody, and would otherwise be waited for for ever.
 */
export function usePriceForCustomer(): void {
  const store = useAppStore()
  const customerId = useAppSelector(selectCustomerId)
  const pricedFor = useRef(selectAwaitsPrice(store.getState()) ? NOBODY : customerId)

  const priceAgain = useEffectEvent(() => {
    // The site charges for the basket as it is; a payment that fails leaves its screen, and that is heard below.
    // Whether a launch has restored one shows once the navigation is ready.
    if (!navigationRef.isReady() || paymentStage() === 'paying' || customerId === pricedFor.current) return
    pricedFor.current = customerId

    const state = store.getState()
    if (getBasket(state).lines.length > 0 || selectAwaitsPrice(state))
      store.dispatch(rootActions.validateBasket.request())
  })

  useEffect(() => {
    priceAgain()
    return followNavigation(() => priceAgain())
  }, [customerId])
}
