/*
 * Checks what survives a restart of the app. A test writes an entry to storage, or has a first
 * store save one, then launches a store on it and looks at the restored state. The clock stands at
 * a fixed instant and is moved by hand, so that ages can be tested to the second.
 */
import * as fc from 'fast-check'
import mapValues from 'lodash/mapValues'
import { Settings } from 'luxon'
import { storage } from '#/platform/storage'
import { EMPTY_BASKET } from '#/state/emptyBasket'
import { rootActions } from '#/state/rootActions'
import { createAppStore } from './createAppStore'

const KEY = 'persist:vantarosApplication'
const NOW = Date.parse('2026-03-10T02:00:00Z')
const HOUR = 3_600_000

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
})

// A launch may set Luxon's default zone, which is global and would otherwise carry over into the
// next test.
afterEach(() => {
  jest.useRealTimers()
  Settings.defaultZone = 'system'
})

/**
 * Each call builds a new store on the same storage, which amounts to a restart. The returned state
 * is the one right after the restore; later dispatches show only in store.getState(). Save has to
 * be awaited before the next launch, since redux-persist writes from a timer and the fake timers
 * do not run it by themselves.
 */
async function launch() {
  const { store, persistor, restored } = createAppStore()
  await restored
  return { store, state: store.getState(), save: () => persistor.flush() }
}

/**
 * redux-persist keeps an object whose values are JSON texts of their own, so each slice is turned
 * into text separately. Version 1 is older than the 2 that the app saves now, and a test may
 * replace it by passing its own _persist.
 */
function givenStored(slices: Record<string, unknown>) {
  return storage.save(
    KEY,
    mapValues({ _persist: { version: 1, rehydrated: true }, ...slices }, (slice) => JSON.stringify(slice)),
  )
}

test('saves each lasting slice as JSON text, and neither session, menu nor link', async () => {
  const first = await launch()
  first.store.dispatch(rootActions.updateNotSeenVouchersBadge(2))
  first.store.dispatch(rootActions.setProductCode('P1'))
  await first.save()

  const stored = await storage.load(KEY)
  expect(stored).toHaveProperty('_persist', expect.stringContaining('"version":2'))
  expect(stored).toHaveProperty('customerReducer', expect.stringContaining('"notSeenVouchers":2'))
  for (const slice of ['sessionReducer', 'menuReducer', 'deepLinkReducer'])
    expect(stored).not.toHaveProperty(slice)

  // A second launch gets the customer back from storage, while the session, which was not saved,
  // begins with a new ID.
  const { state } = await launch()
  expect(state.customerReducer).toEqual(first.store.getState().customerReducer)
  expect(state.sessionReducer.sessionID).not.toBe(first.state.sessionReducer.sessionID)
})

// The limit is inclusive: a basket of exactly 24 hours is kept, and one of 24 hours and a second
// is emptied. Without a time of validation it has no age and is kept.
test.each([
  ['exactly a day ago', new Date(NOW - 24 * HOUR).toISOString(), 'b1'],
  ['a second earlier', new Date(NOW - 24 * HOUR - 1000).toISOString(), ''],
  ['never', undefined, 'b1'],
])(
  'a basket validated %s, by a version that did not note who asked for what waits',
  async (_, loadedAt, id) => {
    // The coupons and the voucher code wait for a basket but do not share its age, so they come
    // back in all three cases, even where the basket's ID is gone.
    const asked = { pendingCoupons: ['DUO'], pendingLoyaltyCoupons: 1, pendingVoucherCode: 'MEAL' }
    await givenStored({ basketReducer: { ...asked, basket: { ...EMPTY_BASKET, id }, loadedAt } })
    const { store, state } = await launch()
    expect(state.basketReducer).toMatchObject({ ...asked, basket: { id } })

    // The entry does not say who asked, so the customer entered first keeps what waits. The login
    // of another customer then drops it.
    store.dispatch(rootActions.migrateLogin('customer-mia'))
    expect(store.getState().basketReducer).toMatchObject(asked)
    store.dispatch(rootActions.login(undefined, 'customer-leo'))
    expect(store.getState().basketReducer).toMatchObject({ pendingCoupons: [], pendingVoucherCode: '' })
  },
)

test('a basket that expires leaves the last order, and its delivery the address', async () => {
  const selectedDeliveryAddress = { displayAddress: '5 Lantern Parade', customerAddress: {} }
  const loadedAt = new Date(NOW - 25 * HOUR).toISOString()
  // At 25 hours the basket is past its day, but only the basket itself is emptied; these two come
  // back as they were saved.
  const kept = { selectedDeliveryAddress, lastBasket: { ...EMPTY_BASKET, id: 'b0' } }
  await givenStored({ basketReducer: { basket: { ...EMPTY_BASKET, id: 'b1' }, loadedAt, ...kept } })
  const { basketReducer } = (await launch()).state
  expect(basketReducer).toMatchObject({ basket: { id: '' }, ...kept })
})

test('an order expires a day after the launch that started it, however often it is reopened', async () => {
  const first = await launch()
  first.store.dispatch(rootActions.selectServiceMethod({ serviceMethod: 'Pickup' }))
  await first.save()
  const { orderId } = first.state.currentOrderDetailsReducer

  // At 23 hours the order is still kept. Setting its time changes and saves the order again, which
  // must not start its day anew.
  jest.setSystemTime(NOW + 23 * HOUR)
  const second = await launch()
  second.store.dispatch(rootActions.setOrderTime({ orderTime: new Date().toISOString() }))
  await second.save()
  expect(second.state.currentOrderDetailsReducer.orderId).toBe(orderId)

  // This is 25 hours after the first launch but only 2 after the second, so an age counted from
  // the last opening would have kept the order.
  jest.setSystemTime(NOW + 25 * HOUR)
  const order = (await launch()).state.currentOrderDetailsReducer
  expect(order.orderId).not.toBe(orderId)
  expect(order.basketHeaderData).toBeUndefined()
})

test("brings an older version's state up to date", async () => {
  // The undefined _persist takes the place of the helper's default, so this state carries no
  // version at all.
  await givenStored({
    _persist: undefined,
    varietyReducer: { items: [] },
    basketDetailsReducer: { orderId: 'kept' },
    customerReducer: {
      launchDarklyID: 'installation',
      customerId: 'customer-mia',
      accountLists: { addresses: [] },
      addresses: [{ saved: true }],
      deliveryAddresses: [{ fromAccount: true }],
    },
    applicationReducer: { version: '0.1+1', deviceId: 'device' },
  })
  const { state } = await launch()

  // A slice that the app no longer knows is dropped, while the order in basketDetailsReducer moves
  // to currentOrderDetailsReducer with its ID.
  expect(state).not.toHaveProperty('varietyReducer')
  expect(state.currentOrderDetailsReducer.orderId).toBe('kept')
  // The address book's entries gain the mark of the customer's account, and a plain true becomes
  // that same mark, the customer ID followed by a bar. Account lists are emptied, and the missing
  // order history starts as an empty list.
  expect(state.customerReducer).toMatchObject({
    launchDarklyID: 'installation',
    accountLists: {},
    addresses: [{ saved: true, fromAccount: 'customer-mia|' }],
    deliveryAddresses: [{ fromAccount: 'customer-mia|' }],
    advanceOrderLocalHistory: [],
  })
  expect(state.applicationReducer.deviceId).toBe('device')
  // createAppStore dispatches the running build's identity after the restore, so the saved version
  // cannot outlast an update of the app.
  expect(state.applicationReducer.version).not.toBe('0.1+1')
})

// Three depths of damage: an entry cut off in the middle, a slice whose own text does not parse,
// and slices that parse but hold null or a number.
test.each(['{"basketReducer":', '{"basketReducer":"{"}', '{"basketReducer":"null","storeReducer":"7"}'])(
  'starts fresh from the unreadable entry %s',
  async (entry) => {
    // Written as raw text, because givenStored can only produce well-formed entries.
    await storage.saveString(KEY, entry)
    const { state } = await launch()

    expect(state.basketReducer.basket.lines).toEqual([])
    expect(state.storeReducer.savedStores).toEqual([])
  },
)

test("tells the time by the restored store's clock", async () => {
  await givenStored({ storeReducer: { currentStore: { storeNo: 1, timeZone: 'Asia/Tokyo' } } })
  await launch()
  expect(Settings.defaultZone.name).toBe('Asia/Tokyo')
})

test('a slice that holds garbage starts afresh, and the others are kept', async () => {
  // Arrays are left out because pendingCoupons is a list, so an array there might be a sound
  // value. The garbage is tried both as the whole slice and one level down, in that field.
  const garbage = fc.jsonValue({ maxDepth: 1 }).filter((value) => !Array.isArray(value))

  // The fixed seed has every run try the same 40 inputs, so a failure can be repeated.
  await fc.assert(
    fc.asyncProperty(fc.oneof(garbage, fc.record({ pendingCoupons: garbage })), async (basketReducer) => {
      // The sound tracker slice beside the garbage shows that slices are judged one by one, not as
      // a whole.
      await givenStored({ basketReducer, trackerReducer: { ordersCount: 3 } })
      const { state } = await launch()

      expect(state.basketReducer).toMatchObject({ basket: { lines: [] }, pendingCoupons: [] })
      expect(state.trackerReducer.ordersCount).toBe(3)
    }),
    { seed: 7, numRuns: 40 },
  )
})
