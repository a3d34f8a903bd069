/*
 * Checks the sum behind the detailed price area, its rounding, and the cases in which there is
 * nothing to explain.
 */
import { EMPTY_BASKET } from '#/state/emptyBasket'
import { aLine, aVoucher } from '#test/orderingRecords'
import { priceBreakdown } from './priceBreakdown'

const surcharge = (code: string, price: number) => ({ code, name: code, price })
const upgraded = (price: number) => aLine('PIZZA', { surcharges: [surcharge('Component.Crust', price)] })

test('the parts add up to the total, and surcharges take the store’s words', () => {
  // Upgrades are 0.5 + 1.5 = 2, the second from inside a voucher. The original price is 20 + 5 - 2
  // - 3 = 20, which is not above the total.
  const basket = {
    ...EMPTY_BASKET,
    total: 20,
    totalDiscount: 5,
    lines: [upgraded(0.5), aVoucher(1, [[upgraded(1.5)]])],
    surcharges: [surcharge('Delivery', 3), surcharge('Voucher.Deal', -5), surcharge('Holiday', 0)],
  }
  const store = [
    { surchargeCode: 'Delivery', media: [{ mediaName: 'name', content: 'Driver', language: 'en' }] },
  ]

  expect(priceBreakdown(basket, store)).toEqual({
    originalPrice: 20,
    isReduced: false,
    discount: 5,
    upgrades: 2,
    surchargeRows: [{ name: 'Driver', amount: 3 }],
  })
})

test('a rounding error does not strike the original price through', () => {
  // Unrounded, 0.1 + 0.2 - 0.2 comes out slightly above 0.1 and would count as reduced.
  const basket = { ...EMPTY_BASKET, total: 0.1, totalDiscount: 0.2, lines: [upgraded(0.2)] }
  expect(priceBreakdown(basket, undefined)?.isReduced).toBe(false)
})

// A missing total ends the matter despite the discount, and upgrades of 2 and -2 sum to 0.
test.each([
  ['an unpriced basket', { total: null, totalDiscount: 5 }],
  ['upgrades that cancel out', { total: 9, lines: [upgraded(2), upgraded(-2)] }],
])('there is nothing to explain for %s', (_case, fields) => {
  expect(priceBreakdown({ ...EMPTY_BASKET, ...fields }, undefined)).toBeUndefined()
})
