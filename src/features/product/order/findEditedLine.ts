import sortBy from 'lodash/sortBy'
import type { BasketEntry, BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { getProductItemSignature, isSame, type DefaultSizes } from '#/ordering/basket/lineIdentity'

/** A line with the voucher slot that holds it. A loose line has none. */
export type PlacedLine = VoucherSlot & { line: BasketLine }

function placedLinesOf(entry: BasketEntry): PlacedLine[] {
  if (!isBasketCoupon(entry)) return [{ line: entry }]
  return entry.items.flatMap(({ itemNo, lines }) =>
    lines.map((line) => ({ line, voucherNo: entry.couponNo, voucherItemNo: itemNo })),
  )
}

/**
 * An edited line as the basket holds it now. A validation that lands during the edit renumbers, prices and fills in
 * the stored line, which is then known only by what it orders. It can also move the line into or out of a voucher, so
 * of several such lines the one nearest to the old place is taken.
 */
export function findEditedLine(
  entries: readonly BasketEntry[],
  edited: PlacedLine,
  defaultSizes: DefaultSizes,
): PlacedLine {
  const signature = getProductItemSignature(edited.line)
  const equals = entries.flatMap(placedLinesOf).filter(({ line }) => isSame(line, edited.line, defaultSizes))
  const [nearest = edited] = sortBy(equals, [
    ({ line }) => getProductItemSignature(line) !== signature,
    ({ voucherNo }) => voucherNo !== edited.voucherNo,
    ({ voucherItemNo }) => voucherItemNo !== edited.voucherItemNo,
    ({ line }) => line.quantity !== edited.line.quantity,
  ])
  return nearest
}
