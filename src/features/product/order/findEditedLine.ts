import findLast from 'lodash/findLast'
import sortBy from 'lodash/sortBy'
import type { BasketEntry, BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { isSame, type DefaultSizes } from '#/ordering/basket/lineIdentity'

/** A line with the voucher slot that holds it. A loose line has none. */
export type PlacedLine = VoucherSlot & { line: BasketLine }

function placedLinesOf(entry: BasketEntry): PlacedLine[] {
  if (!isBasketCoupon(entry)) return [{ line: entry }]
  return entry.items.flatMap(({ itemNo, lines }) =>
    lines.map((line) => ({ line, voucherNo: entry.couponNo, voucherItemNo: itemNo })),
  )
}

/**
 * An edited line as the basket holds it now. It may have been priced, renumbered and moved since, but it orders the same
 * food. Of several lines that do, the one nearest to its old place is taken.
 */
export function findEditedLine(
  entries: readonly BasketEntry[],
  edited: PlacedLine,
  defaultSizes: DefaultSizes,
): PlacedLine {
  const { base, sauce, totalPrice } = edited.line
  const places = entries.flatMap(placedLinesOf)
  const equals = places.filter(({ line }) => isSame(line, edited.line, defaultSizes))
  // The backend names the standard crust and sauce of a line that was edited before it had a price.
  const isReworded = ({ line }: PlacedLine) =>
    totalPrice === null && isSame({ ...line, base, sauce }, edited.line, defaultSizes)
  const [nearest = findLast(places, isReworded) ?? edited] = sortBy(equals, [
    ({ voucherNo }) => voucherNo !== edited.voucherNo,
    ({ voucherItemNo }) => voucherItemNo !== edited.voucherItemNo,
    ({ line }) => Math.abs(line.itemNo - edited.line.itemNo),
  ])
  return nearest
}
