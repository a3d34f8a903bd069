/*
 * Picks from the store a short list of extra items to suggest beside the basket. A memoised
 * selector takes the first offer laid out for the basket, drops its items that are unlinked, not
 * on the add-ons menu or already in the basket, and caps what is left. The hook subscribes a
 * component to that list.
 */
import { createSelector } from '@reduxjs/toolkit'
import type { Basket } from '#/ordering/basket/basketRecords'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import type { MenuCategory } from '#/ordering/menu/menuCategory'
import { getMenuItemByCode } from '#/ordering/menu/voucherCategory'
import { isLinked, type LinkedOfferItem, type OfferRecord } from '#/ordering/offers/offerRecord'
import { useAppSelector } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { selectAddonsCategories } from '#/state/selectors/menuSelectors'
import { selectOffers } from '#/state/selectors/offerSelectors'

const MAX_ADD_ONS = 3

function isBasketOffer({ layout, locations }: OfferRecord) {
  return (
    layout === 'SingleItem' &&
    locations.some(
      ({ locationType, locationCode }) => locationType === 'ProductDetails' && locationCode === 'Menu.Basket',
    )
  )
}

/**
 * An item without a size code passes once its product is found; one with a size code also needs a
 * matching size, so a product that lists no sizes fails.
 */
function isOnMenu({ linkedItem: { itemCode, subItemCode } }: LinkedOfferItem, categories: MenuCategory[]) {
  const product = getMenuItemByCode(categories, itemCode)
  return product && (!subItemCode || product.sizes?.some(({ code }) => code === subItemCode))
}

/** An item that names no size is in the basket in any size. */
function isOfferItemInBasket({ linkedItem: { itemCode, subItemCode } }: LinkedOfferItem, { lines }: Basket) {
  return flattenBasketLines(lines).some(
    ({ productCode, sizeCode }) => productCode === itemCode && (!subItemCode || sizeCode === subItemCode),
  )
}

/**
 * The cap comes last so that items already in the basket use up no place: with five orderable
 * items of which the first two are in the basket, the third to fifth are returned. No matching
 * offer gives an empty list.
 */
const selectBasketAddOns = createSelector(
  [selectOffers, selectAddonsCategories, getBasket],
  (offers, categories, basket) =>
    (offers.find(isBasketOffer)?.items ?? [])
      .filter(isLinked)
      .filter((item) => isOnMenu(item, categories) && !isOfferItemInBasket(item, basket))
      .slice(0, MAX_ADD_ONS),
)

/** The first few items of the basket's offer that can be ordered and are not in the basket yet. */
export const useBasketAddonsItems = () => useAppSelector(selectBasketAddOns)
