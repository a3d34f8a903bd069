/*
 * Prices one requested basket line and later describes it for the answer. `priceLine` finds the
 * products, turns the requested changes into net units and dips, and leaves the sum to
 * `priceChoice`. The resulting `Line` keeps its input, because `describeLine` echoes the requested
 * changes and adds names and market amounts to them. Prices stay in cents until that last step.
 */
import type {
  BasketLineFields,
  BasketLineInput,
  BasketPortionInput,
  IngredientChangeInput,
  SwapChangeInput,
} from '#/graphql/generated/types'
import { findIngredient, NO_SAUCE } from '../data/ingredients'
import type { Market } from '../data/markets'
import { HALF_AND_HALF, type Product } from '../data/products'
import { toAmount } from './money'
import { type ChoicePrice, type Part, priceChoice } from './priceChoice'

export type Line = {
  input: BasketLineInput
  /**
   * Starts as the input's `lineNo`. Zero means not numbered yet, and `assignNumbers` fills it in
   * before the line is described.
   */
  itemNo: number
  quantity: number
  /** The product, or the halves of a half-and-half pizza. */
  parts: [Part, ...Part[]]
  price: ChoicePrice
}

export const lineCents = ({ price, quantity }: Line) => price.cents * quantity

const isHalfAndHalf = ({ productCode }: BasketLineInput) => productCode === HALF_AND_HALF.code

function toPart(input: BasketPortionInput, products: Product[]): Part | undefined {
  const product = products.find(({ code }) => code === input.productCode)
  if (!product) return undefined

  const extraToppings: Part['extraToppings'] = {}
  for (const { action, code, quantity } of input.toppings ?? []) {
    // Entries for the same code add up: adding 2 and removing 1 leaves 1. The result may be
    // negative, which pricing counts as zero.
    extraToppings[code] = (extraToppings[code] ?? 0) + (action === 'Add' ? quantity : -quantity)
  }
  // One entry per unit, so that each dip is priced by itself: a quantity of 2 gives the code
  // twice.
  const dips = (input.options ?? []).flatMap(({ action, code, quantity }) =>
    action === 'Add' ? Array.from({ length: quantity }, () => code) : [],
  )
  return { product, sauce: input.sauce?.add, extraToppings, dips }
}

/** Gives nothing for a line that the store cannot make. */
export function priceLine(input: BasketLineInput, products: Product[]): Line | undefined {
  const sources = isHalfAndHalf(input) ? (input.portions ?? []) : [input]
  const [first, ...others] = sources.flatMap((source) => toPart(source, products) ?? [])
  // Unknown products were dropped above, so a half-and-half pizza with one unknown half has no
  // `others` here and is refused. It needs exactly two halves, any other line exactly one part.
  if (!first || others.length !== (isHalfAndHalf(input) ? 1 : 0) || input.quantity < 1) return undefined

  const parts: Line['parts'] = [first, ...others]
  const price = priceChoice({ parts, sizeCode: input.sizeCode, crust: input.base?.add })
  return price && { input, itemNo: input.lineNo, quantity: input.quantity, parts, price }
}

function nameOf(code?: string | null): string | null {
  return code === NO_SAUCE ? 'No sauce' : (findIngredient(code)?.name ?? null)
}

function describeSwap(change?: SwapChangeInput | null) {
  if (!change) return null
  const { add = null, remove = null } = change
  return { add, remove, media: { add: nameOf(add), remove: nameOf(remove) } }
}

/**
 * A code without a known name is shown as the code itself, and no list at all stays null.
 */
const describeIngredients = (changes?: IngredientChangeInput[] | null) =>
  changes?.map((change) => ({ ...change, media: { name: nameOf(change.code) ?? change.code } })) ?? null

const describeChanges = ({ sauce, toppings, options }: BasketPortionInput) => ({
  sauce: describeSwap(sauce),
  toppings: describeIngredients(toppings),
  options: describeIngredients(options),
})

export function describeLine(line: Line, market: Market): BasketLineFields {
  const { input, itemNo, quantity, parts, price } = line
  const media = (name: string) => ({
    name,
    base: nameOf(input.base?.add ?? parts[0].product.recipe?.crust),
    size: price.size.name,
  })
  // For a half-and-half pizza `parts` has the order of `portions`, since `priceLine` accepts it
  // only with both halves found.
  const portions = input.portions?.map((portion, index) => ({
    productCode: portion.productCode,
    media: media(parts[index]?.product.name ?? portion.productCode),
    ...describeChanges(portion),
    surcharges: [],
  }))

  return {
    type: 'BasketLine',
    itemNo,
    productCode: input.productCode,
    sizeCode: price.size.code,
    media: media(isHalfAndHalf(input) ? HALF_AND_HALF.name : parts[0].product.name),
    totalPrice: toAmount(lineCents(line), market),
    quantity,
    base: describeSwap(input.base),
    ...describeChanges(input),
    surcharges: price.surcharges.map(({ code, name, cents }) => ({
      code,
      name,
      price: toAmount(cents * quantity, market),
    })),
    portions: portions ?? null,
  }
}
