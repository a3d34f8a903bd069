import isEqual from 'lodash/isEqual'
import pick from 'lodash/pick'
import type { BasketCoupon, BasketLine } from './basketRecords'

/** What the kitchen makes of a line. The trip through JSON makes an undefined field an absent one. */
function contentsOf({
  productCode,
  sizeCode,
  base,
  sauce,
  toppings,
  options,
  portions,
}: BasketLine): unknown {
  const contents = {
    productCode,
    sizeCode,
    base,
    sauce,
    toppings,
    options: options ?? [],
    portions: portions ?? [],
  }
  return JSON.parse(JSON.stringify(contents))
}

/** Whether two lines order the same food, and so may be merged. */
export function isSame(first: BasketLine, second: BasketLine): boolean {
  return first.productCode === second.productCode && isEqual(contentsOf(first), contentsOf(second))
}

const PRODUCT_FIELDS = ['productCode', 'quantity', 'sizeCode', 'totalPrice', 'sauce'] as const
const ORDERED_LINE_FIELDS = [...PRODUCT_FIELDS, 'toppings'] as const
const BASKET_LINE_FIELDS = [...PRODUCT_FIELDS, 'base', 'toppings', 'options', 'portions', 'itemNo'] as const

type OrderedLine = { type?: 'Product' } & Partial<Pick<BasketLine, (typeof ORDERED_LINE_FIELDS)[number]>>

/** The text that names an entry in a request to remove or replace it. */
export function getProductItemSignature(
  entry: BasketLine | BasketCoupon | OrderedLine | null | undefined,
): string {
  if (entry?.type === 'BasketCoupon') return `${entry.code}_${entry.couponNo}`
  if (entry?.type === 'BasketLine') return JSON.stringify(pick(entry, BASKET_LINE_FIELDS))
  return JSON.stringify(pick(entry, ORDERED_LINE_FIELDS))
}
