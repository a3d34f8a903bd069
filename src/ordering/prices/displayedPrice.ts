import { getFormattedPrice } from './getFormattedPrice'

type PriceText = string | null | undefined

/** A formatted zero counts as no price. */
function hasPrice(price: PriceText, locale: string): boolean {
  return Boolean(price) && price !== getFormattedPrice(0, locale)
}

/** Sale prices count only while the last validation said that they show. */
function hasSalePrice(
  salePrice: PriceText,
  locale: string,
  showSalePrice: boolean | null | undefined,
): boolean {
  return Boolean(showSalePrice) && hasPrice(salePrice, locale)
}

type Context = {
  locale: string
  showSalePrice: boolean | null | undefined
  showStrikeThroughPricing: boolean
}

/** The price to show (sale, else promotion, else regular), and whether the regular one stands struck through before it. */
export function getDisplayedPrice(
  { price, salePrice, promoPrice }: { price?: PriceText; salePrice?: PriceText; promoPrice?: PriceText },
  { locale, showSalePrice, showStrikeThroughPricing }: Context,
): { displayStrikeThroughPrice: boolean; alternatePrice: PriceText } {
  if (hasSalePrice(salePrice, locale, showSalePrice))
    return { displayStrikeThroughPrice: true, alternatePrice: salePrice }
  if (hasPrice(promoPrice, locale))
    return { displayStrikeThroughPrice: showStrikeThroughPricing, alternatePrice: promoPrice }
  return { displayStrikeThroughPrice: false, alternatePrice: price }
}
