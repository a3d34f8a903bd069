import type { Basket, BasketEntry, BasketLine } from '#/ordering/basket/basketRecords'
import { isBasketLine } from '#/ordering/basket/flattenBasket'
import { isSame } from '#/ordering/basket/lineIdentity'

function costsLessEach(line: BasketLine, other: BasketLine) {
  if (line.totalPrice === null || other.totalPrice === null) return false
  return line.totalPrice / line.quantity < other.totalPrice / other.quantity
}

/** Among lines of the same food, only the cheapest a piece may have its quantity changed. */
export function isLowestPricedBasketLine(
  line: BasketLine,
  { lines, total }: Pick<Basket, 'lines' | 'total'>,
): boolean {
  const identical = lines.filter(isBasketLine).filter((other) => isSame(other, line))
  if (identical.length === 1) return true
  if (!total || identical.length === 0) return false
  return identical.reduce((choice, other) => (costsLessEach(other, choice) ? other : choice)) === line
}

/**
 * Where a line stands now that was drawn at `drawnIndex`. A validation can replace its record, so the old
 * place counts for as long as it holds the same product in the same size.
 */
export function findLineIndex(
  lines: readonly BasketEntry[],
  line: BasketLine,
  drawnIndex: number,
): number | undefined {
  const index = lines.indexOf(line)
  if (index !== -1) return index

  const standIn = lines[drawnIndex]
  const isSameProduct =
    standIn &&
    isBasketLine(standIn) &&
    standIn.productCode === line.productCode &&
    // A line built on the device may leave its size to the backend.
    (!line.sizeCode || standIn.sizeCode === line.sizeCode)
  return isSameProduct ? drawnIndex : undefined
}
