/*
 * Checks both limit functions against one table, so each case shows which of the two buttons a
 * topping would offer.
 */
import type { IngredientEntry } from '#/ordering/product/productIngredientsTransform'
import { canDecrease, canIncrease } from './ingredientLimits'

/**
 * A flat form of an entry: quantity and swappable go into its item, the rest overrides the rule
 * around it.
 */
type Case = Partial<IngredientEntry> & { quantity: number; swappable?: boolean }

// The two booleans are the expected results of canIncrease and canDecrease, in that order.
test.each<[string, Case, boolean, boolean]>([
  ['a fixed recipe topping', { quantity: 1, defaultQuantity: 1, allowRemove: false }, true, false],
  ['its extra portion', { quantity: 2, defaultQuantity: 1, allowRemove: false }, true, true],
  ['the most of one topping', { quantity: 3, maxQuantity: 3 }, false, true],
  ['nine without a limit', { quantity: 9 }, false, true],
  [
    'a removed topping that cannot be swapped',
    { quantity: 0, defaultQuantity: 1, swappable: false },
    true,
    false,
  ],
  ['the same topping restored', { quantity: 1, defaultQuantity: 1, swappable: false }, false, true],
])('%s', (_title, { quantity, swappable = true, ...rule }, more, fewer) => {
  // The base entry allows adding and removing and has no maxQuantity, so the nine case meets the
  // default maximum.
  const entry: IngredientEntry = {
    testID: '',
    item: {
      code: 'HAM',
      name: 'Ingredients',
      title: '',
      thumb: '',
      value: 0,
      defaultTopping: false,
      quantity,
      swappable,
    },
    allowAdd: true,
    allowRemove: true,
    defaultQuantity: 0,
    minQuantity: 0,
    ...rule,
  }

  expect([canIncrease(entry), canDecrease(entry)]).toEqual([more, fewer])
})
