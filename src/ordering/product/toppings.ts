/*
 * Works out how much of each topping a product has, from the recipe of the chosen size and a list
 * of changes, and rewrites that list when a quantity or the size changes. Changes are stored as
 * differences from the recipe, so one list gives different totals on different sizes.
 * applyToppingChange turns a difference into a total, and productChangesTransform turns a wanted
 * total back into a difference. getChangedToppings uses both to carry changes over to another
 * size. The item itself is not modified.
 */
import partition from 'lodash/partition'
import sumBy from 'lodash/sumBy'
import type { PriceComponent } from '#/graphql/generated/types'
import type { RecipeIngredient } from '../menu/menuRecords'
import type { CustomisedItem, IngredientChange, MaybeItem } from './customisedItem'
import { findByCode } from './findByCode'
import { getProductToppingSwaps } from './recipeLookups'
import { getProductSize } from './sizes'

/** What the chosen size comes with. Topping changes are measured against it. */
export function getDefaultPizzaToppings(item: MaybeItem): RecipeIngredient[] {
  return getProductSize(item)?.recipe?.toppings ?? []
}

export function findRecipeTopping(toppings: readonly RecipeIngredient[] | null | undefined, code: string) {
  return toppings?.find(({ ingredient }) => ingredient.code === code)
}

function getDefaultToppingQuantity(item: MaybeItem, code: string): number {
  return findRecipeTopping(getDefaultPizzaToppings(item), code)?.quantity ?? 0
}

/** A reduction may name a topping that the chosen size comes without, so that it holds for the other sizes. */
export const isReduction = ({ action, quantity }: IngredientChange) => action === 'Remove' || quantity < 0

/**
 * The result can fall below 0: a recipe quantity of 1 with Remove 2 gives -1. getChangedToppings
 * puts its own floor of 0 under it.
 */
export function applyToppingChange(recipeQuantity: number, change: IngredientChange | undefined): number {
  if (!change) return recipeQuantity
  return change.action === 'Add' ? recipeQuantity + change.quantity : recipeQuantity - change.quantity
}

/** Everything on the product, as pricing wants it. A removed recipe topping stays, with quantity 0. */
export function getProductToppings(item: MaybeItem): PriceComponent[] {
  const recipe = getDefaultPizzaToppings(item)
  const changes = item?.changes?.toppings ?? []
  return [
    ...recipe.map(({ ingredient: { code }, quantity }) => ({
      quantity: applyToppingChange(quantity, findByCode(changes, code)),
      componentCode: code,
    })),
    ...changes
      .filter((change) => !isReduction(change) && !findRecipeTopping(recipe, change.code))
      .map(({ code, quantity }) => ({ quantity, componentCode: code })),
  ]
}

/** @public */
export function getProductToppingPrice(item: MaybeItem, code: string | null | undefined): number {
  return findByCode(getProductToppingSwaps(item)?.ingredients, code)?.price ?? 0
}

/** The topping changes after one ingredient was set to a quantity. */
export function productChangesTransform(
  item: MaybeItem,
  quantity: number,
  { code, media }: { code: string; media?: IngredientChange['media'] | null },
  changes: readonly IngredientChange[] | null | undefined,
): IngredientChange[] {
  if (!item) return []
  const others = changes?.filter((change) => change.code !== code) ?? []
  const inRecipe = findRecipeTopping(getDefaultPizzaToppings(item), code)
  // A quantity equal to the recipe's, or none of a topping outside the recipe, is no change at
  // all, so the old entry is dropped and no new one is written.
  if (inRecipe ? quantity === inRecipe.quantity : quantity <= 0) return others

  const difference = quantity - (inRecipe?.quantity ?? 0)
  // With 2 in the recipe, a wanted 3 is stored as Add 1, a wanted 1 as Add -1 and a wanted 0 as
  // Remove 2. That is why isReduction looks at the sign as well as the action.
  const step =
    quantity > 0
      ? ({ action: 'Add', quantity: difference } as const)
      : ({ action: 'Remove', quantity: -difference } as const)
  return [...others, { ...step, code, media: media ?? { name: '' } }]
}

function hasRoomFor(item: CustomisedItem, code: string, toppings: IngredientChange[]): boolean {
  const { ingredients, rule } = getProductSize(item)?.swaps?.toppings ?? {}
  // The candidate changes stand in for the item's own, so the limits are checked against the whole
  // product, recipe toppings included. A missing limit counts as no limit, but a missing allowAdd
  // refuses.
  const all = getProductToppings({ ...item, changes: { ...item.changes, toppings } })
  const quantity = all.find(({ componentCode }) => componentCode === code)?.quantity ?? 0
  return (
    Boolean(rule?.allowAdd && findByCode(ingredients, code)) &&
    quantity <= (rule?.maxPerIngredient ?? Infinity) &&
    sumBy(all, 'quantity') <= (rule?.max ?? Infinity)
  )
}

/** The topping changes of an item after a change from its `previous` size. What was taken off stays off. */
export function getChangedToppings(item: CustomisedItem, previous: MaybeItem): IngredientChange[] {
  const [reduced, added] = partition(item.changes?.toppings, isReduction)

  const kept = reduced.reduce<IngredientChange[]>((changes, change) => {
    const standard = getDefaultToppingQuantity(item, change.code)
    // The new size lacks this topping, so the reduction is kept unchanged for a later size that
    // has it.
    if (standard === 0) return [...changes, change]
    // Going from 2 with Remove 1 to a size with 3 leaves 1, stored as Add -2. Taking the smaller
    // of the two keeps a reduction from turning into an extra.
    const left = Math.max(0, applyToppingChange(getDefaultToppingQuantity(previous, change.code), change))
    return productChangesTransform(item, Math.min(left, standard), change, changes)
  }, [])

  // Additions come after the reductions, so they can use the room those freed. Each carries its
  // difference: 1 extra on a recipe of 2 asks for 3. One that does not fit is dropped whole, and
  // earlier additions are served first.
  return added.reduce((changes, change) => {
    const quantity = getDefaultToppingQuantity(item, change.code) + change.quantity
    const extended = productChangesTransform(item, quantity, change, changes)
    return hasRoomFor(item, change.code, extended) ? extended : changes
  }, kept)
}
