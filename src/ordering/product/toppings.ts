import type { PriceComponent } from '#/graphql/generated/types'
import type { RecipeIngredient } from '../menu/menuRecords'
import type { IngredientChange, MaybeItem } from './customisedItem'
import { findByCode } from './findByCode'
import { getProductToppingSwaps } from './recipeLookups'
import { getProductDefaultSize } from './sizes'

/** Topping changes are measured against these, the default size's, whichever size is chosen. */
export function getDefaultPizzaToppings(item: MaybeItem): RecipeIngredient[] {
  return getProductDefaultSize(item)?.recipe?.toppings ?? []
}

export function findRecipeTopping(toppings: readonly RecipeIngredient[] | null | undefined, code: string) {
  return toppings?.find(({ ingredient }) => ingredient.code === code)
}

/** @public */
export function getDefaultToppingQuantity(item: MaybeItem, code: string): number {
  return findRecipeTopping(getDefaultPizzaToppings(item), code)?.quantity ?? 0
}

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
      .filter(({ code }) => !findRecipeTopping(recipe, code))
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
  if (inRecipe ? quantity === inRecipe.quantity : quantity <= 0) return others

  const difference = quantity - (inRecipe?.quantity ?? 0)
  const step =
    quantity > 0
      ? ({ action: 'Add', quantity: difference } as const)
      : ({ action: 'Remove', quantity: -difference } as const)
  return [...others, { ...step, code, media: media ?? { name: '' } }]
}
