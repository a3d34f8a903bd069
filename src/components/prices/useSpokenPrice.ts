/*
 * Builds the spoken form of a price from the same hook and flag as the visible line, so the two
 * cannot disagree on which price holds.
 */
import { useTranslation } from 'react-i18next'
import { useFeatureBool } from '#/services/flags/useFeature'
import { type PriceTexts, useDisplayStrikeThroughPrice } from './useDisplayStrikeThroughPrice'

/** The price that `ProductPricingDetails` shows, for a screen reader. */
export function useSpokenPrice(prices: PriceTexts): string | undefined {
  const { t } = useTranslation('menu')
  const isFromPrice = useFeatureBool('menu-card-from-price')
  const { displayStrikeThroughPrice, alternatePrice } = useDisplayStrikeThroughPrice(prices)
  if (!prices.price) return undefined

  // Parts that do not apply are false and filtered out, so no stray spaces remain. With both flags
  // on, $14.00 reduced to $9.00 reads "From $14.00 $9.00".
  return [isFromPrice && t('From', 'From'), displayStrikeThroughPrice && prices.price, alternatePrice]
    .filter(Boolean)
    .join(' ')
}
