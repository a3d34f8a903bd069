import isEqual from 'lodash/isEqual'
import pick from 'lodash/pick'
import { NO_SAUCE, type IngredientChange } from '../product/customisedItem'
import type { BasketCoupon, BasketLine, BasketPortion } from './basketRecords'

/** The size of a line that names none, by product code. */
export type DefaultSizes = Record<string, string | null | undefined>

function ingredientCodes(changes: readonly IngredientChange[] | null | undefined): string[] {
  return (changes ?? []).map(({ action, code, quantity }) => `${action} ${quantity} ${code}`).sort()
}

function contentCodes({ productCode, sauce, toppings, options }: BasketPortion) {
  const sauceCode = sauce?.add || (sauce?.remove ? NO_SAUCE : null)
  return [productCode, sauceCode, ingredientCodes(toppings), ingredientCodes(options)]
}

/**
 * Whether two lines order the same food, and so may be merged. Only codes count: a priced line also carries
 * names, nulls and its default size, which a new one leaves out.
 */
export function isSame(first: BasketLine, second: BasketLine, defaultSizes: DefaultSizes = {}): boolean {
  const codesOf = (line: BasketLine) => [
    line.sizeCode || defaultSizes[line.productCode] || null,
    line.base?.add || null,
    contentCodes(line),
    (line.portions ?? []).map(contentCodes),
  ]
  return first.productCode === second.productCode && isEqual(codesOf(first), codesOf(second))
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
