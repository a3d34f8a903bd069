/*
 * Picks the products to upsell in a zone out of the current offers. The zone id leads to a list of
 * filters; each filter first keeps whole offers by layout, location and first item, and then tests
 * the items of those offers one by one. What passes is cut down to the few fields that a card
 * needs.
 */
import {
  isLinked,
  type LinkedItem,
  type LinkedOfferItem,
  type OfferItem,
  type OfferRecord,
} from '#/ordering/offers/offerRecord'

export const CheckoutUpsellZoneId = { ProductUpsellList: 'checkout_product_upsell_list' } as const
const UpsellType = { List: 'List' } as const
const CheckoutProductUpsellComponentType = { Product: 'Product' } as const

export type UpsellOffer = Pick<OfferItem, 'name' | 'price'> & Pick<LinkedItem, 'itemCode' | 'subItemCode'>

/**
 * A null `componentType` is no wildcard: it matches only linked items whose own component type is
 * null.
 */
type UpsellFilter = {
  componentType: string | null
  upsellType: keyof typeof UpsellType
  allowedLayout: string
  locationType: string
}

type TriggerContext = { offers: readonly OfferRecord[]; selectedCodes: string[]; availableCodes: string[] }

/**
 * Partial, so a lookup may find nothing. A zone without an entry is offered no products.
 */
const mapUpsellZoneIdToUpsellFilter: Partial<Record<string, UpsellFilter[]>> = {
  [CheckoutUpsellZoneId.ProductUpsellList]: [
    {
      componentType: null,
      upsellType: UpsellType.List,
      allowedLayout: 'MultiItemGrid',
      locationType: 'Page',
    },
  ],
}

/**
 * A missing linked item fails the first comparison, which lets an offer without items be tested
 * too.
 */
function linksProduct(linkedItem: LinkedItem | null | undefined, componentType: string | null) {
  return (
    linkedItem?.itemType === CheckoutProductUpsellComponentType.Product &&
    linkedItem.componentType === componentType
  )
}

/** An offer's first item speaks for all of it. */
function upsellFilterList(offers: readonly OfferRecord[], filter: UpsellFilter) {
  // The layout must match exactly, whereas the location ignores case: "page" passes for "Page".
  return offers.filter(
    ({ layout, locations, items }) =>
      layout === filter.allowedLayout &&
      locations.some(
        ({ locationType }) => locationType.toLowerCase() === filter.locationType.toLowerCase(),
      ) &&
      linksProduct(items[0]?.linkedItem, filter.componentType),
  )
}

function isOfferAvailable(
  { componentType, availableCodes, selectedCodes }: TriggerContext & Pick<UpsellFilter, 'componentType'>,
  linkedItem: LinkedItem,
) {
  const { itemCode } = linkedItem
  // Sizes play no part here: with "A" selected, each size of "A" is left out.
  return (
    linksProduct(linkedItem, componentType) &&
    availableCodes.includes(itemCode) &&
    !selectedCodes.includes(itemCode)
  )
}

function createUpsellOffer({
  name,
  price,
  linkedItem: { itemCode, subItemCode },
}: LinkedOfferItem): UpsellOffer {
  return { name, price, itemCode, subItemCode }
}

/** The products of a zone that the customer can still add, in the order of the offers and their items. */
export function upsellOfferFilter({
  zoneId,
  triggerContext,
}: {
  zoneId: string
  triggerContext: TriggerContext
}): UpsellOffer[] {
  // An offer with CHOSEN, GONE, V1 and B passes on its first item, and then only B survives the
  // test of each item. Repeats across offers are kept.
  return (mapUpsellZoneIdToUpsellFilter[zoneId] ?? []).flatMap((filter) =>
    upsellFilterList(triggerContext.offers, filter)
      .flatMap(({ items }) => items.filter(isLinked))
      .filter(({ linkedItem }) => isOfferAvailable({ ...triggerContext, ...filter }, linkedItem))
      .map(createUpsellOffer),
  )
}
