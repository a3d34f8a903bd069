/*
 * Looks up swaps and recipes on a menu item and shapes ingredients into dropdown entries. The
 * plain lookups answer null when a part is missing, while the dropdown lookup works on the default
 * size and pairs the preselected entry with the full list.
 */
import { getDefaultSizeAndEnergy } from '../menu/energy'
import { ProductType } from '../menu/menuItemKinds'
import type { IngredientOld, MenuItem } from '../menu/menuRecords'
import type { MaybeItem } from './customisedItem'
import { findByCode } from './findByCode'

// The first three read the item's first size, whichever size is the default or chosen.

function getProductSwaps(item: MaybeItem) {
  return item?.sizes?.[0]?.swaps ?? null
}

export function getProductToppingSwaps(item: MaybeItem) {
  return getProductSwaps(item)?.toppings ?? null
}

export function getProductRecipe(item: MaybeItem) {
  return item?.sizes?.[0]?.recipe ?? null
}

type DropdownEntry = { type: string; ingredient: IngredientOld; label: string; value: string }

function toDropdownEntry(ingredient: IngredientOld, kind: string): DropdownEntry {
  return { type: kind, ingredient, label: ingredient.media?.name ?? 'Select...', value: ingredient.code }
}

/** @public */
export function resolveIngredient(ingredient: IngredientOld | null | undefined, kind: string) {
  return ingredient ? toDropdownEntry(ingredient, kind) : null
}

/** @public */
export function convertIngredientsToDropdown(
  ingredients: readonly IngredientOld[] | null | undefined,
  kind: string,
) {
  // A missing list gives null, but an empty list stays an empty list.
  return ingredients?.map((ingredient) => toDropdownEntry(ingredient, kind)) ?? null
}

/** The dropdown of the default size's crusts ("base"), sauces ("sauce") or toppings. @public */
export function getSwapsIngredientsAndDefaults(item: MenuItem | null | undefined, kind: string) {
  // These two kinds of item give undefined instead of an object, so a caller has to check before
  // it takes the result apart.
  if (item?.type === ProductType.Variety || item?.type === ProductType.Portion) return undefined
  const { defaultSize: size } = getDefaultSizeAndEnergy(item)
  const isSingleChoice = kind === 'base' || kind === 'sauce'
  const ingredients: IngredientOld[] | undefined =
    size?.swaps?.[isSingleChoice ? (`${kind}s` as const) : 'toppings']?.ingredients
  // For a base or sauce this is the code in the recipe. Otherwise `kind` is itself the code: with
  // 'HAM' the default is the topping HAM. If the size does not offer the code, `defaults` is null.
  const defaultCode = (isSingleChoice && size?.recipe?.[kind]?.code) || kind
  return {
    defaults: resolveIngredient(findByCode(ingredients, defaultCode), kind),
    ingredients: convertIngredientsToDropdown(ingredients, kind),
  }
}
