/*
 * Joins the price texts of a product with the sale state of the basket and the strike-through
 * flag, and leaves the choice to `getDisplayedPrice`, so that the shown and the spoken price
 * agree.
 */
import { getDisplayedPrice } from '#/ordering/prices/displayedPrice'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'

export type PriceTexts = Parameters<typeof getDisplayedPrice>[0]

export function useDisplayStrikeThroughPrice(prices: PriceTexts) {
  const showSalePrice = useAppSelector((state) => state.basketReducer.showSalePrice)
  const showStrikeThroughPricing = useFeatureBool('ShowStrikeThroughPricing')
  return getDisplayedPrice(prices, { showSalePrice, showStrikeThroughPricing })
}
