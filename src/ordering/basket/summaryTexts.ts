import type { TFunction } from 'i18next'
import { getFormattedPrice } from '../prices/getFormattedPrice'
import type { Basket } from './basketRecords'

type BasketSummary = {
  basketData?: Partial<Pick<Basket, 'lines' | 'total' | 'totalDiscount'>> | null
  basketError?: unknown
}

/** Null while the basket waits for its price. `t` is of the "basket" namespace. */
export function calculateTotalText(
  { basketData, basketError }: BasketSummary,
  t: TFunction,
  locale: string,
): string | null {
  if (basketError) return t('calculate-total-error')
  if (basketData?.total != null) return getFormattedPrice(basketData.total, locale)
  return basketData?.lines?.length ? null : getFormattedPrice(0, locale)
}

/** Empty or null when there are no savings to show. */
export function calculateSavingsText(
  { basketData, basketError }: BasketSummary,
  t: TFunction,
  locale: string,
): string | null {
  if (basketError) return t('calculate-total-error')
  if (basketData?.totalDiscount) return getFormattedPrice(basketData.totalDiscount, locale)
  return basketData?.lines?.length ? null : ''
}
