/*
 * Turns customised items into the records that pricing takes, one builder for a whole product and
 * one for a pizza of two halves. Sizes, crusts, sauces and toppings of a whole product are
 * resolved to what is on it, while a half sends only its changes. Nothing is stored or altered
 * here.
 */
import { ProductType } from '#/ordering/menu/menuItemKinds'
import type { ItemSize } from '#/ordering/menu/menuRecords'
import type { BasketLineData, PricingPortion } from '#/ordering/prices/pricingLine'
import { getDefaultCrust, getProductCrustCode } from '#/ordering/product/crusts'
import { NO_SAUCE, type CustomisedItem } from '#/ordering/product/customisedItem'
import { getProductNonPizzaSauces } from '#/ordering/product/options'
import { getProductSauce } from '#/ordering/product/sauces'
import { getProductDefaultSize, getProductSize } from '#/ordering/product/sizes'
import { getProductToppings } from '#/ordering/product/toppings'

/**
 * Undefined, not an empty list, when the options were never changed.
 */
const optionCodes = (item: CustomisedItem) => item.changes?.options?.map(({ code }) => code)

/** A product with everything that is on it, as pricing wants it. */
export function buildProductLineData(item: CustomisedItem, slots: readonly string[]): BasketLineData {
  // Filled slots take precedence over the recorded option changes. Slots that all hold NO_SAUCE
  // give an empty list, whereas no slots at all fall back to the changes.
  return {
    item: {
      type: item.type,
      code: item.code,
      sizes: item.sizes,
      defaultSize: { code: item.defaultSize ?? undefined },
      defaultBaseCode: getDefaultCrust(getProductDefaultSize(item))?.code,
      defaultOptions: getProductNonPizzaSauces(item)?.defaultOptions,
    },
    sizeCode: getProductSize(item)?.code,
    base: getProductCrustCode(item),
    sauce: getProductSauce(item),
    toppings: getProductToppings(item),
    options: slots.length > 0 ? slots.filter((code) => code !== NO_SAUCE) : optionCodes(item),
  }
}

/** The backend prices a half by its differences from the recipe. */
function toPricingPortion(half: CustomisedItem): PricingPortion {
  // An untouched half gives just its product code, with the other fields undefined.
  return {
    productCode: half.code,
    sauce: half.changes?.sauce?.add,
    toppings: half.changes?.toppings?.map(({ code, quantity }) => ({ componentCode: code, quantity })),
    options: optionCodes(half),
  }
}

/** A half-and-half pizza as pricing wants it; a half that is not chosen yet is null. */
export function buildBasketLineData(
  portion: CustomisedItem,
  defaultSize: ItemSize | null | undefined,
  left: CustomisedItem | undefined,
  right: CustomisedItem | undefined,
): BasketLineData {
  const defaultBaseCode = defaultSize?.recipe?.base?.code
  // A chosen size wins over the default one. The portions keep the order left, right, so with only
  // the right half chosen the list is null followed by that half, and its length stays two.
  return {
    sizeCode: portion.changes?.size?.add ?? defaultSize?.code,
    base: getProductCrustCode(portion),
    item: {
      type: ProductType.Portion,
      code: portion.code,
      defaultSize: { code: defaultSize?.code },
      defaultBaseCode,
      sizes: portion.sizes.map(({ code, price, promoPrice }) => ({ code, price, promoPrice })),
    },
    portions: [left, right].map((half) => (half ? toPricingPortion(half) : null)),
  }
}
