import { aChange, aLine } from '#test/orderingRecords'
import { translatorWith } from '#test/translatorWith'
import { getAlcoholRulesError } from './getAlcoholRulesError'
import { getPortionToppings, getTitleText } from './lineTexts'
import { getMinimumOrderError } from './minimumOrder'
import { calculateSavingsText, calculateTotalText } from './summaryTexts'
import { getSurchargeText } from './surcharges'

const t = translatorWith()
const lines = [aLine('P')]

test.each([
  [{ basketData: { lines, total: 20, totalDiscount: 5 } }, '$20.00', '$5.00'],
  [{ basketData: { lines, total: 0, totalDiscount: 0 } }, '$0.00', null],
  [{ basketData: { lines, total: null } }, null, null],
  [{ basketData: { lines: [], total: null } }, '$0.00', ''],
  [
    { basketData: { lines, total: 20 }, basketError: new Error() },
    'calculate-total-error',
    'calculate-total-error',
  ],
])('summary %#: total and savings', (summary, total, savings) => {
  expect([calculateTotalText(summary, t, 'en-AU'), calculateSavingsText(summary, t, 'en-AU')]).toEqual([
    total,
    savings,
  ])
})

test.each([
  [19.99, 'Delivery', undefined, 'delivery amount of $20.00'],
  [null, undefined, undefined, 'pickup amount of $5.00'],
  [20, 'Delivery', undefined, ''],
  [1, 'Delivery', 0, ''],
  [20, 'Delivery', 25, 'delivery amount of $25.00'],
] as const)("a total of %s for %s, the basket's minimum being %s", (total, method, minimum, ending) => {
  const store = { priceInfo: { minOrderPriceDelivery: 20, minOrderPricePickup: 5 } }
  const message = ending && `Sorry, your order does not meet the minimum ${ending}`
  expect(getMinimumOrderError(total, method, store, minimum, t)).toBe(message)
  expect(getMinimumOrderError(total, method, store, minimum)).toBe(message)
})

test('a surcharge text is one surcharge, or the sum of those not excluded', () => {
  const surcharges = [
    { code: 'Size', name: '', price: 3 },
    { code: 'Topping', name: '', price: 1 },
    { code: 'Topping', name: '', price: 1.5 },
  ]
  expect(getSurchargeText({ surcharges }, ['Size'], 'en-AU')).toBe('$2.50')
  expect(getSurchargeText({ surcharges }, [], 'en-AU', 'Size')).toBe('$3.00')
  expect(getSurchargeText({ surcharges }, [], 'en-AU', 'Crust')).toBeUndefined()
  expect(getSurchargeText({}, [], 'en-AU')).toBeNull()
})

test('alcohol without food is refused only where the rules apply', () => {
  const errors = [{ code: 'alcoholNeedsFood' }]
  expect([getAlcoholRulesError(true, errors), getAlcoholRulesError(false, errors)]).toEqual([
    'alcoholSalesRulesAlert',
    '',
  ])
})

test("a line's title carries its energy unless that is hidden", () => {
  expect(getTitleText(aLine('Margherita'), true, false, 1234.4, true)).toBe('Margherita | 1234kJ^')
  expect(getTitleText(aLine('Margherita'), true, true, 1234.4, true)).toBe('Margherita')
})

test("a half's sauce change is listed after its toppings", () => {
  const sauce = { add: 'BBQ', remove: 'TOMATO', media: { add: 'BBQ name', remove: 'TOMATO name' } }
  expect(getPortionToppings({ toppings: [aChange('Add', 'HAM')], sauce })).toEqual([
    aChange('Add', 'HAM'),
    aChange('Add', 'BBQ'),
    aChange('Remove', 'TOMATO'),
  ])
})
