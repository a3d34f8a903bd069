/*
 * Splits a basket's mixed entries into two views: a flat list of product lines, and the vouchers
 * in the form that a validation request takes. The views are tied together by itemNo, as a voucher
 * names the lines in its slots by that number alone. Both must therefore come from the same
 * entries. Null or undefined entries give an empty list.
 */
import type { BasketCouponInput } from '#/graphql/generated/types'
import type { BasketCoupon, BasketEntry, BasketLine } from './basketRecords'

type Entries = readonly BasketEntry[] | null | undefined

export const isOrderBasketProductLine = (line: BasketLine) => line.type === 'ProductLine'

export const isBasketLine = (entry: BasketEntry): entry is BasketLine => entry.type === 'BasketLine'
export const isBasketCoupon = (entry: BasketEntry): entry is BasketCoupon => entry.type === 'BasketCoupon'

/** Every product line, those in vouchers' slots included. */
export function flattenBasketLines(entries: Entries): BasketLine[] {
  // Lines keep the basket's order: a voucher's lines stand at the voucher's place, slot by slot,
  // and an empty slot adds nothing.
  return (entries ?? []).flatMap((entry) => {
    if (isBasketLine(entry)) return [entry]
    if (isBasketCoupon(entry)) return entry.items.flatMap((slot) => slot.lines)
    throw new Error('unknown basket line type')
  })
}

/** Each voucher with the numbers of the lines that fill its slots. */
export function flattenBasketCoupons(entries: Entries) {
  return (entries ?? []).filter(isBasketCoupon).map(
    ({ code, couponNo, isLoyaltyRedemption, items }) =>
      ({
        code,
        couponNo,
        isLoyaltyRedemption,
        items: items.map((slot) => ({
          voucherItemNo: slot.itemNo,
          products: slot.lines.map((line) => line.itemNo),
        })),
      }) satisfies BasketCouponInput,
  )
}
