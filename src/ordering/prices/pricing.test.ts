/*
 * Checks the pricing rules from the basket line to the text on screen. A line is first tested for
 * customisations, which decide between the menu's price and a request to the backend. The
 * backend's answer becomes the same three price texts as the menu's, and the display rules then
 * pick one of them. Voucher surcharges are separate and work on plain numbers. The cases share one
 * pizza with sizes S and L, where L is the default.
 */
import { aProduct, aSize } from '#test/orderingRecords'
import type { ProductBrief } from '../menu/menuCategory'
import { getDisplayedPrice } from './displayedPrice'
import {
  buildPriceProductRequest,
  getServerPricing,
  mapBasketLineDataToProduct,
  shouldFetchPrice,
} from './dynamicPricing'
import { hasCustomisations, type BasketLineData } from './pricingLine'
import { getDefaultProductPrice, getMenuProductPrice, getProductPrice, NO_PRICING } from './productPricing'
import { getExtraSurcharge, getSwapType } from './voucherSurcharge'

/**
 * Rows without a size code are judged against L, whose recipe is CLASSIC, TOMATO and one HAM. S
 * offers only BBQ, so the sauce rows depend on the default size being found.
 */
const recipe = { crusts: ['CLASSIC', 'THIN'], sauces: ['TOMATO', 'BBQ'], recipeToppings: { HAM: 1 } }
const item = {
  ...aProduct([aSize('S', { ...recipe, sauces: ['BBQ'], price: 8 }), aSize('L', { ...recipe, price: 12 })]),
  defaultSize: { code: 'L' },
  defaultOptions: [
    { code: 'A', quantity: 1 },
    { code: 'B', quantity: 1 },
  ],
}
/**
 * Only the type differs from the pizza, so a different result comes from the rule for halves
 * alone.
 */
const halves = { ...item, type: 'Portion' }
const half = { productCode: 'HAWAIIAN' }
const ham = (quantity: number) => ({ componentCode: 'HAM', quantity })

// Options are compared as sorted unit codes: B, A equals the default A, B, while A, A does not. A
// ham quantity of 0 differs from the recipe's 1 and so counts as removed. For halves the crust is
// not looked at; what counts is whether every half is chosen.
test.each<[string, BasketLineData, boolean]>([
  [
    'the recipe itself',
    { item, base: 'CLASSIC', sauce: 'TOMATO', toppings: [ham(1)], options: ['B', 'A'] },
    false,
  ],
  ['another crust', { item, base: 'THIN' }, true],
  ['another sauce', { item, sauce: 'BBQ' }, true],
  ['a removed topping', { item, toppings: [ham(0)] }, true],
  ['an added topping', { item, toppings: [ham(1), { componentCode: 'EGG', quantity: 1 }] }, true],
  ['one option twice', { item, options: ['A', 'A'] }, true],
  ['one half', { item: halves, base: 'THIN', portions: [half, null] }, false],
  ['both halves', { item: halves, portions: [half, half] }, true],
])('%s is a customisation: %#', (_name, line, expected) => expect(hasCustomisations(line)).toBe(expected))

test('a product has its menu price until it is customised, and then as a fallback', () => {
  expect(getMenuProductPrice({ item, sizeCode: 'S' }, 'en-AU').formattedPrice).toBe('$8.00')
  const customised = { item, sizeCode: 'S', base: 'THIN' }
  // The other crust takes the menu price away, while getDefaultProductPrice does not look at
  // customisations and still gives the price of S.
  expect(getMenuProductPrice(customised, 'en-AU')).toEqual(NO_PRICING)
  expect(getDefaultProductPrice(customised, 'en-AU').formattedPrice).toBe('$8.00')
})

test('the price of an only size without a code', () => {
  // An empty size code is falsy, so getSizeFromMenu takes the first size instead of searching by
  // code.
  const side = { type: 'Product', code: 'SIDE', sizes: [{ code: '', price: 5 }] }
  expect(getMenuProductPrice({ item: side, sizeCode: '' }, 'en-AU').formattedPrice).toBe('$5.00')
})

// A promo price of 0 gives null and not '$0.00'. The same sale price of 9 is shown for a product
// but left out for halves.
test.each([
  ['Product', { formattedPrice: '$12.50', formattedSalePrice: '$9.00', formattedPromoPrice: null }],
  ['Portion', { formattedPrice: '$12.50', formattedSalePrice: null, formattedPromoPrice: null }],
  ['Voucher', NO_PRICING],
])('the prices of a %s', (type, pricing) => {
  expect(getProductPrice(type, { price: 12.5, salePrice: 9, promoPrice: 0 }, 'en-AU')).toEqual(pricing)
})

describe('asking the backend', () => {
  // THIN is not the recipe's crust and A twice is not the default pair, so this line has no menu
  // price to rely on.
  const line = { item, base: 'THIN', options: ['A', 'A'] }

  test('never happens for a delivery in Australia or New Zealand', () => {
    // The delivery flag wins even where sale prices apply to pickup. The second call shows that a
    // sale price is not needed for asking.
    expect(shouldFetchPrice(line, NO_PRICING, { isAnzDelivery: true, salePriceForPickup: true })).toBe(false)
    expect(shouldFetchPrice(line, NO_PRICING, { isAnzDelivery: false, salePriceForPickup: false })).toBe(true)
  })

  test("sends the store's clock time and one entry for each unit of an option", () => {
    // The offset is replaced, not converted: 18:30 at +10:00 is sent as 18:30 at +00:00, where a
    // conversion would give 08:30. The milliseconds are dropped.
    const header = { storeNo: 7, serviceMethod: 'Pickup', time: '2024-05-03T18:30:00.000+10:00' } as const
    // A chosen twice must give two entries of quantity 1, not one entry of quantity 2.
    const unit = { componentCode: 'A', quantity: 1 }
    expect(buildPriceProductRequest(line, header, true)).toEqual({
      storeNo: 7,
      withSalePrice: true,
      delivered: false,
      orderTime: '2024-05-03T18:30:00+00:00',
      product: {
        quantity: 1,
        productCode: 'PIZZA',
        productSizeCode: 'L',
        crusts: [{ componentCode: 'THIN', quantity: 1 }],
        portions: [{ productCode: 'PIZZA', sauces: [], toppings: [], options: [unit, unit] }],
      },
    })
    // A delivery turns the sale price off although the last argument asks for it.
    expect(
      buildPriceProductRequest(line, { ...header, serviceMethod: 'Delivery' }, true)?.withSalePrice,
    ).toBe(false)
    // Store number 0 counts as no store, and then there is no request at all.
    expect(buildPriceProductRequest(line, { ...header, storeNo: 0 }, true)).toBeUndefined()
  })

  test('sends halves only once both are chosen', () => {
    expect(mapBasketLineDataToProduct({ item: halves, portions: [half, null] }).portions).toBeUndefined()
    expect(mapBasketLineDataToProduct({ item: halves, portions: [half, half] }).portions).toHaveLength(2)
  })

  test('reads the total in hundredths', () => {
    // The two amounts have different units: a total of 1290 means $12.90, while a sale price of
    // 9.9 is already in dollars. The empty display total does not replace the computed text.
    const pricing = getServerPricing(
      { total: 1290, salePrice: 9.9, displayTotal: '', displayPromoTotal: null },
      'en-AU',
    )
    expect(pricing).toEqual({
      formattedPrice: '$12.90',
      formattedSalePrice: '$9.90',
      formattedPromoPrice: null,
    })
  })
})

// A sale price comes before a promo price, but only where sale prices are on. In the first row it
// strikes the old price through even with that setting off; a promo price needs the setting. Zero
// in any of these currency styles is passed over, which leaves $10.00 with nothing struck, while
// '€ 0,50' is a real price.
test.each([
  [{ salePrice: '$7.00', promoPrice: '$8.00' }, true, false, '$7.00', true],
  [{ salePrice: '$7.00', promoPrice: '$8.00' }, false, false, '$8.00', false],
  [{ promoPrice: '$8.00' }, false, true, '$8.00', true],
  [{ salePrice: '$0.00', promoPrice: '€ 0,00' }, true, true, '$10.00', false],
  [{ salePrice: null, promoPrice: '¥0' }, true, true, '$10.00', false],
  [{ promoPrice: '€ 0,50' }, false, false, '€ 0,50', false],
])(
  '%j with sale prices %s and strike-through %s shows %s',
  (prices, showSalePrice, showStrikeThroughPricing, shown, struck) => {
    expect(
      getDisplayedPrice({ price: '$10.00', ...prices }, { showSalePrice, showStrikeThroughPricing }),
    ).toEqual({
      alternatePrice: shown,
      displayStrikeThroughPrice: struck,
    })
  },
)

describe("a voucher slot's surcharge", () => {
  const basePrice = () => 12
  // The product charges a surcharge but names no amount, so the difference from the base price of
  // 12 applies unless the size says otherwise.
  const brief = (size: { price: number; hasSurcharge?: boolean; surcharge?: number }): ProductBrief => ({
    code: 'PIZZA',
    type: 'Product',
    name: '',
    imageUrl: '',
    smallImageUrl: '',
    hasSurcharge: true,
    surcharge: null,
    sizes: [{ code: 'L', name: '', bases: [], ...size }],
  })

  // A price of 15 costs 15 - 12 = 3 extra, and 10 would give -2, which is held at 0. The size's
  // own terms come first: false means nothing extra, and a stated 0 or 5 replaces the difference.
  test.each([
    [{ price: 15 }, 3],
    [{ price: 10 }, 0],
    [{ price: 15, hasSurcharge: false }, 0],
    [{ price: 15, hasSurcharge: true, surcharge: 0 }, 0],
    [{ price: 15, hasSurcharge: true, surcharge: 5 }, 5],
  ])('for the size %j is %d', (size, surcharge) =>
    expect(getExtraSurcharge(basePrice, brief(size), 'L')).toBe(surcharge),
  )

  // The replaced product costs 15 - 12 = 3 extra. A new surcharge of 4 is 1 more, and a missing
  // one counts as 0, which is 3 less.
  test.each([
    [4, 'upgrade'],
    [3, 'same'],
    [undefined, 'downgrade'],
  ])('of %s in place of 3 makes the swap: %s', (surcharge, type) => {
    expect(getSwapType(surcharge, { productCode: 'PIZZA' }, () => brief({ price: 15 }), basePrice)).toBe(type)
  })
})
