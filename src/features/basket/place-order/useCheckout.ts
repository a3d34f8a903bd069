import { useStampOrderTime } from './useStampOrderTime'
import { useUpsellOffers } from './useUpsellOffers'

/** What the checkout button of the basket and of a menu's order bar does. */
export function useCheckout() {
  const stampOrderTime = useStampOrderTime()
  const { openHardUpsell, isAwaitingPrice } = useUpsellOffers()

  function checkout() {
    stampOrderTime()
    openHardUpsell()
  }

  return { checkout, isAwaitingPrice }
}
