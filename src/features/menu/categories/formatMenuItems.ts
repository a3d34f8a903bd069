import chunk from 'lodash/chunk'
import type { MenuRange, ProductBrief } from '#/ordering/menu/menuCategory'

export type MenuRow = { type: 'title'; desc: string } | { type: 'records'; records: ProductBrief[] }

/** The rows of a category list: each range's title, then its products a row at a time. */
export function formatMenuItems(ranges: readonly MenuRange[], columns = 2): MenuRow[] {
  return ranges.flatMap(({ title, products }): MenuRow[] => [
    { type: 'title', desc: title },
    ...chunk(products, columns).map((records): MenuRow => ({ type: 'records', records })),
  ])
}
