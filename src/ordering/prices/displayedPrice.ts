type PriceText = string | null | undefined

const ZERO = /^[^1-9]*0[^1-9]*$/

/** A zero counts as no price, in whichever way the backend writes it. */
const hasPrice = (price: PriceText) => Boolean(price) && !ZERO.test(price ?? '')

type Context = {
  /** Whether the last validation said that sale prices show. */
  showSalePrice: boolean | null | undefined
  showStrikeThroughPricing: boolean
}

/** The price to show (sale, else promotion, else regular), and whether the regular one stands struck through before it. */
export function getDisplayedPrice(
  { price, salePrice, promoPrice }: { price?: PriceText; salePrice?: PriceText; promoPrice?: PriceText },
  { showSalePrice, showStrikeThroughPricing }: Context,
): { displayStrikeThroughPrice: boolean; alternatePrice: PriceText } {
  if (showSalePrice && hasPrice(salePrice))
    return { displayStrikeThroughPrice: true, alternatePrice: salePrice }
  if (hasPrice(promoPrice))
    return { displayStrikeThroughPrice: showStrikeThroughPricing, alternatePrice: promoPrice }
  return { displayStrikeThroughPrice: false, alternatePrice: price }
}
