/*
 * Moves topping changes from one size of a pizza to another and checks which survive. Each case
 * builds the pizza twice with the same changes, once in the old size and once in the new, as
 * carryChoices needs both.
 */
import { aChange, aProduct, aSize } from '#test/orderingRecords'
import { carryChoices } from './carryChoices'
import { type IngredientChange, withChanges } from './customisedItem'

/**
 * L comes with two units of cheese, S with one, and BARE neither has cheese nor offers it.
 */
const pizza = aProduct([
  aSize('L', { recipeToppings: { CHEESE: 2 }, toppings: ['CHEESE', 'HAM', 'EGG'] }),
  aSize('S', {
    recipeToppings: { CHEESE: 1 },
    toppings: ['CHEESE', 'HAM'],
    rule: { maxPerIngredient: 2, max: 3 },
  }),
  aSize('BARE', { toppings: ['HAM'] }),
])
/**
 * The quantity is all the cheese that L comes with.
 */
const noCheese = aChange('Remove', 'CHEESE', 2)

const inSize = (size: string, toppings: IngredientChange[]) =>
  withChanges(pizza, { size: { add: size }, toppings })
const resized = (toppings: IngredientChange[], from: string, to: string) =>
  carryChoices(inSize(to, toppings), inSize(from, toppings)).changes?.toppings ?? []

// Three units of ham exceed the limit of 2 in S and are dropped whole, not cut down. One cheese
// and two ham already fill its 3 places, so extra cheese goes. Removing two cheese in L becomes
// removing one in S, and 2 - 1 = 1 is already the recipe of S.
test.each<[string, IngredientChange[], IngredientChange[]]>([
  ['no longer offered', [aChange('Add', 'EGG')], []],
  ['still offered', [aChange('Add', 'HAM', 2)], [aChange('Add', 'HAM', 2)]],
  ['too many of one', [aChange('Add', 'HAM', 3)], []],
  ['too many in all', [aChange('Add', 'HAM', 2), aChange('Add', 'CHEESE')], [aChange('Add', 'HAM', 2)]],
  [
    'taken off',
    [aChange('Add', 'HAM', 2), noCheese],
    [aChange('Remove', 'CHEESE'), aChange('Add', 'HAM', 2)],
  ],
  ['lowered to what the other size comes with', [aChange('Add', 'CHEESE', -1)], []],
])('a topping that is %s, in another size', (_case, toppings, expected) => {
  expect(resized(toppings, 'L', 'S')).toEqual(expected)
})

test('what was taken off stays off through a size that comes without it', () => {
  expect(resized(resized([noCheese], 'L', 'BARE'), 'BARE', 'L')).toEqual([noCheese])
})
