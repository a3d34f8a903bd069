import sum from 'lodash/sum'
import sumBy from 'lodash/sumBy'
import { canHave } from '../chain/makeUp'
import { findIngredient, NO_SAUCE } from '../data/ingredients'
import { HALF_AND_HALF, type Product, type Size } from '../data/products'
import { percentOf } from './money'

/** A whole product, or one half of a pizza. */
export type Part = {
  product: Product
  sauce?: string | null
  /** Units on top of the recipe's, by topping code. Taking some off earns nothing back. */
  extraToppings: Record<string, number>
  dips: string[]
}

type Choice = { parts: [Part, ...Part[]]; sizeCode?: string | null; crust?: string | null }

type Surcharge = { code: string; name: string; cents: number }

/** What one unit costs. `surcharges` explain the difference from the default size as it stands in the menu. */
export type ChoicePrice = { size: Size; cents: number; surcharges: Surcharge[] }

const PICKUP_SAVING_PERCENT = 10

/** What a pickup order saves on a product when the sale is on. */
export const pickupSaving = (product: Product, cents: number) =>
  product.recipe ? percentOf(cents, PICKUP_SAVING_PERCENT) : 0

export function findSize(product: Product, sizeCode?: string | null): Size | undefined {
  const code = sizeCode && sizeCode !== 'N/A' ? sizeCode : product.defaultSize
  return product.sizes.find((size) => size.code === code)
}

const priceOf = (code?: string | null) => findIngredient(code)?.price ?? 0

const swapPrice = (chosen: string | null | undefined, recipe?: string) =>
  chosen === recipe ? 0 : priceOf(chosen)

const toppingsPrice = ({ extraToppings }: Part) =>
  sum(Object.entries(extraToppings).map(([code, units]) => Math.max(0, units) * priceOf(code)))

function isOffered({ product, sauce, extraToppings, dips }: Part, { sizeCode, crust }: Choice): boolean {
  const size = findSize(product, sizeCode)
  const added = Object.keys(extraToppings).filter((code) => Number(extraToppings[code]) > 0)
  const chosen = [crust, sauce === NO_SAUCE ? null : sauce, ...added, ...dips].filter((code) => code != null)
  return size !== undefined && canHave(product, size, chosen)
}

/**
 * A half-and-half pizza costs as much as its dearer half plus a surcharge, and what is added to one half
 * costs half. Gives nothing when the size does not exist, or cannot be had with what was chosen.
 */
export function priceChoice(choice: Choice): ChoicePrice | undefined {
  const { parts, sizeCode, crust } = choice
  if (!parts.every((part) => isOffered(part, choice))) return undefined

  const sizePrice = ({ product }: Part) => findSize(product, sizeCode)?.price ?? 0
  const { product } = parts.reduce((dearest, part) => (sizePrice(part) > sizePrice(dearest) ? part : dearest))
  const size = findSize(product, sizeCode)
  if (!size) return undefined

  const perPart = (price: (part: Part) => number) => sumBy(parts, price) / parts.length
  const extras = [
    {
      code: 'Product.HalfNHalf',
      name: HALF_AND_HALF.name,
      cents: parts.length > 1 ? HALF_AND_HALF.surcharge : 0,
    },
    { code: 'Component.Crust', name: 'Crust', cents: swapPrice(crust, product.recipe?.crust) },
    {
      code: 'Component.Topping.Sauce',
      name: 'Sauce',
      cents: perPart((part) => swapPrice(part.sauce, part.product.recipe?.sauce)),
    },
    { code: 'Component.Topping', name: 'Extra toppings', cents: perPart(toppingsPrice) },
    { code: 'Component.Option', name: 'Premium dip', cents: perPart(({ dips }) => sumBy(dips, priceOf)) },
  ]
  const upsize = {
    code: 'Component.Size',
    name: `${size.name} size`,
    cents: size.price - (findSize(product)?.price ?? 0),
  }

  return {
    size,
    cents: size.price + sumBy(extras, 'cents'),
    surcharges: [upsize, ...extras].filter(({ cents }) => cents > 0),
  }
}
