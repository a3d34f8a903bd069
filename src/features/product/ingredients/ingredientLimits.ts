import type { IngredientEntry } from '#/ordering/product/productIngredientsTransform'

const DEFAULT_MAX_QUANTITY = 9

// Whatever the rule says, a topping can always return to its recipe quantity.

export function canIncrease({
  item,
  defaultQuantity,
  maxQuantity,
  allowAdd = false,
}: IngredientEntry): boolean {
  if (item.quantity < defaultQuantity) return true
  return item.swappable && allowAdd && item.quantity !== (maxQuantity || DEFAULT_MAX_QUANTITY)
}

export function canDecrease({
  item,
  defaultQuantity,
  minQuantity,
  allowRemove = false,
}: IngredientEntry): boolean {
  return item.quantity > defaultQuantity || (allowRemove && item.quantity !== minQuantity)
}
