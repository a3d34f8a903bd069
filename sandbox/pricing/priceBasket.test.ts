/*
 * Sends baskets through the sandbox's GraphQL mutation and checks the totals, numbers,
 * descriptions and errors that come back. `validate` creates a new sandbox for each call and fills
 * in a pickup order at store 1001, so a case states only what differs. One group also compares the
 * query that prices a single product with a basket holding the same product. The expected amounts
 * depend on the prices in the sample data.
 */
import { priceProductQuery, validateBasketMutation } from '#/graphql/generated/documents'
import type {
  BasketCouponInput,
  BasketHeaderInput,
  BasketLineInput,
  IngredientChangeInput,
  PriceProduct,
} from '#/graphql/generated/types'
import type { PricedResult } from '#/ordering/basket/basketRecords'
import { askSandbox } from '#test/askSandbox'
import { createSandbox } from '../createSandbox'

/**
 * Lines, coupons and header go into the mutation's input, while `market` and `customerId` are
 * passed to `askSandbox` as the one who asks.
 */
type Order = {
  lines?: BasketLineInput[]
  coupons?: BasketCouponInput[]
  header?: Partial<BasketHeaderInput>
  market?: string
  customerId?: string
}

async function validate({ lines = [], coupons, header, ...asker }: Order) {
  const input = {
    id: 'order-1',
    header: { serviceMethod: 'Pickup' as const, storeNo: 1001, ...header },
    body: { lines, coupons },
  }
  return (await askSandbox(createSandbox(), validateBasketMutation, { input }, asker))
    .validateBasket as PricedResult
}

/**
 * A `lineNo` of 0 asks for a number to be assigned. The details come last, so a case can set its
 * own.
 */
const line = (productCode: string, details?: Partial<BasketLineInput>): BasketLineInput => ({
  lineNo: 0,
  productCode,
  quantity: 1,
  ...details,
})
const add = (code: string, quantity = 1): IngredientChangeInput => ({ action: 'Add', code, quantity })
const component = (componentCode: string, quantity = 1) => ({ componentCode, quantity })

const MARGHERITA = line('PIZZA.MARGHERITA')
const CAPRICCIOSA = line('PIZZA.CAPRICCIOSA')
const REWARD = { code: '', isLoyaltyRedemption: true }
/**
 * Comes to 28.5: a large pizza at 18, the crust 3.5, the sauce 1, and three added units of topping
 * 6. Removing the basil takes nothing off.
 */
const LOADED = line('PIZZA.MARGHERITA', {
  sizeCode: 'LARGE',
  base: { add: 'STUFFED', remove: 'CLASSIC' },
  sauce: { add: 'PESTO', remove: 'TOMATO' },
  toppings: [add('HAM', 2), add('CHEESE'), { action: 'Remove', code: 'BASIL', quantity: 1 }],
})
/**
 * The dearer half sets the base price of 18. The ham costs 2 but lies on one half only, so it adds
 * 1.
 */
const HALVES = line('PIZZA.HALFNHALF', {
  base: { add: 'PAN', remove: 'CLASSIC' },
  portions: [{ productCode: 'PIZZA.CHEESE', toppings: [add('HAM')] }, { productCode: 'PIZZA.WORKS' }],
})
const WINGS = line('SIDE.WINGS', { options: [add('DIP.AIOLI'), add('DIP.TRUFFLE')] })

// The total is what remains after the discount. Three large pizzas cost 54, and the deal covers
// two of them for 28, which leaves 28 + 18 = 46 and a discount of 8. The pickup sale shows a
// discount of 0 because its saving is reported as an adjustment. In yen the loaded pizza costs
// 2850, of which a fifth is 570.
test.each<[string, Order, total: number, discount: number]>([
  ['nothing, delivered', { header: { serviceMethod: 'Delivery' } }, 0, 0],
  ['the default size, twice', { lines: [{ ...MARGHERITA, sizeCode: null, quantity: 2 }] }, 28, 0],
  ['a delivery: 14 + 4.95', { lines: [MARGHERITA], header: { serviceMethod: 'Delivery' } }, 18.95, 0],
  ['size, crust, sauce and toppings: 18 + 3.5 + 1 + 6', { lines: [LOADED] }, 28.5, 0],
  [
    'less of everything',
    { lines: [line('PIZZA.PEPPERONI', { sauce: { add: 'no-sauce' }, toppings: [add('PEPPERONI', -1)] })] },
    14,
    0,
  ],
  ['halves: 18 + 2 + 1 + 2 / 2', { lines: [HALVES] }, 22, 0],
  ['a premium dip: 9 + 1', { lines: [WINGS] }, 10, 0],
  [
    'a meal with a dearer pizza: 19 + 4',
    {
      lines: [line('PIZZA.WORKS'), line('SIDE.GARLICBREAD'), line('DRINK.COLA')],
      coupons: [{ code: 'meal' }],
    },
    23,
    4,
  ],
  ['an incomplete meal', { lines: [MARGHERITA], coupons: [{ code: 'MEAL' }] }, 14, 0],
  [
    'three large pizzas in a deal for two: 28 + 18',
    { lines: [{ ...MARGHERITA, sizeCode: 'LARGE', quantity: 3 }], coupons: [{ code: 'TWOLARGE' }] },
    46,
    8,
  ],
  [
    'a fifth off what is outside a deal',
    { lines: [MARGHERITA, WINGS], coupons: [{ code: 'SAVE20' }, { code: 'PICKUP' }] },
    19,
    5,
  ],
  [
    'more off than the basket is worth',
    { lines: [line('DRINK.WATER')], coupons: [{ code: 'WELCOME' }] },
    0,
    3,
  ],
  ['a reward', { lines: [MARGHERITA], coupons: [REWARD], customerId: 'customer-mia' }, 0, 14],
  [
    'the pickup sale: 14 - 1.4 + 10',
    { lines: [MARGHERITA, WINGS], header: { allowAutoExclusiveCoupon: true } },
    22.6,
    0,
  ],
  [
    'yen',
    { lines: [LOADED], coupons: [{ code: 'SAVE20' }], header: { storeNo: 7001 }, market: 'JP' },
    2280,
    570,
  ],
])('prices %s', async (_name, order, total, totalDiscount) => {
  const { basket, validationErrors } = await validate(order)

  expect(validationErrors).toEqual([])
  expect(basket).toMatchObject({ id: 'order-1', total, totalDiscount })
  // The net price and the tax are rounded separately from the total, but must still add up to it.
  // The comparison is approximate because the sum is a floating-point one.
  expect(Number(basket.priceExcludingTaxes) + Number(basket.taxes[0]?.amount)).toBeCloseTo(total)
})

test('names the changes of a line and explains its price', async () => {
  const { basket } = await validate({ lines: [LOADED] })

  // The surcharges add up to 14.5, the difference between 28.5 and the 14 of the default size.
  // Those that cost nothing are left out, and `options` is null because the line names none.
  expect(basket.lines[0]).toMatchObject({
    media: { name: 'Margherita', base: 'Cheese Stuffed', size: 'Large' },
    sauce: { media: { add: 'Basil Pesto', remove: 'Tomato' } },
    options: null,
    surcharges: [
      { code: 'Component.Size', price: 4 },
      { code: 'Component.Crust', price: 3.5 },
      { code: 'Component.Topping.Sauce', price: 1 },
      { code: 'Component.Topping', price: 6 },
    ],
  })
})

test('numbers new entries, keeps a named line in its slot and prompts for the empty one', async () => {
  // The highest number given is 5, so the lines without one become 6 and 7 and the unnumbered
  // coupon 8. The deal keeps its 2.
  const { basket } = await validate({
    lines: [line('PIZZA.TROPICAL'), { ...MARGHERITA, lineNo: 5 }, line('DRINK.COLA')],
    coupons: [
      { code: 'SAVE20' },
      { code: 'MEAL', couponNo: 2, items: [{ voucherItemNo: 1, products: [5] }] },
    ],
  })

  expect(basket.lines).toMatchObject([
    {
      couponNo: 2,
      status: 'Incomplete',
      items: [{ lines: [{ itemNo: 5 }] }, { hasPrompt: true, lines: [] }, { lines: [{ itemNo: 7 }] }],
    },
    { itemNo: 6, productCode: 'PIZZA.TROPICAL' },
    { couponNo: 8 },
  ])
})

// Each order must give exactly one error, as matching against an array also compares its length.
// The reward case shows that this customer's points pay for one reward but not for two. A cola
// does not count as food, so it does not make the lager acceptable.
test.each<[string, Order, string]>([
  ['1010', { coupons: [{ code: 'Nope' }] }, 'Nope'],
  ['1011', { coupons: [{ code: 'PICKUP' }], header: { serviceMethod: 'Delivery' } }, 'PICKUP'],
  ['1012', { coupons: [{ code: 'WELCOME' }, { code: 'SAVE20', couponNo: 1 }] }, 'WELCOME'],
  ['1024', { coupons: [REWARD, REWARD], customerId: 'customer-mia' }, 'points'],
  ['alcoholNeedsFood', { lines: [line('DRINK.LAGER'), line('DRINK.COLA')] }, 'food'],
  ['productNotAvailable', { lines: [line('PIZZA.GONE')] }, 'PIZZA.GONE'],
  [
    'productNotAvailable',
    { lines: [{ ...CAPRICCIOSA, sizeCode: 'SMALL', toppings: [add('PRAWN')] }] },
    'Capricciosa',
  ],
  ['productNotAvailable', { lines: [line('SIDE.SWEETCHIPS', { options: [add('DIP.AIOLI')] })] }, 'Chips'],
])('answers with the error %s', async (code, order, mention) => {
  const { validationErrors } = await validate(order)

  expect(validationErrors).toMatchObject([{ code }])
  expect(validationErrors[0]?.message).toContain(mention)
})

// The basket line states changes and the product query states final quantities. Adding one cheese
// to a large Capricciosa therefore becomes 3, as its recipe already has 2, and the removed basil
// becomes a quantity of 0.
test.each<[BasketLineInput, Partial<PriceProduct>]>([
  [
    LOADED,
    {
      productSizeCode: 'LARGE',
      crusts: [component('STUFFED')],
      portions: [
        {
          productCode: 'PIZZA.MARGHERITA',
          sauces: [component('PESTO')],
          toppings: [component('CHEESE', 2), component('BASIL', 0), component('HAM', 2)],
        },
      ],
    },
  ],
  [
    HALVES,
    {
      crusts: [component('PAN')],
      portions: [
        { productCode: 'PIZZA.CHEESE', toppings: [component('CHEESE', 2), component('HAM')] },
        { productCode: 'PIZZA.WORKS' },
      ],
    },
  ],
  [
    WINGS,
    {
      portions: [{ productCode: 'SIDE.WINGS', options: [component('DIP.AIOLI'), component('DIP.TRUFFLE')] }],
    },
  ],
  [MARGHERITA, {}],
  [
    { ...CAPRICCIOSA, sizeCode: 'LARGE', toppings: [add('CHEESE')] },
    {
      productSizeCode: 'LARGE',
      portions: [{ productCode: 'PIZZA.CAPRICCIOSA', toppings: [component('CHEESE', 3)] }],
    },
  ],
])('a product priced alone agrees with the basket (%#)', async (basketLine, choices) => {
  const product = { quantity: 1, productCode: basketLine.productCode, productSizeCode: '', ...choices }
  const { priceProduct } = await askSandbox(createSandbox(), priceProductQuery, {
    storeNo: 1001,
    delivered: false,
    product,
  })
  const { basket } = await validate({ lines: [basketLine] })

  // The query answers in hundredths and the basket in whole units of the currency, hence the
  // factor of 100.
  expect(priceProduct?.total).toBe(Number(basket.total) * 100)
})

// With one pizza the second slot stays open and there is no display format. The deal asks for
// large pizzas, so the size must not appear as a surcharge even though it costs more than the
// default.
test.each([
  [1, null],
  [2, 'combo'],
])(
  'a deal for two large pizzas that holds %i is shown as %s, and their size is no upgrade',
  async (quantity, displayFormat) => {
    const { basket } = await validate({
      lines: [{ ...MARGHERITA, sizeCode: 'LARGE', quantity }],
      coupons: [{ code: 'TWOLARGE' }],
    })

    expect(basket?.lines).toMatchObject([{ displayFormat, items: [{ lines: [{ surcharges: [] }] }, {}] }])
  },
)
