import sortBy from 'lodash/sortBy'
import type { BasketEntry, BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { getProductItemSignature, isAlike, isSame, type DefaultSizes } from '#/ordering/basket/lineIdentity'

/** A line with the voucher slot that holds it. A loose line has none. */
export type PlacedLine = VoucherSlot & { line: BasketLine }

export type EditedLine = PlacedLine & {
  /** The basket's lines as the edit began, this one among them. */
  linesBefore?: readonly BasketLine[]
}

function placedLinesOf(entry: BasketEntry): PlacedLine[] {
  if (!isBasketCoupon(entry)) return [{ line: entry }]
  return entry.items.flatMap(({ itemNo, lines }) =>
    lines.map((line) => ({ line, voucherNo: entry.couponNo, voucherItemNo: itemNo })),
  )
}

/**
 * An edited line as the basket holds it now. A validation that lands during the edit renumbers, prices and fills in
 * the stored line, which is then known only by what it orders. If the backend words even that in its own way, such as
 * by naming the standard crust, it is a line of the same product that was not there before. A validation can also move
 * the line into or out of a voucher, so of several such lines the one nearest to the old place is taken.
 */
export function findEditedLine(
  entries: readonly BasketEntry[],
  { linesBefore = [], ...edited }: EditedLine,
  defaultSizes: DefaultSizes,
): PlacedLine {
  const signature = getProductItemSignature(edited.line)
  const position = linesBefore.findIndex((line) => getProductItemSignature(line) === signature)
  const placed = entries.flatMap(placedLinesOf)

  const wasThere = (line: BasketLine) =>
    linesBefore.some(
      (before) =>
        (before.itemNo === 0 || before.itemNo === line.itemNo) &&
        before.quantity === line.quantity &&
        isSame(before, line, defaultSizes),
    )
  const equals = placed.filter(({ line }) => isSame(line, edited.line, defaultSizes))
  const reworded = placed.filter(
    ({ line }) => line.productCode === edited.line.productCode && !wasThere(line),
  )

  const [nearest = edited] = sortBy(equals.length > 0 ? equals : reworded, [
    ({ line }) => getProductItemSignature(line) !== signature,
    ({ line }) => !isAlike(line, edited.line, defaultSizes),
    ({ voucherNo }) => voucherNo !== edited.voucherNo,
    ({ voucherItemNo }) => voucherItemNo !== edited.voucherItemNo,
    ({ line }) => line.quantity !== edited.line.quantity,
    (found) => Math.abs(placed.indexOf(found) - position),
  ])
  return nearest
}
