import sumBy from 'lodash/sumBy'
import type { Basket, Surcharge } from '#/ordering/basket/basketRecords'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import type { StoreRecord } from '#/ordering/order/storeRecord'
import { storeSurchargeText } from '../storeSurchargeText'

type StoreSurcharges = StoreRecord['surcharges']

export type SurchargeRow = { name: string; amount: number; description?: string }

/** The surcharges that cost something, in the store's own words. Voucher discounts, never above 0, drop out. */
export function toSurchargeRows(
  surcharges: readonly Surcharge[] | undefined,
  storeSurcharges: StoreSurcharges,
): SurchargeRow[] {
  return (surcharges ?? [])
    .filter(({ price }) => price > 0)
    .map(({ code, name, price }) => ({
      name: storeSurchargeText(storeSurcharges, code, 'name') ?? name,
      description: storeSurchargeText(storeSurcharges, code, 'description'),
      amount: price,
    }))
}

/** Sums of prices carry binary noise, which must not pass for an amount or a difference. */
const withoutNoise = (amount: number) => Number(amount.toFixed(6))

/** Explains a priced basket's total: original price - discount + upgrades + surcharges. */
export function priceBreakdown(
  { lines, surcharges, total, totalDiscount }: Basket,
  storeSurcharges: StoreSurcharges,
) {
  if (total === null) return undefined

  const discount = totalDiscount ?? 0
  const upgrades = withoutNoise(sumBy(flattenBasketLines(lines), (line) => sumBy(line.surcharges, 'price')))
  const surchargeRows = toSurchargeRows(surcharges, storeSurcharges)
  if (!discount && !upgrades && surchargeRows.length === 0) return undefined

  const originalPrice = withoutNoise(total + discount - upgrades - sumBy(surchargeRows, 'amount'))
  return { originalPrice, isReduced: originalPrice > total, discount, upgrades, surchargeRows }
}
