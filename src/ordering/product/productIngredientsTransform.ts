/*
 * Builds the rows of the ingredient card from a product and its topping changes. The recipe of the
 * chosen size and the changes are first merged into one map of quantities by code, and every row
 * then reads its quantity from that map. Toppings that the size offers become swappable rows, and
 * recipe toppings that it does not offer become fixed ones. The two sections share the same entry
 * objects, so a change made to a row in one would show in the other.
 */
import { getCountryConfig } from '#/services/market/currentMarket'
import type { IngredientOld, RecipeIngredient } from '../menu/menuRecords'
import type { IngredientChange, MaybeItem } from './customisedItem'
import { findByCode } from './findByCode'
import { getProductSize } from './sizes'
import { applyToppingChange, findRecipeTopping, getDefaultPizzaToppings, isReduction } from './toppings'

/** One row of the ingredient card. */
export type IngredientEntry = {
  testID: string
  item: {
    code: string
    name: 'Ingredients'
    title: string
    thumb: string
    quantity: number
    /** The price of one unit. */
    value: number
    defaultTopping: boolean
    swappable: boolean
  }
  allowAdd?: boolean
  allowRemove?: boolean
  defaultQuantity: number
  maxQuantity?: number
  minQuantity: number
}

/** Index 0 lists what is on the product now, index 1 all that can be added. */
export type IngredientSection = { data: IngredientEntry[]; index: 0 | 1 }

/** The quantities of what is on the product, by code. A recipe topping stays even at 0. */
function getCurrentQuantities(recipe: readonly RecipeIngredient[], changes: readonly IngredientChange[]) {
  const quantities = new Map(recipe.map(({ ingredient, quantity }) => [ingredient.code, quantity]))
  // Each change works on the recipe's own quantity, not on a running total, so of two changes to
  // one recipe topping the later wins. Outside the recipe, a reduction or a quantity of 0 leaves
  // no entry.
  for (const change of changes) {
    const inRecipe = findRecipeTopping(recipe, change.code)
    if (inRecipe) quantities.set(change.code, applyToppingChange(inRecipe.quantity, change))
    else if (change.quantity && !isReduction(change)) quantities.set(change.code, change.quantity)
  }
  return quantities
}

export function productIngredientsTransform(
  changes: readonly IngredientChange[] | null | undefined,
  item: MaybeItem,
  market: string,
): IngredientSection[] {
  const { ingredients: swaps = [], rule } = getProductSize(item)?.swaps?.toppings ?? {}
  const recipe = getDefaultPizzaToppings(item)
  const quantities = getCurrentQuantities(recipe, changes ?? [])
  const imageBase = getCountryConfig(market).WEB_UBO_URL

  const toEntry = ({ code, media, price }: IngredientOld, swappable: boolean): IngredientEntry => {
    const inRecipe = findRecipeTopping(recipe, code)
    return {
      testID: `ingredients.item.${code}`,
      item: {
        code,
        name: 'Ingredients',
        title: media?.name ?? '',
        thumb: media?.image ? `${imageBase}${media.image}` : '',
        quantity: quantities.get(code) ?? 0,
        value: price ?? 0,
        defaultTopping: inRecipe !== undefined,
        swappable,
      },
      allowAdd: rule?.allowAdd,
      allowRemove: rule?.allowRemove,
      defaultQuantity: inRecipe?.quantity ?? 0,
      maxQuantity: rule?.maxPerIngredient ?? undefined,
      minQuantity: 0,
    }
  }

  const all = swaps.map((ingredient) => toEntry(ingredient, true))
  const fixed = recipe
    .filter(({ ingredient }) => !findByCode(swaps, ingredient.code))
    .map(({ ingredient }) => toEntry(ingredient, false))
  // An entry at 0 counts as present, which keeps a removed recipe topping in view. A changed code
  // that is neither offered nor in the recipe gets no row.
  const current = [...all.filter((entry) => quantities.has(entry.item.code)), ...fixed]

  // With nothing on the product, the section at position 0 is the one with index 1. All its
  // quantities are then 0, so a total taken over the first section still holds.
  if (current.length > 0) {
    return [
      { data: current, index: 0 },
      { data: all, index: 1 },
    ]
  }
  return all.length > 0 ? [{ data: all, index: 1 }] : []
}
