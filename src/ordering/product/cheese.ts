/*
 * Treats the cheese on a pizza as a single choice, although it is stored among the ordinary
 * topping changes. Choosing a cheese rewrites that list: other cheeses of the recipe are removed,
 * the chosen one is added, and changes to other toppings stay. The readers work back from such a
 * list to the cheese and its extra units.
 */
import type { IngredientChange, MaybeItem } from './customisedItem'
import { findByCode } from './findByCode'
import { getProductRecipe, getProductToppingSwaps } from './recipeLookups'
import { findRecipeTopping, getDefaultPizzaToppings } from './toppings'

const MOZZARELLA = 'CHEESE'
const VEGAN = 'CHVEGAN'
const NAMELESS = { name: '' }

const isCheese = (code: string) => code === MOZZARELLA || code === VEGAN

/** @public */
export function getCheeseTitleWithCode(code: string): string {
  if (code === MOZZARELLA) return 'Mozzarella'
  return code === VEGAN ? 'Vegan' : 'No Cheese'
}

/** @public */
export function getSelectedCheese(item: MaybeItem): typeof MOZZARELLA | typeof VEGAN | 'NONE' {
  const changes = item?.changes?.toppings ?? []
  // Looked for first, because vegan cheese in place of mozzarella also leaves a "Remove" of
  // mozzarella, which alone would read as 'NONE'.
  if (findByCode(changes, VEGAN)) return VEGAN
  return changes.some(({ code, action }) => code === MOZZARELLA && action === 'Remove') ? 'NONE' : MOZZARELLA
}

/** The topping changes with one cheese, in a quantity, in place of any other. @public */
export function getCheeseToppingChanges(
  item: MaybeItem,
  cheeseCode: string,
  quantity: number,
): IngredientChange[] {
  const changes = item?.changes?.toppings
  const recipe = getProductRecipe(item)?.toppings
  const swaps = getProductToppingSwaps(item)?.ingredients
  if (!changes || !recipe || !swaps) return []

  // A code that is neither cheese, such as 'NONE', removes every cheese of the recipe.
  const removed = getDefaultPizzaToppings(item)
    .filter(({ ingredient: { code } }) => isCheese(code) && code !== cheeseCode)
    .map(({ ingredient: { code, media }, quantity }): IngredientChange => ({
      action: 'Remove',
      quantity,
      code,
      media: media ?? NAMELESS,
    }))
  // Changes hold the difference from the recipe: two units where the recipe has one give 1, and
  // two of a cheese that it lacks give 2.
  const extra = quantity - (findRecipeTopping(recipe, cheeseCode)?.quantity ?? 0)
  // A cheese that the size does not offer as a swap is not added, so only the removals remain.
  const added = swaps
    .filter(({ code }) => code === cheeseCode)
    .map(({ code, media }): IngredientChange => ({
      action: 'Add',
      quantity: extra,
      code,
      media: media ?? NAMELESS,
    }))
  return [...changes.filter(({ code }) => !isCheese(code)), ...removed, ...added]
}

/** The units beyond the one that comes with the pizza. @public */
export function getSelectedCheeseQuantity(item: MaybeItem, cheeseCode: string): number {
  const change = findByCode(item?.changes?.toppings, cheeseCode)
  const added = change?.action === 'Add' ? change.quantity : 0
  // Vegan cheese in place of mozzarella is added with all its units, so the first is taken off: an
  // "Add" of 2 means one extra. Mozzarella in the recipe already has its first unit left out.
  return change?.code === VEGAN ? added - 1 : added
}
