import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { buildOfferLine } from '#/features/product/order/buildOfferLine'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import { findLeftOutLines } from '#/ordering/basket/findLeftOutLines'
import { EventSourceType, useReportProduct } from '#/reporting/reports/useReportProduct'
import { goBack, navigate } from '#/services/routing/navigationRef'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import type { UpsellOffer } from '../upsell-grid/upsellOfferFilter'
import { nextPricing } from './nextPricing'
import { useUpsellOffers } from './useUpsellOffers'

const MAX_UPSELL_ITEMS = 6

/** What the upsell screen offers, and its two ways on to payment. */
export function useHardUpsell() {
  const navigation = useNavigation()
  const store = useAppStore()
  const navigateToBasket = useNavigateToBasket()
  const { filterUpsellOfferFromBasket, openHardUpsell, isAwaitingPrice } = useUpsellOffers()
  const { reportProductAddToCart } = useReportProduct()
  const [offers, setOffers] = useState(() => filterUpsellOfferFromBasket())
  const [isPricing, setPricing] = useState(false)

  async function addAndContinue(chosen: UpsellOffer[]) {
    const { menuItems } = store.getState().menuReducer
    const lines = chosen.map(({ name, itemCode, subItemCode }) =>
      buildOfferLine({
        name: menuItems?.[itemCode]?.media?.name ?? name,
        itemCode,
        subItemCode: subItemCode ?? '',
      }),
    )
    store.dispatch(rootActions.addLinesToBasket(lines.map((add) => ({ add }))))
    setOffers(filterUpsellOfferFromBasket(chosen.map(({ itemCode }) => itemCode)))
    void reportProductAddToCart(lines, EventSourceType.HardUpsell)

    // Checkout is handed only the basket's id, so the backend must have the new lines first.
    setPricing(true)
    const isPriced = await nextPricing(store)
    setPricing(false)
    if (!navigation.isFocused()) return
    const areAllAdded = findLeftOutLines(lines, getBasket(store.getState()).lines).length === 0
    if (isPriced && areAllAdded) return navigate('payment')
    goBack()
    navigateToBasket()
  }

  /** The basket may have been priced anew since the upsell opened, so it passes the gate again. */
  function skip() {
    // While added products are being priced, payment is already on its way.
    if (!isPricing) openHardUpsell()
  }

  return {
    items: offers.slice(0, MAX_UPSELL_ITEMS),
    isPricing: isPricing || isAwaitingPrice,
    addAndContinue,
    skip,
  }
}
