/*
 * Turns the amounts of a menu size into the price texts for one culture. The menu price passes
 * through the customisation check and then shares the default price's path: find the size, then
 * format each amount. The default price skips that check, so it also serves customised lines.
 */
import { ProductType } from '../menu/menuItemKinds'
import { getFormattedPrice } from './getFormattedPrice'
import { getSizeFromMenu, hasCustomisations, type BasketLineData, type PricingSize } from './pricingLine'

/**
 * Null means that there is no such price to show.
 */
export type ProductPricing = {
  formattedPrice: string | null
  formattedSalePrice: string | null
  formattedPromoPrice: string | null
}

/**
 * One shared object stands for every unpriced case, so it must not be changed in place.
 */
export const NO_PRICING: ProductPricing = {
  formattedPrice: null,
  formattedSalePrice: null,
  formattedPromoPrice: null,
}

export function getProductPrice(
  itemType: string | undefined,
  size: Omit<PricingSize, 'code'> | null | undefined,
  locale: string,
): ProductPricing {
  if (itemType !== ProductType.Product && itemType !== ProductType.Portion) return NO_PRICING
  // An amount of 0 counts as no price, so it gives null where getFormattedPrice alone would write
  // a zero amount.
  const format = (amount: number | null | undefined) => (amount ? getFormattedPrice(amount, locale) : null)
  return {
    formattedPrice: format(size?.price),
    formattedSalePrice: itemType === ProductType.Product ? format(size?.salePrice) : null,
    formattedPromoPrice: format(size?.promoPrice),
  }
}

/** The chosen size's menu prices; none for a customised product. */
export function getMenuProductPrice(line: BasketLineData, locale: string): ProductPricing {
  return hasCustomisations(line) ? NO_PRICING : getDefaultProductPrice(line, locale)
}

/** The chosen size's menu prices, also shown when the backend is not asked or does not answer. */
export function getDefaultProductPrice(line: BasketLineData, locale: string): ProductPricing {
  return getProductPrice(line.item?.type, getSizeFromMenu(line), locale)
}
