import { aChange, aProduct, aSize } from '#test/orderingRecords'
import { lineDataToProductChanges } from './lineDataToProductChanges'

const pizza = aProduct([
  aSize('M', { crusts: ['CLASSIC', 'THIN'] }),
  aSize('L', { crusts: ['THIN', 'CLASSIC'] }),
])
const swap = (add: string, remove: string) => ({ add, remove, media: { add, remove } })

test('a line opens with its own changes, but a voucher swap drops its toppings', () => {
  const toppings = [aChange('Add', 'HAM')]
  const line = {
    sizeCode: 'L',
    base: { add: null, remove: null },
    sauce: swap('BBQ', 'TOMATO'),
    toppings,
    options: null,
  }
  const changes = { size: { add: 'L' }, sauce: line.sauce, toppings, options: [] }
  expect(lineDataToProductChanges(pizza, line).changes).toEqual(changes)
  expect(lineDataToProductChanges(pizza, line, true).changes).toEqual({ ...changes, toppings: [] })
})

test.each([
  ['M', 'CLASSIC', { toppings: [] }],
  ['M', 'THIN', { base: swap('THIN', 'CLASSIC') }],
  ['L', 'THIN', { size: swap('L', 'M') }],
  ['L', 'CLASSIC', { size: swap('L', 'M'), base: swap('CLASSIC', 'THIN') }],
])(
  "a card's size %s and crust %s are measured against that size's recipe",
  (preselectedSize, preselectedBase, changes) => {
    expect(
      lineDataToProductChanges(pizza, null, false, { preselectedSize, preselectedBase }).changes,
    ).toEqual(changes)
  },
)
