import { CombinedGraphQLErrors } from '@apollo/client'
import type { Basket, BasketCoupon, BasketLine } from '#/ordering/basket/basketRecords'
import { getProductItemSignature } from '#/ordering/basket/lineIdentity'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { stateAfter } from '#test/stateAfter'
import { EMPTY_BASKET } from './emptyBasket'
import { rootActions as actions } from './rootActions'
import { rootReducer } from './rootReducer'
import { canProcessPendingBasketVouchers, getBasketBrief } from './selectors/basketSelectors'
import { flattenBasketToInitialise } from './selectors/flattenBasketToInitialise'
import { selectCurrentStore, selectSelectedCurrentStore } from './selectors/storeSelectors'

const NOW = Date.parse('2026-03-10T02:00:00Z')
const HOUR = 3_600_000

beforeEach(() => jest.useFakeTimers({ now: NOW }))
afterEach(() => jest.useRealTimers())

const line = (itemNo: number, quantity = 1): BasketLine => ({
  type: 'BasketLine',
  itemNo,
  productCode: `P${itemNo}`,
  quantity,
  totalPrice: 10,
  media: { name: 'Pizza' },
})

const voucher: BasketCoupon = {
  type: 'BasketCoupon',
  couponNo: 3,
  code: 'DUO',
  status: 'Complete',
  discount: 4,
  displayFormat: null,
  isLoyaltyRedemption: false,
  media: { name: 'Two pizzas', description: null },
  items: [1, 2].map((itemNo) => ({
    itemNo,
    hasPrompt: false,
    hasSwaps: true,
    media: { prompt: null },
    lines: [line(itemNo + 3)],
  })),
}

const priced = (basket: Partial<Basket>, carried = { coupons: [] as string[], rewards: 0 }) =>
  actions.validateBasket.success({
    validateBasket: { basket: { ...EMPTY_BASKET, id: 'b1', total: 30, ...basket }, validationErrors: [] },
    carried,
  })

const store = (storeNo: number, name = `Store ${storeNo}`): StoreRecord => ({
  storeNo,
  timeZone: 'Australia/Brisbane',
  geo: { latitude: 0, longitude: 0 },
  media: { name, displayAddress: '' },
})

const pickup = actions.selectServiceMethod({ serviceMethod: 'Pickup' })
const voucherRequest = { voucherCode: 'DUO', source: 'Link', onVoucherSuccess: jest.fn() } as const

describe('the current order', () => {
  test('keeps its id for the first service method and renews it for every later one', () => {
    const fresh = stateAfter()
    const first = rootReducer(fresh, pickup)
    const second = rootReducer(first, pickup)

    expect(first.currentOrderDetailsReducer.orderId).toBe(fresh.currentOrderDetailsReducer.orderId)
    expect(second.currentOrderDetailsReducer.orderId).not.toBe(first.currentOrderDetailsReducer.orderId)
  })

  test('stays an order for now when checkout stamps its time', () => {
    const state = stateAfter(
      actions.selectOrderTime({ orderTime: null, surchargeNotes: [] }),
      actions.setOrderTime({ orderTime: '2026-03-10T02:00:00Z' }),
    )
    expect(state.currentOrderDetailsReducer.basketHeaderData).toMatchObject({
      scheduleType: 'NOW',
      time: '2026-03-10T02:00:00Z',
    })
  })

  test('is completed only once', () => {
    const completed = stateAfter(actions.finalizeKivSession())
    jest.advanceTimersByTime(HOUR)
    expect(rootReducer(completed, actions.finalizeKivSession())).toBe(completed)
  })
})

describe('the basket', () => {
  test('is unpriced after a change, and costs nothing once its last line is gone', () => {
    const removeFirst = actions.removeLineFromBasket({
      itemSignatureToRemove: getProductItemSignature(line(1)),
    })

    expect(
      getBasketBrief(stateAfter(priced({ lines: [line(1), line(2)] }), removeFirst)).total,
    ).toBeUndefined()
    expect(getBasketBrief(stateAfter(priced({ lines: [line(1)] }), removeFirst)).total).toBe(0)
  })

  test('counts vouchers in a line index, and their lines in the item count', () => {
    const state = stateAfter(
      priced({ lines: [voucher, line(1)] }),
      actions.updateBasketLineQuantity({ lineIndex: 1, quantity: 2 }),
    )
    expect(getBasketBrief(state).itemsCount).toBe(4)
  })

  test('keeps its total while a voucher is saved to the account', () => {
    const waiting = stateAfter(priced({ lines: [line(1)] }), actions.addPendingVoucherForAccount('DUO'))
    const saved = rootReducer(waiting, actions.removePendingVoucherForAccount())

    expect(waiting.basketReducer).toMatchObject({ pendingVoucherCode: 'DUO', basket: { total: 30 } })
    expect(saved.basketReducer).toMatchObject({ pendingVoucherCode: '', basket: { total: 30 } })
  })

  test("holds a link's voucher, once, until there is a store", () => {
    const link = actions.createPendingVoucherForBasket(voucherRequest)
    const withStore = stateAfter(link, link, actions.selectStore(store(1)))

    expect(withStore.basketReducer.pendingCoupons).toEqual(['DUO'])
    expect(canProcessPendingBasketVouchers(stateAfter(link))).toBe(false)
    expect(canProcessPendingBasketVouchers(withStore)).toBe(true)
    expect(
      canProcessPendingBasketVouchers(rootReducer(withStore, actions.applyPendingVouchersToBasket())),
    ).toBe(false)
  })

  test('survives being cleared only as the last basket', () => {
    const { basketReducer } = stateAfter(
      priced({ lines: [line(1)] }),
      actions.saveBasket(),
      actions.clearBasket(),
    )

    expect(basketReducer.basket).toEqual(EMPTY_BASKET)
    expect(basketReducer.loadedAt).toBeUndefined()
    expect(basketReducer.lastBasket?.lines).toEqual([line(1)])
  })

  test('lists each voucher slot once and remembers which are cached', () => {
    const answer = priced({ lines: [voucher] })
    const state = stateAfter(
      answer,
      actions.swapSetProductsCached([{ voucherCode: 'DUO', itemNo: 2 }]),
      answer,
    )

    expect(state.voucherReducer.swapSets).toEqual([
      { voucherCode: 'DUO', itemNo: 1 },
      { voucherCode: 'DUO', itemNo: 2, cached: true },
    ])
  })

  test('flattens to lines that name their voucher slot', () => {
    const flat = flattenBasketToInitialise({ ...EMPTY_BASKET, lines: [line(1), voucher] })

    expect(
      flat?.lines.map(({ lineNo, voucherNo, voucherItemNo }) => [lineNo, voucherNo, voucherItemNo]),
    ).toEqual([
      [1, undefined, undefined],
      [4, 3, 1],
      [5, 3, 2],
    ])
    expect(flattenBasketToInitialise(EMPTY_BASKET)).toBeUndefined()
  })
})

describe('what a customer has asked for', () => {
  const ask = (voucherCode: string) =>
    actions.createPendingVoucherForBasket({ ...voucherRequest, voucherCode })
  const reward = actions.addLoyaltyCoupon({})
  const login = (customerId: string) => actions.login(undefined, customerId)
  const signOut = actions.logout.success({})
  const expired = actions.clearToken()
  const asked = [ask('DUO'), reward, actions.addPendingVoucherForAccount('MEAL')]
  const failed = actions.validateBasket.failure('Down')
  const refused = actions.validateBasket.failure(
    new CombinedGraphQLErrors({ errors: [{ message: 'Pricing failed' }] }),
  )

  test.each([
    ['waits through an order that ends', [...asked, actions.clearBasket()], ['DUO'], 1, 'MEAL'],
    [
      'leaves the basket alone after a failed pricing',
      [...asked, failed, actions.clearBasket()],
      [],
      0,
      'MEAL',
    ],
    [
      'is tried again after a failed pricing',
      [...asked, failed, ask('duo'), actions.clearBasket()],
      ['duo'],
      1,
      'MEAL',
    ],
    ['is kept while a code may be what fails', [...asked, refused, refused], ['DUO'], 1, 'MEAL'],
    [
      'has a second try whatever the last customer asked for',
      [reward, refused, signOut, login('leo'), reward, refused],
      [],
      1,
      '',
    ],
    ['is not for the next order once given up', [...asked, actions.forgetVouchersForBasket()], [], 0, 'MEAL'],
    ['is never doubled', [...asked, ...asked], ['DUO'], 1, 'MEAL'],
    [
      'leaves with the answer that carried it',
      [...asked, ask('NEW'), priced({}, { coupons: ['duo'], rewards: 1 })],
      ['NEW'],
      0,
      'MEAL',
    ],
    ['is theirs when they sign in', [...asked, login('mia')], ['DUO'], 1, 'MEAL'],
    [
      'waits for them after an expired session',
      [login('mia'), ...asked, expired, login('mia')],
      ['DUO'],
      1,
      'MEAL',
    ],
    [
      'waits only for their account after a sign-out',
      [login('mia'), ...asked, signOut, login('mia')],
      [],
      0,
      'MEAL',
    ],
    ['is nobody else’s after an expired session', [login('mia'), ...asked, expired, login('leo')], [], 0, ''],
    [
      'is nobody else’s after a sign-out',
      [...asked, login('mia'), signOut, ask('NEW'), login('leo')],
      ['NEW'],
      0,
      '',
    ],
  ])('%s', (_, steps, pendingCoupons, pendingLoyaltyCoupons, pendingVoucherCode) => {
    expect(stateAfter(...steps).basketReducer).toMatchObject({
      pendingCoupons,
      pendingLoyaltyCoupons,
      pendingVoucherCode,
    })
  })

  test.each([signOut, expired])(
    'a reward leaves the basket with the session, and its pizza stays (%#)',
    (end) => {
      const free = { ...voucher, code: '', isLoyaltyRedemption: true }
      const { basket } = stateAfter(priced({ lines: [free, voucher] }), end).basketReducer

      expect(basket).toMatchObject({ total: null, lines: [line(4), line(5), voucher] })
    },
  )
})

describe('remembered addresses and stores', () => {
  const use = (displayAddress: string, storeNo?: number) =>
    actions.addCustomerAddress({ displayAddress, storeNo, saved: false, hidden: false })

  test('an address used again moves to the top and keeps its store', () => {
    const { addresses } = stateAfter(
      use('1 High St', 7),
      use('2 Low Rd', 8),
      use('1 HIGH ST'),
    ).customerReducer

    expect(addresses).toMatchObject([
      { displayAddress: '1 HIGH ST', storeNo: 7 },
      { displayAddress: '2 Low Rd', storeNo: 8 },
    ])
  })

  test("five recent addresses are kept, after the account's", () => {
    const state = stateAfter(
      actions.addCustomerStoredAddresses([{ displayAddress: 'Home', saved: true }]),
      ...['a', 'b', 'c', 'd', 'e', 'f'].map((name) => use(name)),
    )
    expect(state.customerReducer.addresses.map((address) => address.displayAddress).join(' ')).toBe(
      'Home f e d c b',
    )
  })

  test("the account's entries hide their local twins until the customer signs out", () => {
    const signedIn = stateAfter(
      use('Home'),
      actions.setStore(store(1)),
      actions.addCustomerStoredAddresses([{ displayAddress: 'Home', saved: true }]),
      actions.addSavedStores([{ ...store(1), saved: true }]),
    )
    const signedOut = rootReducer(signedIn, actions.logout.success({}))

    for (const entries of [signedIn.customerReducer.addresses, signedIn.storeReducer.savedStores]) {
      expect(entries).toMatchObject([{ saved: true }, { saved: false, hidden: true }])
    }
    for (const entries of [signedOut.customerReducer.addresses, signedOut.storeReducer.savedStores]) {
      expect(entries).toMatchObject([{ saved: false, hidden: false }])
    }
  })

  test("the account's changed entries take the place of its last ones, and of their copies", () => {
    const saved = (...names: string[]) =>
      actions.addCustomerStoredAddresses(names.map((displayAddress) => ({ displayAddress, saved: true })))
    const stores = (...numbers: number[]) =>
      actions.addSavedStores(numbers.map((storeNo) => ({ ...store(storeNo), saved: true })))
    const state = stateAfter(
      actions.migrateLogin('customer-mia'),
      use('Own'),
      use('Gone'),
      saved('Home', 'Gone', 'Work'),
      stores(1, 2),
      actions.addCustomerAddress({ displayAddress: 'Home, flat 2', fromAccount: 'customer-mia|' }),
      saved('New', 'Home', 'Own'),
      stores(3, 2),
    )
    expect(state.customerReducer.addresses).toMatchObject([
      { displayAddress: 'Own', saved: true },
      { displayAddress: 'New', saved: true },
      { displayAddress: 'Home', saved: true },
      { displayAddress: 'Gone', saved: false, hidden: false },
      { displayAddress: 'Own', saved: false, hidden: true },
    ])
    expect(state.storeReducer.savedStores).toMatchObject([{ storeNo: 3 }, { storeNo: 2 }])
  })

  test('of six addresses in the account, the one ordered to last is listed', () => {
    const inAccount = (...names: string[]) =>
      actions.addCustomerStoredAddresses(names.map((displayAddress) => ({ displayAddress, saved: true })))
    const { addresses } = stateAfter(
      actions.migrateLogin('customer-mia'),
      inAccount('a', 'b', 'c', 'd', 'e'),
      use('e'),
      inAccount('new', 'a', 'b', 'c', 'd', 'e'),
    ).customerReducer
    expect(addresses.map(({ displayAddress }) => displayAddress).join(' ')).toBe('e new a b c')
  })

  test("an order to one of the account's flats changes nothing of it but its place", () => {
    const flat = (unitNo: string) => ({
      displayAddress: '12 High St',
      customerAddress: { unitNo },
      deliveryInstructions: `Ring ${unitNo}`,
    })
    const inAccount = ['1', '2'].map((unitNo) => ({ ...flat(unitNo), saved: true }))
    const state = stateAfter(
      actions.migrateLogin('customer-mia'),
      actions.addCustomerAddress({ ...flat('2'), saved: false }),
      actions.addCustomerStoredAddresses(inAccount),
      actions.addCustomerAddress({
        ...flat('2'),
        deliveryInstructions: 'Side gate',
        fromAccount: 'customer-mia|',
      }),
    )
    expect(state.customerReducer.addresses).toMatchObject([
      inAccount[1],
      inAccount[0],
      { saved: false, hidden: true },
    ])
  })

  test.each([
    ['follows it', 'customer-mia|', ['Low Rd', 'High St'], 'High St gate'],
    ['goes with it', 'customer-mia|', ['Low Rd'], 'gone'],
    ["of the device's own stays as it is", undefined, ['Low Rd'], 'Side gate'],
  ])("a last order's address from the account %s", (_case, fromAccount, streets, note) => {
    const deliveryAddress = {
      countryCode: 'AU',
      displayAddress: { title: '12 High St' },
      attributes: [{ name: 'streetName', value: 'High St' }],
      additionalProperties: { deliveryInstructions: 'Side gate' },
      fromAccount,
    }
    const addresses = streets.map((streetName) => ({
      displayAddress: `12 ${streetName.toUpperCase()}`,
      customerAddress: { streetName },
      deliveryInstructions: `${streetName} gate`,
      saved: true,
    }))
    const { lastOrderDetailsReducer: last } = stateAfter(
      actions.saveNewLastOrder({ deliveryAddress }),
      actions.addCustomerStoredAddresses(addresses),
    )
    const left = last.deliveryAddress
    expect(left ? left.additionalProperties?.deliveryInstructions : 'gone').toBe(note)
  })

  test('the store picked last stands in while the order has none', () => {
    const state = stateAfter(
      actions.addSavedStores([{ ...store(9), saved: true }]),
      actions.setStore(store(1)),
      actions.setStore(store(2)),
      actions.setStore(store(1, 'Renamed')),
      actions.selectStore(store(3), false),
      actions.clearStore(),
    )

    expect(state.storeReducer.savedStores.map(({ storeNo }) => storeNo)).toEqual([1, 2, 9])
    expect(selectCurrentStore(state)?.media?.name).toBe('Store 1')
    expect(selectSelectedCurrentStore(state)).toBeUndefined()
  })

  test.each([
    ['only if it was picked last', 2, 9],
    ['not if it was only listed', undefined, 1],
  ])("a store of the account's stands in %s", (_case, lastUsed, storeNo) => {
    const state = stateAfter(
      actions.setSavedStores([
        { ...store(1), lastUsed: 1 },
        { ...store(9), lastUsed },
      ]),
      actions.addSavedStores([{ ...store(9), saved: true }]),
    )
    expect(selectCurrentStore(state)?.storeNo).toBe(storeNo)
  })
})

test('placing an order drops tracked orders that are a day old', () => {
  const placed = (orderId: string, hoursAgo?: number) =>
    actions.saveNewHistoryOrder({
      orderId,
      pickUpOrDeliveryTime:
        hoursAgo === undefined ? undefined : new Date(NOW - hoursAgo * HOUR).toISOString(),
    })
  const { trackerReducer } = stateAfter(
    placed('old', 24),
    placed('recent', 23),
    placed('untimed'),
    placed('new', 0),
  )

  expect(trackerReducer.historyOrders.map(({ orderId }) => orderId)).toEqual(['recent', 'untimed', 'new'])
})

test.each([
  ['false', ''],
  ['1773108000000', '1773108000000'],
])('the crust upsell answer "%s" is "%s" in the next order', (answer, kept) => {
  const state = stateAfter(actions.updateDoNotShowCrustUpsell(answer), actions.clearBasket())
  expect(state.customerReducer.doNotShowCrustUpsellTime).toBe(kept)
})

test('a validation replaces only the lines that it changes, so that the others are not drawn again', () => {
  const before = stateAfter(priced({ lines: [line(1), line(2)] }))
  const { lines } = rootReducer(before, priced({ lines: [line(1), line(2, 3)] })).basketReducer.basket

  expect(lines).toEqual([line(1), line(2, 3)])
  expect(lines[0]).toBe(before.basketReducer.basket.lines[0])
})
