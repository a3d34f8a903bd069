/*
 * Runs the report functions against fake senders that write each call, with the name of its
 * service, into the shared list `sent`. Some tests compare the order in which services are
 * reached, others the exact data each one gets. The last test covers toProducts, which needs no
 * senders.
 */
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { toProducts } from './toProducts'
import { reportCheckout } from './useReportCheckout'
import { reportInteract } from './useReportInteract'
import { reportLoyalty } from './useReportLoyalty'
import { reportProduct } from './useReportProduct'

// The reports are not handed this function as an argument, so the module itself has to be mocked.
jest.mock('#/services/flags/trackFeatureEvent')

let sent: unknown[][]

/**
 * Notes the service name first and then the arguments, so sender('swrve')('screen_view') adds
 * ['swrve', 'screen_view'].
 */
const sender =
  (service: string) =>
  (...call: unknown[]) =>
    void sent.push([service, ...call])

const insights = async (...call: unknown[]) => {
  sender('insights')(...call)
  return Promise.resolve({})
}
const newRelic = (...call: unknown[]) => Promise.resolve(sender('relic')(...call))
// Firebase takes a moment, so a report that does not wait for it shows in the order.
const firebase = (...call: unknown[]) => Promise.resolve().then(() => sender('firebase')(...call))
const [swrve, taguchi] = [sender('swrve'), sender('taguchi')]

/**
 * The arguments are told apart by position alone. Firebase fills two places here, so calls to
 * either show up as 'firebase'.
 */
const interact = reportInteract(insights, newRelic, firebase, swrve, firebase, taguchi)
const checkout = reportCheckout(insights, newRelic, firebase, swrve)
const product = reportProduct(insights, newRelic, firebase, sender('facebook'), taguchi, swrve, sender('iap'))
const loyalty = reportLoyalty(insights, newRelic, firebase)

beforeEach(() => {
  // The senders look up `sent` when they are called, so they write to the new list although they
  // were created once for all tests.
  sent = []
  jest.mocked(trackFeatureEvent).mockImplementation(sender('flags'))
})

// Each row holds a title, a report and the expected calls. The report is wrapped in a function so
// that it runs inside its test, after the list has been emptied.
test.each<[string, () => Promise<void>, string[]]>([
  [
    'a screen view',
    () => interact.reportScreenView('home', 'home-scene'),
    [
      'firebase home-scene',
      'firebase screenview',
      'insights Flow.ScreenView',
      'relic Flow.ScreenView',
      'swrve screen_view',
      'taguchi screen_view',
      'flags screenview.home',
    ],
  ],
  [
    'an order time',
    () => checkout.reportOrderTime(7, 'ASAP', []),
    [
      'insights Flow.OrderTime.TimeSelected',
      'relic Flow.OrderTime.TimeSelected',
      'firebase order_action',
      'flags start-order',
    ],
  ],
  [
    'an addition to the basket',
    () => product.reportProductAddToCart([], 'menu_item'),
    [
      'flags add-to-cart',
      'firebase add_to_cart',
      'insights Flow.Basket.ProductAddedToBasket',
      'relic Flow.Basket.ProductAddedToBasket',
      'taguchi add_to_basket',
      'swrve product_added_to_basket',
    ],
  ],
])('%s reaches its services in order', async (_, report, order) => {
  await report()
  // Service and first argument are enough to show the order: ['relic', 'Flow.ScreenView', ...]
  // becomes 'relic Flow.ScreenView'.
  expect(sent.map((call) => call.slice(0, 2).join(' '))).toEqual(order)
})

test('a declined voucher gives its reason and stays away from Swrve', async () => {
  await checkout.reportVoucherDeclined({
    voucherCode: 'X',
    source: 'Form',
    errorCode: '1010',
    errorMessage: 'Unknown',
  })

  const properties = { VoucherCode: 'X', Source: 'Form', 'Declined Reason': '1010: Unknown' }
  const params = { voucher_code: 'X', voucher_source: 'Form', voucher_status: 'Not valid' }
  // The whole list is compared, so a call to Swrve would fail the test as an extra entry.
  expect(sent).toEqual([
    ['firebase', 'voucher_code_processed', { ...params, voucher_declined_reason: '1010: Unknown' }],
    ['insights', 'Flow.Voucher.VoucherProcessed', properties],
    ['relic', 'Flow.Voucher.VoucherProcessed', properties],
    ['flags', 'voucher-declined'],
  ])
})

test('a purchase is rounded, filled in, and kept from New Relic', async () => {
  const items = [{ id: 'P1', name: 'Margherita', price: '12.50', quantity: 2 }]
  await product.reportPurchase({ items, orderId: 'o1', storeId: 7, value: 12.5, currency: 'NZD' })

  // The value 12.5 is rounded to 13 for the whole-number revenue. The store id appears as a number
  // and as a string, and the currency and coupon that the item lacks become empty strings.
  const record = {
    revenue_as_integer: 13,
    affiliation: 7,
    store_id: '7',
    items: [{ item_id: 'P1', price: '12.50', item_quantity: 2, currency: '', coupon: '' }],
  }
  // Extra properties are tolerated, but the number of calls must agree, which is what rules out
  // New Relic. The item count is 1 because it counts entries, not the quantity of 2.
  expect(sent).toMatchObject([
    ['firebase', 'purchase', record],
    ['insights', 'Flow.Checkout.Purchase', record],
    ['taguchi', 'purchase', record],
    ['facebook', { value: 12.5, currency: 'NZD', content_type: 'product', items }],
    ['flags', 'purchase'],
    ['flags', 'revenue', 12.5],
    ['flags', 'number-of-items-purchase', 1],
    ['iap', items, 'NZD'],
  ])
})

// The rows cover a listed card, an unlisted card, a card type that is ignored because the method
// is not a credit card, and an unlisted method.
test.each([
  ['CreditCard', 'Visa', 'CC Visa'],
  ['CreditCard', 'Diners', ''],
  ['PayPal', 'Visa', 'PayPal'],
  ['Cheque', '', ''],
])('paying by %s %s is the checkout option "%s"', async (method, card, checkout_option) => {
  await product.reportCheckoutPaymentForm([], method, card)
  expect(sent[0]).toEqual(['firebase', 'checkout_progress', { items: [], checkout_step: 3, checkout_option }])
})

test('a declined reward names its origin and reason under the keys of each service', async () => {
  // The call names no origin, so the expected 'My Order' is filled in by the report. Zero pizzas
  // must come through as 0 and not be dropped as empty.
  await loyalty.reportLoyaltyVoucherDeclined({ numOfAvailablePizzas: 0, errorMessage: 'Log in expired.' })

  const properties = {
    NumOfAvailablePizzas: 0,
    'Declined Reason': 'Log in expired.',
    'Redeem Loyalty Reward From': 'My Order',
  }
  expect(sent).toEqual([
    [
      'firebase',
      'loyalty_voucher_declined',
      {
        num_of_available_pizzas: 0,
        voucher_declined_reason: 'Log in expired.',
        redeem_loyalty_reward_from: 'My Order',
      },
    ],
    ['insights', 'Flow.Loyalty.VoucherDeclined', properties],
    ['relic', 'Flow.Loyalty.VoucherDeclined', properties],
  ])
})

test('analytics items flatten coupons under their number, and only basket lines have a price', () => {
  const media = { name: 'Margherita' }
  // The price of 0 is deliberate: it must survive the removal of empty fields.
  const line = { type: 'BasketLine', productCode: 'P1', media, totalPrice: 0, itemNo: 3, quantity: 2 }
  const common = { item_id: 'P1', currency: 'AUD' }

  // The line inside the coupon takes '12' in place of 'DEAL', while the two products keep 'DEAL'.
  // The product known by `productCode` is reported without a name, unlike the one known by `code`.
  // Strict equality also demands that absent fields are missing, not present as undefined.
  expect(
    toProducts(
      [
        { type: 'BasketCoupon', couponNo: 12, items: [{ lines: [line] }] },
        { type: 'Product', code: 'P1', media },
        { type: 'Product', productCode: 'P1', media },
      ],
      'DEAL',
    ),
  ).toStrictEqual([
    {
      ...common,
      item_name: 'Margherita',
      item_category: 'BasketLine',
      coupon: '12',
      price: 0,
      index: 3,
      item_quantity: 2,
    },
    { ...common, item_name: 'Margherita', item_category: 'Product', coupon: 'DEAL' },
    { ...common, item_category: 'Product', coupon: 'DEAL' },
  ])
})
