/*
 * Checks the changes that lineDataToProductChanges gives an item from three sources: a basket
 * line, a menu card's choices, and the recipe when neither is there. The expected values depend on
 * the order of the crusts in the fixtures, where the first one listed is the recipe's.
 */
import { aChange, aPortion, aProduct, aSize } from '#test/orderingRecords'
import { lineDataToProductChanges } from './lineDataToProductChanges'

/**
 * M is the default size, with CLASSIC in its recipe, while L has THIN. The same crust can thus be
 * a change in one size and none in the other.
 */
const pizza = aProduct([
  aSize('M', { crusts: ['CLASSIC', 'THIN'] }),
  aSize('L', { crusts: ['THIN', 'CLASSIC'] }),
])
const swap = (add: string, remove: string) => ({ add, remove, media: { add, remove } })

// The line has the product's own code, so its choices are copied without a look at the menu. Just
// the empty crust swap is dropped, and the null options become an empty list.
test('an edit changes nothing, even what the menu no longer offers', () => {
  const changes = { size: { add: 'L' }, sauce: swap('BBQ', 'TOMATO'), toppings: [aChange('Add', 'HAM')] }
  const line = { productCode: 'PIZZA', sizeCode: 'L', base: { add: null, remove: null }, options: null }
  expect(lineDataToProductChanges(pizza, { ...line, ...changes }).changes).toEqual({
    ...changes,
    options: [],
  })
})

test('in place of another product, an item takes over only what it offers', () => {
  const line = {
    productCode: 'OTHER',
    sizeCode: 'L',
    base: swap('CLASSIC', 'PAN'),
    sauce: swap('BBQ', 'TOMATO'),
    toppings: [aChange('Add', 'HAM')],
    options: [aChange('Add', 'AIOLI')],
  }
  const nothing = { toppings: [], options: [] }
  // L is on offer and its recipe has THIN, so the old swap from PAN is rewritten as one from THIN
  // to CLASSIC.
  expect(lineDataToProductChanges(pizza, line).changes).toEqual({
    ...nothing,
    size: { add: 'L' },
    base: { add: 'CLASSIC', remove: 'THIN', media: { add: 'CLASSIC name', remove: 'THIN name' } },
  })
  // XL is not on offer, so the item stays at M, whose recipe already has CLASSIC, and no crust
  // change remains.
  expect(lineDataToProductChanges(pizza, { ...line, sizeCode: 'XL' }).changes).toEqual(nothing)
  // A half-and-half's sauce is settled once its halves are chosen.
  const halves = lineDataToProductChanges(aPortion(pizza.sizes), { ...line, sizeCode: 'XL' })
  expect(halves.changes).toEqual({ ...nothing, sauce: line.sauce })
})

test.each([
  ['M', 'CLASSIC', { toppings: [] }],
  ['M', 'THIN', { base: swap('THIN', 'CLASSIC') }],
  ['L', 'THIN', { size: swap('L', 'M') }],
  ['L', 'CLASSIC', { size: swap('L', 'M'), base: swap('CLASSIC', 'THIN') }],
])(
  "a card's size %s and crust %s are measured against that size's recipe",
  (preselectedSize, preselectedBase, changes) => {
    expect(lineDataToProductChanges(pizza, null, { preselectedSize, preselectedBase }).changes).toEqual(
      changes,
    )
  },
)

test('without a crust in the recipe, the one that shows as chosen is ordered', () => {
  const size = aSize('M', { crusts: ['CLASSIC', 'THIN'] })
  const bare = aProduct([{ ...size, recipe: null }])
  expect(lineDataToProductChanges(bare).changes).toMatchObject({ base: { add: 'CLASSIC', remove: null } })
  // Changes that the item already has, even an empty object, come before the card's choices and
  // the shown crust.
  expect(lineDataToProductChanges({ ...bare, changes: {} }).changes).toEqual({})
})
