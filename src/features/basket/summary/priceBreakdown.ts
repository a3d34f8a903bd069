import sumBy from 'lodash/sumBy'
import type { Basket, Surcharge } from '#/ordering/basket/basketRecords'
import { flattenBasketLines } from '#/ordering/basket/flattenBasket'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { storeSurchargeText } from '../storeSurchargeText'

type StoreSurcharges = StoreRecord['surcharges']

export type SurchargeRow = { name: string; amount: number; description?: string }

/** The surcharges that cost something, in the store's own words. */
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

/** A filter that drops voucher discounts: it is false for them, and true for every other surcharge. */
const isVoucherDiscount = ({ code, price }: Surcharge) => !(code.startsWith('Voucher') && price <= 0)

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
  const surchargeRows = toSurchargeRows(surcharges?.filter(isVoucherDiscount), storeSurcharges)
  if (!discount && !upgrades && surchargeRows.length === 0) return undefined

  const surchargeTotalAmount = sumBy(surchargeRows, 'amount')
  const originalPrice = withoutNoise(total + discount - upgrades - surchargeTotalAmount)
  return { originalPrice, isReduced: originalPrice > total, discount, upgrades, surchargeRows }
}
