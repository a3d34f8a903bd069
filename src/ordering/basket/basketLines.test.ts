import fc from 'fast-check'
import { aChange, aLine, aVoucher } from '#test/orderingRecords'
import { addItemToBasket, removeItemFromBasket, removeVoucherFromBasket } from './basketLines'
import type { BasketEntry, BasketLine } from './basketRecords'
import { flattenBasketLines } from './flattenBasket'
import { getEntryKeys, getProductItemSignature, isSame } from './lineIdentity'

const halves = (...codes: string[]) =>
  codes.map((productCode) => ({ productCode, media: { name: productCode } }))
const dip = (code: string) => [aChange('Add', code)]

test.each<[string, Partial<BasketLine>, Partial<BasketLine>, boolean]>([
  ['price, number and quantity', { totalPrice: 9, itemNo: 3, quantity: 2 }, {}, true],
  [
    'an undefined and an absent field',
    { base: { add: 'THIN', remove: undefined } },
    { base: { add: 'THIN' } },
    true,
  ],
  ['empty, null and absent halves and options', { options: [], portions: null }, { options: null }, true],
  ['null and absent changes', { base: null, sauce: null, toppings: null }, { toppings: [] }, true],
  ['naming the default size', { sizeCode: 'M' }, { sizeCode: '' }, true],
  [
    'the names and the order of their changes',
    { toppings: [...dip('HAM'), ...dip('EGG')] },
    { toppings: [...dip('EGG'), { ...aChange('Add', 'HAM'), media: { name: 'Smoked Ham' } }] },
    true,
  ],
  ['their sizes', { sizeCode: 'L' }, {}, false],
  ['having sauce', { sauce: { add: null, remove: 'TOMATO' } }, {}, false],
  ['the serves of a topping', { toppings: [aChange('Add', 'HAM', 2)] }, { toppings: dip('HAM') }, false],
  [
    'the toppings of a half',
    { portions: halves('HAM', 'VEG').map((half) => ({ ...half, toppings: dip('EGG') })) },
    { portions: halves('HAM', 'VEG') },
    false,
  ],
  ['their halves', { portions: halves('HAM', 'VEG') }, { portions: halves('HAM', 'BEEF') }, false],
  ['their dips', { options: dip('AIOLI') }, { options: dip('RANCH') }, false],
])('lines that differ in %s', (_name, first, second, same) => {
  expect(isSame(aLine('P', first), aLine('P', second), { P: 'M' })).toBe(same)
})

test('merging never changes what is ordered, or how many', () => {
  const lines = fc.array(
    fc
      .record(
        {
          productCode: fc.constantFrom('PIZZA', 'WINGS'),
          quantity: fc.integer({ min: 1, max: 3 }),
          totalPrice: fc.constantFrom(null, 8, 10),
          sizeCode: fc.constantFrom('S', 'L'),
          base: fc.constantFrom(null, { add: 'THIN' }),
          sauce: fc.constantFrom(null, { add: 'BBQ' }),
          toppings: fc.constantFrom(null, dip('HAM')),
          options: fc.constantFrom(null, dip('AIOLI'), dip('RANCH')),
          portions: fc.constantFrom(null, halves('HAM', 'VEG'), halves('HAM', 'BEEF')),
        },
        { requiredKeys: ['productCode', 'quantity'] },
      )
      .map((fields) => aLine(fields.productCode, fields)),
    { minLength: 30, maxLength: 80 },
  )
  const food = (entries: BasketEntry[]) =>
    flattenBasketLines(entries)
      .flatMap(({ quantity, productCode, sizeCode, base, sauce, toppings, options, portions }) =>
        Array<string>(quantity).fill(
          JSON.stringify([productCode, sizeCode, base, sauce, toppings, options, portions]),
        ),
      )
      .sort()

  fc.assert(
    fc.property(lines, (added) => {
      const basket = added.reduce<BasketEntry[]>(
        (entries, line) => addItemToBasket(entries, Object.freeze(line)),
        [],
      )
      expect(food(basket)).toEqual(food(added))
    }),
    { numRuns: 30 },
  )
})

test.each([
  [
    [10, 8],
    [1, 3],
  ],
  [
    [10, null],
    [1, 3],
  ],
  [
    [8, 8],
    [3, 1],
  ],
])('of equal lines priced %j, the cheapest takes the quantity', (prices, quantities) => {
  const basket = addItemToBasket(
    prices.map((totalPrice) => aLine('P', { totalPrice })),
    aLine('P', { quantity: 2 }),
  )
  expect(flattenBasketLines(basket).map((line) => line.quantity)).toEqual(quantities)
})

describe('with a voucher', () => {
  const [plain, seventh, eighth] = [
    aLine('P', { itemNo: 5 }),
    aLine('Q', { itemNo: 7 }),
    aLine('R', { itemNo: 8 }),
  ]
  const voucher = aVoucher(3, [[seventh, eighth], []])

  test('a line for a slot gets the next number and merges with nothing', () => {
    expect(addItemToBasket([plain, voucher], aLine('P'), 3, 2)).toEqual([
      plain,
      aVoucher(3, [[seventh, eighth], [aLine('P', { itemNo: 9 })]]),
    ])
  })

  test('a line for a slot that is gone is ordered on its own', () => {
    expect(addItemToBasket([plain, voucher], aLine('S'), 4, 1)).toEqual([plain, voucher, aLine('S')])
  })

  test('a plain line never merges into a slot', () => {
    expect(addItemToBasket([voucher], aLine('Q'))).toEqual([voucher, aLine('Q')])
  })

  test('only the first slot line of a signature is removed, and its slot stays', () => {
    const basket = [aVoucher(3, [[seventh], [seventh]])]
    expect(removeItemFromBasket(basket, getProductItemSignature(seventh))).toEqual([
      aVoucher(3, [[], [seventh]]),
    ])
  })

  test('removing one of two equal vouchers leaves its products in its place', () => {
    const other = aVoucher(1, [])
    expect(removeVoucherFromBasket([other, voucher, plain], voucher)).toEqual([other, seventh, eighth, plain])
  })
})

test('removing wings with one dip keeps those with another', () => {
  const [aioli, ranch] = [
    aLine('WINGS', { options: dip('AIOLI') }),
    aLine('WINGS', { options: dip('RANCH') }),
  ]
  expect(removeItemFromBasket([aioli, ranch], getProductItemSignature(aioli))).toEqual([ranch])
})

test('signatures ignore the order of fields, tell null from absent, and name vouchers by code and number', () => {
  const { productCode, ...others } = aLine('P')
  expect(getProductItemSignature({ ...others, productCode })).toBe(getProductItemSignature(aLine('P')))
  expect(getProductItemSignature(aLine('P', { base: null }))).not.toBe(getProductItemSignature(aLine('P')))
  expect(getProductItemSignature(aVoucher(4, []))).toBe('DEAL_4')
  expect(getProductItemSignature(undefined)).toBe('{}')
})

test('a line keeps its key through its first price and a new quantity, and an equal one has another', () => {
  const priced = aLine('P', { itemNo: 4, quantity: 3, totalPrice: 9, sizeCode: 'M', base: null })
  const keysOf = (...entries: BasketEntry[]) => getEntryKeys(entries, { P: 'M' })

  expect(keysOf(priced)).toEqual(keysOf(aLine('P')))
  expect(
    new Set(keysOf(priced, priced, aLine('P', { sizeCode: 'L' }), aVoucher(1, []), aVoucher(2, []))).size,
  ).toBe(5)
})
