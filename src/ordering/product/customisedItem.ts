import type { IngredientChangeFields, SwapChangeFields } from '#/graphql/generated/types'
import type { ItemSize, ProductMenuItemOld } from '../menu/menuRecords'

/** One choice in place of the recipe's: `add` is the chosen code, `remove` the code that it replaces. */
export type SwapChange = Pick<SwapChangeFields, 'add'> & Partial<SwapChangeFields>

/** `quantity` is the difference from the recipe of the chosen size, so an "Add" of -1 lowers a recipe topping. */
export type IngredientChange = IngredientChangeFields

/** An absent part means the recipe's default. */
export type ProductChanges = {
  size?: SwapChange
  base?: SwapChange
  sauce?: SwapChange
  toppings?: IngredientChange[]
  options?: IngredientChange[]
}

type Changes = { changes?: ProductChanges }

export type CustomisedProduct = ProductMenuItemOld & Changes

/** What the customisation rules read of a product or a half-and-half pizza, changed or not. */
export type CustomisedItem = Changes & {
  code: string
  type: 'Product' | 'Portion'
  defaultSize: string | null
  sizes: ItemSize[]
}

export type MaybeItem = CustomisedItem | null | undefined

export function withChanges<Item extends CustomisedItem>(item: Item, changes: ProductChanges): Item {
  return { ...item, changes: { ...item.changes, ...changes } }
}

/** Stands for no sauce, or an empty option slot, and travels like any other code. */
export const NO_SAUCE = 'no-sauce'
