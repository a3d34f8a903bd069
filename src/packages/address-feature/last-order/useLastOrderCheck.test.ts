/*
 * Runs the last-order check inside the app against a sandboxed backend, and judges it by the app's
 * state and the logged reasons. `check` saves the last order before the hook mounts, waits until
 * loading ends and returns the outcome. The tests cover the address used at the start, a link that
 * overrides the method, a last order that changes later, and the cases that must end without
 * writing an order.
 */
import { act, waitFor } from '@testing-library/react-native'
import type { DeliverySearchStoreQuery } from '#/graphql/generated/types'
import { EVENT_PREFIX } from '#/reporting/senders/eventPrefix'
import { rootActions } from '#/state/rootActions'
import { renderAddressHook } from '#test/addressPackage'
import { phone } from '#test/phone'
import type { Address } from '../core/address'
import type { LastOrderDetails } from '../core/orderRecords'
import { useLastOrderCheck } from './useLastOrderCheck'

type App = Awaited<ReturnType<typeof renderAddressHook>>
type Setting = {
  arrange?: (sandbox: App['sandbox']) => unknown
  flags?: Record<string, boolean>
  platform?: 'web'
}

/**
 * Has a position but no provider, so the row that drops geoLocation leaves nothing to locate it
 * by.
 */
const HOME: Address = {
  countryCode: 'AU',
  displayAddress: { title: '12 Wattle Street', subtitle: 'Harbourside NSW 2000' },
  attributes: [{ name: 'streetName', value: 'Wattle Street' }],
  geoLocation: { latitude: -33.871, longitude: 151.205 },
}
const PICKUP: LastOrderDetails = { lastServiceMethod: 'Pickup', storeNo: 1001 }
const DELIVERY: LastOrderDetails = { lastServiceMethod: 'Delivery', deliveryAddress: HOME }

/**
 * The flags are on unless a row overrides them, so each row states just what differs from a
 * working start.
 */
async function check(lastOrder: LastOrderDetails, { arrange, flags, platform }: Setting = {}) {
  const { result, store, sandbox } = await renderAddressHook(useLastOrderCheck, {
    flags: { StartUserJourneyOnMenu: true, LovableHome: true, ...flags },
    platform,
    otherRoutes: ['menuTabNavigator'],
    // The order and the connection are in the store before the hook first runs; `arrange` comes
    // last, so it can hold, fail or edit the answers to its requests.
    prepare: (app) => {
      app.store.dispatch(rootActions.saveNewLastOrder(lastOrder))
      app.store.dispatch(rootActions.setHasInternetConnected(true))
      arrange?.(app.sandbox)
    },
  })
  await waitFor(() => expect(result.current.loading).toBe(false))
  // Lets pending promises and effects finish, so that the state read below includes what the
  // decision wrote.
  await act(async () => {})

  // Reads the events afresh on each call, so a test can wait for a reason that is logged late.
  // `state`, in contrast, is a snapshot.
  const reasons = () =>
    sandbox
      .events(`${EVENT_PREFIX}Flow.StartUserJourneyOnMenu.Ignored`)
      .map(({ properties }) => properties.FailedReason)
  return {
    isStarted: result.current.canStartUserJourneyOnMenu,
    state: store.getState(),
    reasons,
    store,
    sandbox,
  }
}

test('the driver is told what the account says by the time that the order starts', async () => {
  const note = (deliveryInstructions: string) => ({ deliveryInstructions })
  // Placeholder that `prepare` replaces with the real hold, so `lookUp.release` can be called
  // outside it.
  let lookUp = { release: () => {} }
  const { result, store } = await renderAddressHook(useLastOrderCheck, {
    flags: { StartUserJourneyOnMenu: true, LovableHome: true },
    otherRoutes: ['menuTabNavigator'],
    prepare(app) {
      const deliveryAddress = {
        ...HOME,
        fromAccount: 'customer-mia|',
        additionalProperties: note('Side gate'),
      }
      app.store.dispatch(rootActions.saveNewLastOrder({ ...DELIVERY, deliveryAddress }))
      app.store.dispatch(rootActions.setHasInternetConnected(true))
      // Keeps the delivery lookup open, so the account's addresses arrive after the check began
      // and before the order starts.
      lookUp = app.sandbox.hold('deliverySearchStore')
    },
  })
  // Same street as the last order's address, but with other instructions: "Front door" must
  // replace "Side gate" in the basket.
  const addresses = [{ customerAddress: { streetName: 'Wattle Street' }, saved: true, ...note('Front door') }]
  act(() => void store.dispatch(rootActions.addCustomerStoredAddresses(addresses)))
  lookUp.release()

  await waitFor(() => expect(result.current.loading).toBe(false))
  await waitFor(() =>
    expect(store.getState().basketReducer.selectedDeliveryAddress).toMatchObject(note('Front door')),
  )
})

test("a link's method wins over the stored one, and the last order can still be tracked", async () => {
  phone.launchLink = 'https://example.com/delivery/autocomplete'
  // The later spread wins, so the stored method is Pickup while the delivery address stays
  // available for the link's Delivery.
  const { isStarted, state } = await check({ ...DELIVERY, ...PICKUP, lastOrderId: 'order-1' })

  expect(isStarted).toBe(true)
  expect(state.currentOrderDetailsReducer.basketHeaderData).toMatchObject({
    serviceMethod: 'Delivery',
    storeNo: 1001,
    scheduleType: 'NOW',
  })
  // The method is updated to Delivery, but the order id must survive the write.
  expect(state.lastOrderDetailsReducer).toMatchObject({
    lastServiceMethod: 'Delivery',
    lastOrderId: 'order-1',
  })
})

test.each([
  ['a phone decides once', undefined, 1001],
  ['a web site decides again', 'web', 1007],
] as const)('when the last order changes, %s', async (_, platform, storeNo) => {
  const { store, sandbox } = await check(PICKUP, { platform })
  act(() => void store.dispatch(rootActions.saveNewLastOrder({ ...PICKUP, storeNo: 1007 })))
  // A second request for ordering times shows that the changed order was looked up on both
  // platforms. The phone therefore keeps 1001 by decision, not because it missed the change.
  await waitFor(() => expect(sandbox.requests('orderingTimeSlots').length).toBeGreaterThan(1))
  // Real time for a late write to land; without it the phone row could pass before a wrong update
  // arrived.
  await act(() => new Promise((resume) => setTimeout(resume, 200)))

  await waitFor(() =>
    expect(store.getState().currentOrderDetailsReducer.basketHeaderData?.storeNo).toBe(storeNo),
  )
})

// Each row gives a name, the expected reason, the last order and what to arrange. Spreading
// DELIVERY after PICKUP makes the method Delivery and still keeps store 1001 in the record.
test.each<[string, string, LastOrderDetails, Setting?]>([
  ['a busy store', 'ASAP not available', { ...PICKUP, storeNo: 1004 }, {}],
  ['an offline store', 'Store online ordering disabled', { ...PICKUP, storeNo: 1008 }, {}],
  ['no address', 'Last order not found', { ...PICKUP, lastServiceMethod: 'Delivery' }, {}],
  [
    'an address without a position or a provider',
    'Address not found',
    { ...DELIVERY, deliveryAddress: { ...HOME, geoLocation: undefined } },
    {},
  ],
  [
    'a delivery store that does not exist',
    'Store not found',
    { ...PICKUP, ...DELIVERY },
    {
      // Gives every store in the delivery search the number 404, so the search succeeds and the
      // store lookup after it fails.
      arrange: (sandbox) =>
        sandbox.edit<DeliverySearchStoreQuery>('deliverySearchStore', ({ deliverySearchStore }) => {
          for (const store of deliverySearchStore?.deliveryStoresAvailable ?? []) store.storeNo = 404
        }),
    },
  ],
  [
    'an answer without the store',
    'Store not found',
    { ...PICKUP, ...DELIVERY },
    { arrange: (sandbox) => sandbox.fail('store', { data: { store: null } }) },
  ],
  [
    'an answer without ordering times',
    'Error occurred',
    PICKUP,
    {
      // Changes the answer in place and returns nothing; the request itself succeeds, but without
      // times.
      arrange: (sandbox) =>
        sandbox.edit(
          'orderingTimeSlots',
          (data: object) => void Object.assign(data, { orderingTimeSlots: null }),
        ),
    },
  ],
  ['a lookup that never answers', 'Error occurred', PICKUP, { arrange: (sandbox) => sandbox.hold('store') }],
  [
    'the flag off, however slow the lookups',
    'Feature not enabled',
    PICKUP,
    { flags: { StartUserJourneyOnMenu: false }, arrange: (sandbox) => sandbox.hold('store') },
  ],
])('with %s the check ends as "%s" and writes nothing', async (_, reason, lastOrder, setting) => {
  // The rows that hold "store" never release it, so `check` returns only if the hook ends its
  // loading without that answer.
  const { isStarted, state, reasons } = await check(lastOrder, setting)

  expect(isStarted).toBe(false)
  expect(state.currentOrderDetailsReducer.basketHeaderData).toBeUndefined()
  // The reason may be logged after loading ends, hence the wait; toContain also permits other
  // reasons beside it.
  await waitFor(() => expect(reasons()).toContain(reason))
})
