/*
 * Finds the add-ons to propose with a product. The menu tells whether the product is a pizza, the
 * offers supply the proposals, and the add-on categories confirm that each one can be had and give
 * its picture and legends. Any other product, or a lack of a fitting offer, gives an empty list.
 */
import type { MenuLegendOld } from '#/ordering/menu/menuRecords'
import { getMenuItemByCode } from '#/ordering/menu/voucherCategory'
import { isLinked, type LinkedOfferItem } from '#/ordering/offers/offerRecord'
import { findByCode } from '#/ordering/product/findByCode'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { getCategoriesWithProductBrief, selectAddonsCategories } from '#/state/selectors/menuSelectors'
import { selectOffers } from '#/state/selectors/offerSelectors'
import { isProductDetailsOffer } from '../isProductDetailsOffer'

/**
 * Applied after unavailable items are dropped: of five linked items with the first two not on the
 * menu, the last three remain.
 */
const MAX_ADD_ONS = 3

export type ComboItem = LinkedOfferItem & { legends?: MenuLegendOld[] }

/** The sides that the store proposes with a pizza, as far as its menu has them. */
export function useComboUpsellItems(productCode: string): ComboItem[] {
  const { WEB_UBO_URL } = useCountryConfig()
  const offers = useAppSelector(selectOffers)
  const categories = useAppSelector(getCategoriesWithProductBrief)
  const addOnCategories = useAppSelector(selectAddonsCategories)

  const isPizza = findByCode(categories, 'Menu.Pizza')?.ranges.some(({ products }) =>
    findByCode(products, productCode),
  )
  // The first fitting offer is used, even if others fit as well.
  const offer = offers.find(
    ({ layout, locations }) => layout === 'MultiItemGrid' && isProductDetailsOffer(locations),
  )
  if (!isPizza || !offer) return []

  return offer.items
    .filter(isLinked)
    .flatMap((item) => {
      const { itemCode, subItemCode } = item.linkedItem
      const product = getMenuItemByCode(addOnCategories, itemCode)
      // The empty array makes flatMap drop the item. A size is checked only when the offer names
      // one.
      if (!product || (subItemCode && !findByCode(product.sizes, subItemCode))) return []

      // The order matters: the offer's image may replace the null altText, but the menu's picture
      // replaces the offer's url.
      const image = {
        altText: null,
        ...item.image,
        url: product.imageUrl && `${WEB_UBO_URL}${product.imageUrl}`,
      }
      return [{ ...item, image, legends: product.legends }]
    })
    .slice(0, MAX_ADD_ONS)
}
