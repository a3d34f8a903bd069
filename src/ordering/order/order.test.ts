/*
 * Checks the order history at its age limit and the alerts for posted page errors. The clock and
 * the alert are spied on, and restored after each test.
 */
import { alerts } from '#/platform/alerts'
import { translatorWith } from '#test/translatorWith'
import { handleWebErrorMessage } from './handleWebErrorMessage'
import { addOrderToLocalHistory } from './localOrderHistory'

afterEach(() => jest.restoreAllMocks())

test('the history takes an order once, and forgets those of 30 days ago', () => {
  // Exactly 30 days in milliseconds, which puts the limit at 0: an order created at 0 is dropped,
  // one at 1 stays.
  const now = 2_592_000_000
  jest.spyOn(Date, 'now').mockReturnValue(now)
  const [old, recent, placed] = [
    { orderId: 'old', createdOn: 0 },
    { orderId: 'recent', createdOn: 1 },
    { orderId: 'placed', createdOn: now },
  ]
  expect(addOrderToLocalHistory([old, recent], placed)).toEqual([recent, placed])
  // A known order returns the history untouched, so even the expired entry remains.
  expect(addOrderToLocalHistory([old, recent], recent)).toEqual([old, recent])
})

// The translator has no text for `error`, so that row shows the built-in fallback.
test.each([
  ['error-order-cancelled', 'Payment', 'From checkout'],
  ['error-order-cancelled', undefined, 'From the tracker'],
  ['error', 'Payment', "Sorry, something's gone wrong. Please call us to complete your order."],
  ['tracker', undefined, undefined],
  ['constructor', undefined, undefined],
])('the page message %s under the title %s shows %s', (message, title, text) => {
  const show = jest.spyOn(alerts, 'show').mockImplementation()
  const t = translatorWith({
    checkout: { OrderCancelled: 'From checkout' },
    tracker: { OrderCancelled: 'From the tracker' },
  })
  expect(handleWebErrorMessage(message, t, title)).toBe(text !== undefined)
  expect(show.mock.calls).toEqual(text ? [['', text]] : [])
})
