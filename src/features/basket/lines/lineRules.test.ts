import { aChange, aLine, aVoucher } from '#test/orderingRecords'
import { getToppings } from './lineChanges'
import { findLineIndex, isLowestPricedBasketLine } from './lineLookups'
import { getChangesSurcharge, getHalfNHalfSurcharge } from './lineSurcharges'

jest.mock('#/ordering/prices/getFormattedPrice', () => ({
  getFormattedPrice: (amount: number) => amount.toFixed(2),
}))

const surcharged = (prices: Record<string, number>) => ({
  surcharges: Object.entries(prices).map(([code, price]) => ({ code, name: code, price })),
})

test('the sauce leads the changes, each serve has an entry, and a lowered topping reads as removed', () => {
  const entries = getToppings({
    sauce: { add: null, media: { add: null, remove: 'Tomato' } },
    toppings: [
      aChange('Add', 'HAM', 2),
      aChange('Add', 'CHEESE', -1),
      aChange('Remove', 'OLIVE'),
      aChange('Add', 'EGG', 0),
    ],
  })

  expect(entries.map(({ label, code }) => `${label} ${code}`)).toEqual([
    'remove sauce',
    'add HAM',
    'add HAM',
    'remove CHEESE',
    'remove OLIVE',
  ])
})

test.each([
  [{ 'Component.Topping.Sauce': 1, 'Component.Topping': 2, 'Component.Crust': 3 }, '3.00'],
  [{ 'Component.Topping': 2 }, '2.00'],
  [{ 'Component.Crust': 3 }, undefined],
])('the changes of %j cost %s', (prices, text) =>
  expect(getChangesSurcharge(surcharged(prices), 'en-AU')).toBe(text),
)

test.each([
  [{ 'Product.Tarnel': 3, 'Product.CVHalfnHalf': 2 }, '2.00'],
  [{ 'Product.Tarnel': 3, 'Product.HalfNHalf': 0 }, '0.00'],
  [{ 'Component.Size': 3 }, undefined],
])('the half-and-half surcharge of %j is %s', (prices, text) =>
  expect(getHalfNHalfSurcharge(surcharged(prices), 'en-AU')).toBe(text),
)

describe('the quantity changer', () => {
  const cola = (quantity: number, totalPrice: number | null) => aLine('COLA', { quantity, totalPrice })
  const pizza = (half: string) => aLine('HALVES', { totalPrice: 9, portions: [aLine(half)] })

  test.each([
    ['the cheapest a piece', [cola(1, 10), cola(2, 18)], 28, [false, true]],
    ['the earlier of equals', [cola(1, 9), cola(2, 18)], 27, [true, false]],
    ['a first line without a price', [cola(1, null), cola(1, 1)], 1, [true, false]],
    ['no twin while unpriced', [cola(1, 10), cola(2, 18), aLine('CHIPS')], null, [false, false, true]],
    ['both pizzas whose halves differ', [pizza('HAM'), pizza('VEG')], 18, [true, true]],
  ])('goes to %s', (_case, lines, total, expected) => {
    expect(lines.map((line) => isLowestPricedBasketLine(line, { lines, total }))).toEqual(expected)
  })
})

describe('a delayed quantity change for the second line', () => {
  const line = aLine('COLA', { sizeCode: 'SHARE' })
  const chips = aLine('CHIPS')

  test.each([
    ['follows it when an earlier line goes', [line, chips], 0],
    ['keeps its place after a validation', [chips, { ...line }], 1],
    ['spares another product', [chips, aLine('WINGS')], undefined],
    ['keeps its place when its crust is filled in', [chips, { ...line, base: { add: 'CLASSIC' } }], 1],
    ['spares another size', [chips, { ...line, sizeCode: 'REGULAR' }], undefined],
    ['spares a voucher', [chips, aVoucher(2, [[line]])], undefined],
  ])('%s', (_case, lines, index) => expect(findLineIndex(lines, line, 1)).toBe(index))
})
