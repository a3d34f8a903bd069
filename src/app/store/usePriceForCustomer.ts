import { useEffect, useEffectEvent, useRef } from 'react'
import { navigationRef } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'

/** Vouchers and rewards depend on who asks, so the backend prices the basket again for each new customer. */
export function usePriceForCustomer(): void {
  const store = useAppStore()
  const customerId = useAppSelector((state) => state.customerReducer.customerId)
  const pricedFor = useRef(customerId)

  const priceAgain = useEffectEvent(() => {
    // The site charges for the basket as it is; a payment that fails leaves its screen, and that is heard below.
    if (customerId === pricedFor.current || paymentStage() === 'paying') return
    pricedFor.current = customerId

    const { lines, total } = getBasket(store.getState())
    if (lines.length > 0 || total === null) store.dispatch(rootActions.validateBasket.request())
  })

  useEffect(() => {
    priceAgain()
    return navigationRef.addListener('state', () => priceAgain())
  }, [customerId])
}
