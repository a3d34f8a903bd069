import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { selectOffers } from '#/state/selectors/offerSelectors'
import { CheckoutUpsellZoneId, upsellOfferFilter } from '../upsell-grid/upsellOfferFilter'
import { useBasketValidation } from './useBasketValidation'

/** Both functions read the order as it is when they are called. */
export function useUpsellOffers() {
  const store = useAppStore()
  const { isBasketValid, isAwaitingPrice } = useBasketValidation()
  const hasHardUpsell = useFeatureBool('HardUpsell')

  /** The upsell's products that the basket does not hold in any size. */
  function filterUpsellOfferFromBasket(selectedCodes: string[] = []) {
    const state = store.getState()
    const inBasket = new Set(flattenBasketLines(getBasket(state).lines).map(({ productCode }) => productCode))
    const availableCodes = Object.keys(state.menuReducer.menuItems ?? {})

    return upsellOfferFilter({
      zoneId: CheckoutUpsellZoneId.ProductUpsellList,
      triggerContext: { offers: selectOffers(state), selectedCodes, availableCodes },
    }).filter(({ itemCode }) => !inBasket.has(itemCode))
  }

  /** Passes the gate, then opens payment, by way of the upsell the first time for each basket. */
  function openHardUpsell() {
    if (!isBasketValid()) return
    // A link whose store is still loading would take the customer out of the order that they go on with.
    store.dispatch(deepLinkActions.resetDestinations())

    const { basket, hardUpsellOrderId } = store.getState().basketReducer
    const isDue = basket.id !== hardUpsellOrderId
    if (isDue) store.dispatch(rootActions.addHardUpsellOrderId(basket.id))

    navigate(hasHardUpsell && isDue && filterUpsellOfferFromBasket().length > 0 ? 'hardUpsell' : 'payment')
  }

  return { filterUpsellOfferFromBasket, openHardUpsell, isAwaitingPrice }
}
