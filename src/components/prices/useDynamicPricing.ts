/*
 * Supplies the market, flag and language that the pricing functions need, so that a caller passes
 * only the basket line and the pricing it shows now. The caller is expected to ask
 * `shouldFetchPrice` first and `fetchPrice` after it; the second does not repeat the first's
 * check.
 */
import { getServerPricing, shouldFetchPrice } from '#/ordering/prices/dynamicPricing'
import type { BasketLineData } from '#/ordering/prices/pricingLine'
import type { ProductPricing } from '#/ordering/prices/productPricing'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useIsAnzDelivery } from './useIsAnzDelivery'
import { usePriceProduct } from './usePriceProduct'

/** The backend's side of pricing a customised product: whether to ask, and its answer as price texts. */
export function useDynamicPricing() {
  const { locale } = useLanguage()
  const { fetchPrice } = usePriceProduct()
  const isAnzDelivery = useIsAnzDelivery()
  const salePriceForPickup = useFeatureBool('SalePriceForPickup')

  return {
    shouldFetchPrice: (line: BasketLineData, shown: ProductPricing) =>
      shouldFetchPrice(line, shown, { isAnzDelivery, salePriceForPickup }),
    // Nothing comes back at all when no request could be built, while a failed request gives a
    // promise of undefined. Callers have to handle both.
    fetchPrice: (line: BasketLineData) =>
      fetchPrice(line, salePriceForPickup)?.then((answer) => answer && getServerPricing(answer, locale)),
  }
}
