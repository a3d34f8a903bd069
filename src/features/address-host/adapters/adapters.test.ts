/*
 * Runs the adapters through the package's own context hooks against a real store and a fake
 * backend, so each test covers the path from a package call to the app's state and back. Several
 * tests run with the new address model both off and on, because that flag decides which write
 * gives the order its address.
 */
import { act, waitFor } from '@testing-library/react-native'
import { storeQuery } from '#/graphql/generated/documents'
import { useCustomer } from '#/packages/address-feature/contexts/AddressCustomerContext'
import { useSourceDispatch } from '#/packages/address-feature/contexts/AddressDispatchContext'
import {
  useCustomerDeliveryAddresses,
  useFeatures,
  useGraphCaller,
  useLanguage,
  useStoreSelect,
} from '#/packages/address-feature/contexts/AddressFeatureContext'
import { mapStoredCustomerAddressToAddress } from '#/packages/address-feature/core/addressConverters'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { rootActions } from '#/state/rootActions'
import { renderAddressHook } from '#test/addressPackage'
import { signedInAs } from '#test/renderSignedIn'
import { chooseStore, WATTLE_STREET } from '#test/startedOrder'

// Three keys give three answers in the same order: the first is overridden to false, the second is
// on, and the third has no value at all, which reads as false.
test('flags answer by position, and an override wins even when it is off', async () => {
  const { result } = await renderAddressHook(() => ({ ...useFeatures(), ...useLaunchDarkly() }), {
    flags: { LovableHome: true, DynamicTerritories: true },
  })
  act(() => result.current.setOverride('LovableHome', false))

  expect(result.current.featureEnabled('LovableHome', 'DynamicTerritories', 'LoyaltyV2Enabled')).toEqual([
    false,
    true,
    false,
  ])
})

// Store 1001 is chosen first, so that a failed lookup of 1002 has something it could wrongly
// replace.
test("a failed store lookup leaves the order's store alone", async () => {
  const { result, store, sandbox } = await renderAddressHook(useStoreSelect)
  await chooseStore(store)
  sandbox.fail('store', { error: 'No such store' })

  // The result is discarded on purpose: the failure is awaited through the hook's `error`, as a
  // component would see it.
  act(() => void result.current.getStore(1002))
  await waitFor(() => expect(result.current.error).toBeDefined())
  expect(store.getState().storeReducer.currentStore?.storeNo).toBe(1001)
})

// A failed query resolves instead of rejecting, so both outcomes can be read with a plain `await`.
test('a query gives its data, or a reason for its failure that may be logged', async () => {
  const { result, sandbox } = await renderAddressHook(useGraphCaller)
  const query = () => result.current.query(storeQuery, { variables: { storeNo: 1001 } })
  expect((await query()).data?.store?.storeNo).toBe(1001)

  // The quoted part of the message stands for something a customer typed. It must come out as
  // `(private)`, while the rest of the reason is kept.
  sandbox.fail('store', { error: 'got invalid value "12 Wattle Street"; Kitchen on fire' })
  expect(await query()).toEqual({ error: { reason: 'got invalid value (private); Kitchen on fire' } })
})

// The search address is written in both cases. With the flag off, the order has no delivery
// address yet, hence undefined; with it on, the same call also selects the address.
test.each([
  [false, undefined],
  [true, '12 Wattle Street'],
])(
  'with the new address model %s, a searched address gives the order the address %s',
  async (isOn, title) => {
    const { result, store } = await renderAddressHook(() => ({ ...useCustomer(), ...useSourceDispatch() }), {
      flags: { 'DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses': isOn },
    })
    const address = mapStoredCustomerAddressToAddress(WATTLE_STREET, 'AU', 'en')
    await act(async () => result.current.addCustomerAddressToOrder(address))

    expect(store.getState().customerReducer.searchAddress?.displayAddress).toBe(WATTLE_STREET.displayAddress)
    expect(result.current.selectedDeliveryAddress?.displayAddress.title).toBe(title)
  },
)

// Each model has its own write that selects the address, so the test calls
// `addCustomerAddressToOrder` with the flag on and `addDeliveryAddress` with it off. Both must
// obey the same rule about notes.
test.each([false, true])(
  "with the new address model %s, an order next door goes without the account's note",
  async (isOn) => {
    const { result, store } = await renderAddressHook(() => ({ ...useCustomer(), ...useSourceDispatch() }), {
      flags: { 'DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses': isOn },
    })
    const home = {
      ...WATTLE_STREET,
      deliveryInstructions: 'Ring the top bell',
      fromAccount: 'customer-mia|12|Wattle Street||||',
    }
    // The copy keeps the note and the `fromAccount` text, which still names number 12. Only the
    // street number, now 14, tells the two addresses apart.
    const nextDoor = { ...home, customerAddress: { ...home.customerAddress, streetNo: '14' } }
    await act(async () => {
      // The account's address has to be in the store before the write, which compares the new
      // address with those already there.
      store.dispatch(rootActions.addCustomerStoredAddresses([{ ...home, saved: true }]))
      const address = mapStoredCustomerAddressToAddress(nextDoor, 'AU', 'en')
      if (isOn) result.current.addCustomerAddressToOrder(address)
      else result.current.addDeliveryAddress(address)
    })

    const { selectedDeliveryAddress } = store.getState().basketReducer
    expect(selectedDeliveryAddress).toMatchObject({ customerAddress: { streetNo: '14' } })
    expect(selectedDeliveryAddress?.deliveryInstructions).toBeUndefined()
  },
)

// Wattle Street is stored twice, once by an order and once as saved, and must come back only in
// the saved list. The second address has no store that delivers to it, so it appears in neither.
test('only stored addresses that a store delivers to are offered, and each once', async () => {
  const nowhere = { displayAddress: 'Nowhere', customerAddress: { streetName: 'No Road', postCode: '0000' } }
  const { result } = await renderAddressHook(useCustomerDeliveryAddresses, {
    async prepare({ store, sandbox }) {
      await signedInAs()({ store, sandbox })
      store.dispatch(rootActions.addCustomerAddress(WATTLE_STREET))
      store.dispatch(
        rootActions.addCustomerStoredAddresses(
          [WATTLE_STREET, nowhere].map((entry) => ({ ...entry, saved: true })),
        ),
      )
    },
  })

  // Waiting is needed because the check of which stores deliver is answered asynchronously.
  await waitFor(() =>
    expect(result.current).toMatchObject({
      savedDeliveryAddresses: [{ displayAddress: { title: '12 Wattle Street' } }],
      recentDeliveryAddresses: [],
    }),
  )
})

// The label may start as the English name and change when the translations arrive, so the test
// waits for the French one.
test("the market's languages are labelled", async () => {
  const { result } = await renderAddressHook(useLanguage, { market: 'BE' })
  await waitFor(() => expect(result.current.languages).toContainEqual({ value: 'fr', label: 'Français' }))
})
