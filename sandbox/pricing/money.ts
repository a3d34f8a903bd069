import round from 'lodash/round'
import type { Market } from '../data/markets'

// The engine counts in the cents that the sample data is written in, and converts only what it hands out.

export const toHundredths = (cents: number, market: Market) => cents * market.priceFactor

export const toAmount = (cents: number, market: Market) =>
  round(toHundredths(cents, market) / 100, market.decimals)

/** Rounded to five cents, which is a whole coin in every market. */
export const percentOf = (cents: number, percent: number) => Math.round((cents * percent) / 500) * 5

export function formatPrice(cents: number, market: Market): string {
  return new Intl.NumberFormat(`${market.languages[0]}-${market.code}`, {
    style: 'currency',
    currency: market.currency,
    minimumFractionDigits: market.decimals,
  }).format(toAmount(cents, market))
}
