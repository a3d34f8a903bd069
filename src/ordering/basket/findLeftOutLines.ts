import sumBy from 'lodash/sumBy'
import type { BasketEntry, BasketLine } from './basketRecords'
import { flattenBasketLines } from './flattenBasket'

export function countProduct(code: string, lines: readonly BasketLine[]): number {
  return sumBy(lines, ({ productCode, quantity }) => (productCode === code ? quantity : 0))
}

/**
 * The lines whose product the answer to a pricing lacks, or holds less of. A line may come back merged, split
 * or in a voucher's slot, so only the number of each product counts.
 */
export function findLeftOutLines(
  sent: readonly BasketEntry[],
  answered: readonly BasketEntry[],
): BasketLine[] {
  const [before, after] = [flattenBasketLines(sent), flattenBasketLines(answered)]
  return before.filter(
    ({ productCode }) => countProduct(productCode, after) < countProduct(productCode, before),
  )
}
