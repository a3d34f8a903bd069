/*
 * Checks the request that buildValidateBasketRequest makes from an order, a basket, a payment and
 * an address. Most tests compare the built object, or what is left of it as JSON, with the
 * expected one. The last test sends requests to a sandbox backend and feeds its answer back in, to
 * show that a priced basket can be validated again.
 */
import { firstValueFrom } from 'rxjs'
import { validateBasketMutation } from '#/graphql/generated/documents'
import { graphQLMutation } from '#/services/backend/graphQLRequests'
import { connectBackend } from '#test/connectBackend'
import { installSandbox } from '#test/installSandbox'
import { aChange, aLine, aVoucher } from '#test/orderingRecords'
import type { BasketHeaderData } from '../order/orderHeader'
import { addItemToBasket } from './basketLines'
import type { BasketEntry } from './basketRecords'
import { buildValidateBasketRequest, mapBasketToValidateBasket } from './validateBasketRequest'

/**
 * The header has a time although its schedule is NOW, so the tests can tell a time that is held
 * back from one that is missing.
 */
const TIME = '2026-05-03T18:30:00+10:00'
const header: BasketHeaderData = { storeNo: 7, serviceMethod: 'Delivery', scheduleType: 'NOW', time: TIME }
const address = {
  displayAddress: '12 Wattle St',
  deliveryInstructions: 'Side gate',
  customerAddress: { streetNo: '12', streetName: 'Wattle St', unitNo: null, nickname: 'Home' },
}

/**
 * A round trip through JSON drops undefined fields and keeps null ones, which is the difference
 * that the backend gets to see.
 */
const asSent = (value: unknown): unknown => JSON.parse(JSON.stringify(value))
/**
 * Builds a request around an empty basket and returns its header alone, or undefined when there is
 * no request. The given changes override the shared header, even with undefined.
 */
const headerOf = (changes: BasketHeaderData, newModel = false) =>
  buildValidateBasketRequest('id', { ...header, ...changes }, { lines: [] }, null, null, address, newModel)
    ?.input.header

// One basket covers the main rules at once: media and prices are dropped, the voucher's COLA is
// listed as a line of its own, and slot 1 refers to it by its number 9. The empty second slot is
// still sent.
test('sends the whole basket, without texts or prices', () => {
  const swap = { add: 'THIN', remove: 'CLASSIC', media: { add: 'Thin', remove: 'Classic' } }
  const lines = [
    aLine('PIZZA', { sizeCode: 'L', base: swap, toppings: [aChange('Add', 'HAM', -1)], totalPrice: 9 }),
    aVoucher(2, [[aLine('COLA', { itemNo: 9 })], []]),
  ]
  // Two typed codes and one loyalty redemption wait beside the voucher already in the basket, so
  // four coupons are expected, the waiting ones first.
  const basket = { lines, pendingCoupons: ['ONE', 'TWO'], pendingLoyaltyCoupons: 1 }
  // The provider and the Cash payment below are both given, and the expected payment shows that
  // the provider wins.
  const details = { provider: { paymentMethod: 'Card', provider: 'BANK' } }

  expect(
    asSent(
      buildValidateBasketRequest(
        'id',
        { ...header, withSalePrice: true },
        basket,
        details,
        { paymentMethod: 'Cash' },
        address,
      ),
    ),
  ).toEqual({
    withSalePrice: true,
    input: {
      id: 'id',
      header: {
        serviceMethod: 'Delivery',
        time: null,
        storeNo: 7,
        deliveryAddress: {
          displayAddress: '12 Wattle St',
          deliveryInstructions: 'Side gate',
          address: { streetNo: '12', street: 'Wattle St' },
        },
      },
      body: {
        lines: [
          {
            lineNo: 0,
            sizeCode: 'L',
            productCode: 'PIZZA',
            quantity: 1,
            toppings: [{ action: 'Add', code: 'HAM', quantity: -1 }],
            base: { add: 'THIN', remove: 'CLASSIC' },
          },
          { lineNo: 9, sizeCode: null, productCode: 'COLA', quantity: 1 },
        ],
        coupons: [
          { code: 'ONE' },
          { code: 'TWO' },
          { code: '', isLoyaltyRedemption: true },
          {
            code: 'DEAL',
            couponNo: 2,
            isLoyaltyRedemption: false,
            items: [
              { voucherItemNo: 1, products: [9] },
              { voucherItemNo: 2, products: [] },
            ],
          },
        ],
      },
      payment: [{ paymentMethod: 'Card', providerCode: 'BANK' }],
    },
  })
})

// Toppings stay null on the line, while its crust, sauce and options vanish from the JSON. In a
// half, null stays null for the sauce and options too.
test("keeps the backend's null lists, but leaves out a null crust, sauce and options", () => {
  const nothing = { sauce: null, toppings: null, options: null }
  const line = aLine('P', {
    ...nothing,
    base: null,
    portions: [{ productCode: 'H', media: { name: '' }, ...nothing }],
  })
  expect(asSent(mapBasketToValidateBasket([line]))).toEqual([
    {
      lineNo: 0,
      sizeCode: null,
      productCode: 'P',
      quantity: 1,
      toppings: null,
      portions: [{ productCode: 'H', ...nothing }],
    },
  ])
})

// Store number 0 counts as no store. The undefined service method replaces the Delivery of the
// shared header.
test.each([{ storeNo: 0 }, { serviceMethod: undefined }])('there is no request with %j', (changes) => {
  expect(headerOf(changes)).toBeUndefined()
})

// Block C, floor 3 and unit 12 are joined with slashes into C/3/12.
test('sends the block of a Malaysian flat in its unit, for which alone there is a field', () => {
  const flat = { customerAddress: { blockNo: 'C', floorNo: '3', unitNo: '12' } }
  const sent = buildValidateBasketRequest('id', header, { lines: [] }, null, null, flat)
  expect(asSent(sent?.input.header.deliveryAddress)).toEqual({ address: { unitNo: 'C/3/12' } })
})

// The position 0, 0 stands for an unknown place here, so it must not reach the old address field
// as if it were real.
test('sends no position for an address that an older version gave the position 0, 0', () => {
  const stored = { displayAddress: '12 Wattle St', geo: { latitude: 0, longitude: 0 } }
  const sent = buildValidateBasketRequest('id', header, { lines: [] }, null, null, stored)
  expect(asSent(sent?.input.header.deliveryAddress)).toEqual({ displayAddress: '12 Wattle St' })
})

// The counterpart of the NOW order above, whose time is sent as null.
test('sends the time of a timed order', () => expect(headerOf({ scheduleType: 'SELECT' })?.time).toBe(TIME))

// With the new model a pickup sends no address at all, while the old model sends its address for a
// pickup too.
test.each([
  ['Delivery', true, ['globalAddress']],
  ['Pickup', true, []],
  ['Pickup', false, ['deliveryAddress']],
] as const)('%s with the new address model %s sends %j', (serviceMethod, newModel, fields) => {
  const sent = headerOf({ serviceMethod }, newModel)
  expect((['globalAddress', 'deliveryAddress'] as const).filter((field) => sent?.[field])).toEqual(fields)
})

// The stored address has no position, identifier or date of last use, so these are sent as zeros
// and empty texts instead of being left out. The null unit number gets no attribute, and the
// nickname is not sent.
test('fills the gaps of a global address', () => {
  expect(headerOf({}, true)?.globalAddress).toEqual({
    id: '',
    deliveryInstructions: 'Side gate',
    geoLocation: { latitude: 0, longitude: 0 },
    countryCode: 'AU',
    locale: 'en',
    attributes: [
      { name: 'streetNumber', value: '12' },
      { name: 'streetName', value: 'Wattle St' },
    ],
    lastUsed: '',
    provider: { externalIdentifier: '', name: 'storeSearch' },
  })
})

// Both address models run the same two rounds, since the model changes the header and must not
// affect the lines or coupons.
test.each([false, true])(
  'the backend takes its own basket back, with a line added (new model %s)',
  async (newModel) => {
    installSandbox()
    connectBackend()
    // The sandbox and the connection are set up before this runs. The non-null assertions make the
    // test fail at once when there is no request or no basket in the answer.
    const validate = async (lines: BasketEntry[], pendingCoupons: string[] = []) => {
      const order = { ...header, storeNo: 1001 }
      const variables = buildValidateBasketRequest(
        'id',
        order,
        { lines, pendingCoupons },
        null,
        null,
        address,
        newModel,
      )!
      return (await firstValueFrom(graphQLMutation(validateBasketMutation, { variables }))).validateBasket!
        .basket!.lines
    }
    const pizza = aLine('PIZZA.MARGHERITA', { sizeCode: 'LARGE', toppings: [aChange('Add', 'HAM')] })

    // The waiting code MEAL comes back as a voucher entry among the lines. The second round
    // therefore sends no waiting code, as the voucher travels with the basket.
    const priced = await validate([pizza], ['MEAL'])
    const voucher = priced.find((entry) => entry.type === 'BasketCoupon')
    // The new pizza is meant for slot 1 of that voucher, not for a line of its own.
    const filled = await validate(
      addItemToBasket(priced, aLine('PIZZA.PEPPERONI', { sizeCode: 'MEDIUM' }), voucher?.couponNo, 1),
    )

    // The first pizza must keep its topping through both rounds, and the added one must come back
    // inside the slot. A break in the numbers that link slots to lines would show here.
    expect(filled.find((entry) => entry.type === 'BasketLine')).toMatchObject({ toppings: [{ code: 'HAM' }] })
    expect(filled.find((entry) => entry.type === 'BasketCoupon')?.items[0]?.lines).toMatchObject([
      { productCode: 'PIZZA.PEPPERONI' },
    ])
  },
)
