import type { EveryField } from '../EveryField'
import { NO_SAUCE, type IngredientChange, type SwapChange } from '../product/customisedItem'
import type { BasketCoupon, BasketEntry, BasketLine, BasketPortion } from './basketRecords'

/** The size of a line that names none, by product code. */
export type DefaultSizes = Record<string, string | null | undefined>

// What tells one dish from another, field by field; null for a field that does not. Only codes do: a priced line also
// carries names, nulls and its default size, which a new one leaves out.

function swapOf(change: SwapChange | null | undefined) {
  const add = change?.add || (change?.remove ? NO_SAUCE : null)
  return { add, remove: null, media: null } satisfies EveryField<SwapChange>
}

function ingredientsOf(changes: readonly IngredientChange[] | null | undefined): string[] {
  return (changes ?? [])
    .map(({ action, code, quantity }) =>
      JSON.stringify({ action, code, quantity, media: null } satisfies EveryField<IngredientChange>),
    )
    .sort()
}

function portionOf({ productCode, sauce, toppings, options }: BasketPortion) {
  return {
    productCode,
    sauce: swapOf(sauce),
    toppings: ingredientsOf(toppings),
    options: ingredientsOf(options),
    media: null,
    surcharges: null,
  } satisfies EveryField<BasketPortion>
}

function dishOf(line: BasketLine, defaultSizes: DefaultSizes): string {
  const ofWholeLine = {
    sizeCode: line.sizeCode || defaultSizes[line.productCode] || null,
    base: swapOf(line.base),
    portions: (line.portions ?? []).map(portionOf),
    type: null,
    itemNo: null,
    quantity: null,
    totalPrice: null,
  } satisfies EveryField<Omit<BasketLine, keyof BasketPortion>>
  return JSON.stringify([portionOf(line), ofWholeLine])
}

/** Whether two lines order the same food, and so may be merged. */
export function isSame(first: BasketLine, second: BasketLine, defaultSizes: DefaultSizes = {}): boolean {
  return (
    first.productCode === second.productCode && dishOf(first, defaultSizes) === dishOf(second, defaultSizes)
  )
}

/** The text that names an entry in a request to remove or replace it. */
export function getProductItemSignature(entry: BasketLine | BasketCoupon | null | undefined): string {
  if (entry?.type === 'BasketCoupon') return `${entry.code}_${entry.couponNo}`
  const line: Partial<BasketLine> = entry ?? {}
  // JSON leaves out what is undefined: here, what only describes the line.
  return JSON.stringify({
    productCode: line.productCode,
    quantity: line.quantity,
    sizeCode: line.sizeCode,
    totalPrice: line.totalPrice,
    sauce: line.sauce,
    base: line.base,
    toppings: line.toppings,
    options: line.options,
    portions: line.portions,
    itemNo: line.itemNo,
    type: undefined,
    media: undefined,
    surcharges: undefined,
  } satisfies EveryField<BasketLine>)
}

/** A key for each entry. A line keeps its own through every price and quantity, for as long as it orders the same food. */
export function getEntryKeys(entries: readonly BasketEntry[], defaultSizes: DefaultSizes): string[] {
  const names = entries.map((entry) =>
    entry.type === 'BasketCoupon' ? getProductItemSignature(entry) : dishOf(entry, defaultSizes),
  )
  return names.map((name, index) => {
    const equalsBefore = names.slice(0, index).filter((other) => other === name).length
    return `${name}#${equalsBefore}`
  })
}
