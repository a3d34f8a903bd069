/*
 * Runs the app's own generated query documents against a fresh sandbox and checks the answers,
 * from address search and opening times to menus, vouchers, loyalty points and orders. Each test
 * creates its own sandbox, so changes to state or clock do not reach another test. Tests about
 * time fix the clock themselves, and a customer is signed in by passing MIA as the last argument.
 */
import * as documents from '#/graphql/generated/documents'
import type { ServiceMethodEnum } from '#/graphql/generated/types'
import { askSandbox } from '#test/askSandbox'
import { createSandbox } from '../createSandbox'
import { MARKETS } from '../data/markets'
import { ORIGINS } from '../origins'

/**
 * The const assertion keeps 'Pickup' a literal, which the typed query variables need; a plain
 * string would not compile.
 */
const PICKUP = { storeNo: 1001, serviceMethod: 'Pickup' } as const
const MIA = { customerId: 'customer-mia' }
/**
 * A point that stores 1001, 1002 and 1006 deliver to, as the delivery test below expects.
 */
const WATTLE_STREET = { latitude: -33.871, longitude: 151.205 }

test.each(Object.keys(MARKETS))('%s has an address whose store delivers at any hour', async (market) => {
  const sandbox = createSandbox()
  const street = sandbox.state.data.streets.find((entry) => entry.market === market)
  const search = { streetNo: '7', streetName: street?.street, postCode: street?.postCode ?? '' }
  const { deliverySearch } = await askSandbox(sandbox, documents.deliveryAddressSearch, search, { market })
  // Matching against an array also checks its length, so the search has to find exactly one
  // address.
  expect(deliverySearch).toMatchObject([{ rawAddress: { streetNo: '7', unitNo: null } }])

  // The three times lie eight hours apart in UTC, so they spread over the day in whichever zone
  // the market is. At +11:00 they are 13:55, 21:55 and 05:55 the next morning.
  for (const hour of ['02', '10', '18']) {
    sandbox.setClock(`2026-03-04T${hour}:55:00Z`)
    const service = { storeNo: deliverySearch[0]?.storeNo ?? 0, serviceMethod: 'Delivery' } as const
    const { orderingTimeSlots } = await askSandbox(sandbox, documents.timedOrderSlotsQuery, service, {
      market,
    })
    expect(orderingTimeSlots?.currentStoreStatus).toBe('Available')
  }
})

// The columns are store, service, local time on 4 March, status, first slot and next opening, the
// last two written as day and time. The first row crosses midnight: at 23:50 the first slot is
// 00:15 on the 5th. First slots fall on quarter hours, so Delivery at 12:00 gets 12:30 but at
// 12:05 gets 12:45. Next opening is null where the store is open with time left to order.
test.each<[number, ServiceMethodEnum, string, string, string, string | null]>([
  [1001, 'Pickup', '23:50', 'Available', '05T00:15', null],
  [1002, 'Pickup', '09:00', 'Closed', '04T11:00', '04T11:00'],
  [1002, 'Delivery', '12:05', 'Available', '04T12:45', null],
  [1002, 'Pickup', '21:55', 'ClosingSoonServiceMethodUnavailable', '05T11:00', '05T11:00'],
  [1003, 'Pickup', '12:00', 'Closed', '05T11:00', '05T11:00'],
  [1004, 'Pickup', '12:00', 'Busy', '04T12:15', null],
  [1006, 'Delivery', '12:00', 'ServiceMethodDiverted', '04T12:30', null],
  [1007, 'Delivery', '12:00', 'ServiceMethodUnavailable', '04T12:30', null],
])('store %i for %s at %s is %s', async (storeNo, serviceMethod, time, status, firstSlot, nextOpen) => {
  const sandbox = createSandbox({ now: `2026-03-04T${time}:00+11:00` })
  const { orderingTimeSlots } = await askSandbox(sandbox, documents.timedOrderSlotsQuery, {
    storeNo,
    serviceMethod,
  })

  // A null nextOpen stays null through the &&, so those rows require the field to be null rather
  // than skip it.
  expect(orderingTimeSlots).toMatchObject({
    currentStoreStatus: status,
    nextOpenDateTime: nextOpen && `2026-03-${nextOpen}:00+11:00`,
  })
  // If there is no day or no slot, the chain gives undefined and the comparison fails instead of
  // throwing.
  expect(orderingTimeSlots?.dayOfTradeTimeSlots[0]?.timeSlotAvailabilities[0]?.slotTime).toBe(
    `2026-03-${firstSlot}:00+11:00`,
  )
})

// A null code in the first row means that delivery is not refused, and three stores are then
// expected in that order. The other two rows expect a reason and no stores.
test.each([
  [WATTLE_STREET, null, [1001, 1002, 1006]],
  [{ latitude: -33.878, longitude: 151.199 }, 'UnSafeArea', []],
  [{ latitude: -31.95, longitude: 141.46 }, 'OutOfDeliveryArea', []],
])('delivery to %j is refused with %s', async (position, canNotDeliverCode, storeNos) => {
  const { deliverySearchStore } = await askSandbox(
    createSandbox(),
    documents.deliverySearchStoreQuery,
    position,
  )

  // An empty expected list matches only an empty answer, so a refused position may not name a
  // store.
  expect(deliverySearchStore).toMatchObject({
    canNotDeliverCode,
    deliveryStoresAvailable: storeNos.map((storeNo) => ({ storeNo })),
  })
})

test('every picture that the menu and the offers name is served', async () => {
  const sandbox = createSandbox()
  const answers = JSON.stringify([
    await askSandbox(sandbox, documents.menuVarietyQuery, PICKUP),
    await askSandbox(sandbox, documents.offersQuery, { ...PICKUP, tradingDate: '2026-03-04' }),
  ])
  // The pattern runs from /images/ up to the closing quote in the JSON text, which finds paths at
  // any depth. The set drops repeats, so each picture is fetched once.
  const paths = new Set(answers.match(/\/images\/[^"]+/g))

  // Without this lower bound, a pattern that matched nothing would leave the loop below empty and
  // the test would pass.
  expect(paths.size).toBeGreaterThan(80)
  for (const path of paths) {
    // Comparing path and status as a pair makes a failure name the picture that is missing.
    expect([path, (await sandbox.fetch(ORIGINS.site + path)).status]).toEqual([path, 200])
  }
})

test('the test kitchen generates a menu of the size asked for', async () => {
  const sandbox = createSandbox()
  // The &&= assigns only where a size is already set, so ordinary stores do not become generated
  // ones.
  for (const store of sandbox.state.data.stores) store.generatedMenuSize &&= 40
  const menu = await askSandbox(sandbox, documents.menuVarietyQuery, { ...PICKUP, storeNo: 1099 })

  // Counting in the text also finds products nested inside varieties. The half-and-half pizza has
  // the type Portion and is not counted.
  expect(JSON.stringify(menu).match(/"type":"Product"/g)).toHaveLength(40)
})

test('the lookups that only read the sample data answer in full', async () => {
  const sandbox = createSandbox()
  // The queries share one sandbox and run together, which works because they only read. A single
  // rejected query fails the whole test.
  const answers = await Promise.all([
    askSandbox(sandbox, documents.storeQuery, { storeNo: 1007, locationId: '1007-2' }),
    askSandbox(sandbox, documents.storeSearchQuery, { searchString: 'harbour' }),
    askSandbox(sandbox, documents.pickupSearchStoreQuery, WATTLE_STREET),
    askSandbox(sandbox, documents.deliverySuburbsQuery, { name: 'fern' }),
    askSandbox(sandbox, documents.deliveryStreetsQuery, { street: 'lantern' }),
    askSandbox(sandbox, documents.timedOrderQuery, PICKUP),
    askSandbox(sandbox, documents.calculatePickupOrderingTimesQuery, PICKUP),
    askSandbox(sandbox, documents.calculateDeliveryOrderingTimesQuery, { geolocation: WATTLE_STREET }),
    askSandbox(sandbox, documents.preOrderEstimateQuery, PICKUP),
    askSandbox(sandbox, documents.portionMenuItemQuery, { ...PICKUP, productCode: 'PIZZA.HALFNHALF' }),
    askSandbox(sandbox, documents.productQuery, { ...PICKUP, productCode: 'SIDE.CHIPS', requestTime: '' }),
    askSandbox(sandbox, documents.swapSetProductsQuery, { ...PICKUP, voucherCode: 'meal', itemNo: 1 }),
    askSandbox(sandbox, documents.customerDetailsQuery, MIA),
    askSandbox(sandbox, documents.loyaltyInfoQuery, MIA),
    askSandbox(sandbox, documents.loyaltyBasketInfoQuery, MIA),
  ])

  // Flattens the answers to their root fields, so a query with several of them has each one
  // checked.
  for (const result of answers.flatMap((answer): unknown[] => Object.values(answer))) {
    // Reads backwards: the result must equal neither null nor an empty list. Empty values deeper
    // inside a result are not noticed.
    expect([null, []]).not.toContainEqual(result)
  }
})

test('a customer saves a voucher once and marks the wallet as seen', async () => {
  const sandbox = createSandbox()
  // The code is sent in lower case on purpose of the check below, which expects it to be stored as
  // WELCOME.
  const save = () => askSandbox(sandbox, documents.saveVoucherMutation, { voucherCode: 'welcome' }, MIA)

  await save()
  // The second save has to be refused with this code, which shows that the first one was kept.
  await expect(save()).rejects.toMatchObject({ extensions: { code: 'VOUCHER_ALREADY_SAVED' } })
  await askSandbox(sandbox, documents.setVouchersSeen, {}, MIA)

  const { savedVouchers } = await askSandbox(sandbox, documents.savedVouchersQuery, {}, MIA)
  expect(savedVouchers.at(-1)?.voucherCode).toBe('WELCOME')
  // After the wallet is marked as seen, no voucher may be left without a first seen date,
  // including those saved before this test began.
  expect(savedVouchers.filter(({ firstSeenDate }) => !firstSeenDate)).toEqual([])
  // Without MIA there is no customer, and the same query that just worked is refused.
  await expect(askSandbox(sandbox, documents.savedVouchersQuery, {})).rejects.toThrow('Sign in')
})

test('the last priced basket becomes an order that moves on with the clock', async () => {
  const sandbox = createSandbox({ now: '2026-03-04T12:00:00+11:00' })
  const lines = [{ lineNo: 0, productCode: 'PIZZA.MARGHERITA', quantity: 2 }]
  const input = { id: 'order-1', header: PICKUP, body: { lines, coupons: [{ code: 'REWARD' }] } }
  // The basket has to be priced before placeOrder, which takes the order's content from it by id.
  // Mia is signed in here so that the points are counted on her account.
  await askSandbox(sandbox, documents.validateBasketMutation, { input }, MIA)
  sandbox.placeOrder('order-1')
  // One minute after the order was placed is enough for the status to have become Cooking.
  sandbox.setClock('2026-03-04T12:01:00+11:00')

  expect(await askSandbox(sandbox, documents.orderQuery, { id: 'order-1' })).toMatchObject({
    order: { status: { status: 'Cooking' }, details: { basket: { total: 14 } } },
  })
  // Mia starts with 80 points, pays 60 for the REWARD coupon and earns 10 for the order, which
  // leaves 30.
  expect(await askSandbox(sandbox, documents.loyaltyInfoQuery, MIA)).toMatchObject({
    customer: { loyaltyV2: { balance: { pointBalance: 80 - 60 + 10 } } },
  })
})
