/*
 * Checks how a lookup's answer becomes store details, and that the hook keeps only the latest
 * lookup. The first table calls the plain mapper directly. The other tests run the hook inside the
 * app against a sandbox backend, whose requests can be held back to force answers out of order.
 */
import { act, waitFor } from '@testing-library/react-native'
import { renderHookInApp } from '#test/renderHookInApp'
import { toStoreDetails } from './storeDetails'
import { useAddressSearchDetails } from './useAddressSearchDetails'

const WATTLE = { geo: { latitude: -33.871, longitude: 151.205 } }
const FARFLUNG = { geo: { latitude: -31.95, longitude: 141.46 } }

// A missing code falls back to UnknownError, and so does a deliverable answer with an empty store
// list. With stores 1 and 2 available, the first one is taken.
test.each([
  [false, 'UnSafeArea', [{ storeNo: 1 }], { errorCode: 'UnSafeArea' }],
  [false, null, null, { errorCode: 'UnknownError' }],
  [true, null, [], { errorCode: 'UnknownError' }],
  [true, null, [{ storeNo: 1 }, { storeNo: 2 }], { storeNo: 1 }],
])('canDeliver %s, code %s and stores %j give %j', (canDeliver, canNotDeliverCode, stores, details) => {
  expect(toStoreDetails({ canDeliver, canNotDeliverCode, deliveryStoresAvailable: stores })).toEqual(details)
})

test.each([
  ['a newer lookup', FARFLUNG, { errorCode: 'OutOfDeliveryArea' }],
  ['a reset', undefined, undefined],
])('an answer that arrives after %s is dropped', async (_, next, details) => {
  const { result, sandbox } = await renderHookInApp(useAddressSearchDetails)
  // With `times: 1` the hold covers the first request alone, so the FARFLUNG lookup can finish
  // while the WATTLE one still waits.
  const held = sandbox.hold('deliverySearchStore', { times: 1 })
  let late: Promise<unknown> | undefined
  act(() => void (late = result().fetchStoreDetails(WATTLE)))
  // The first request must be on its way before it is superseded, or the hold could catch the
  // second one instead.
  await waitFor(() => expect(sandbox.requests('deliverySearchStore')).toHaveLength(1))

  await act(() => result().fetchStoreDetails(next))
  held.release()

  // The late promise still settles, but with undefined, and the state keeps what the newer step
  // left.
  await act(async () => expect(await late).toBeUndefined())
  expect(result().storeDetails).toEqual(details)
  expect(result().isLoading).toBe(false)
})

test('a pickup lookup gives a line for each location of a store', async () => {
  const { result } = await renderHookInApp(useAddressSearchDetails)
  await act(() => result().fetchPickupStoreDetails(WATTLE.geo))
  const lines = result().pickupStoreDetails ?? []

  expect(lines[0]).toMatchObject({ uid: 1001, name: "Vantaro's Harbourside", suffix: 'caret' })
  // Location 1007-2 of store 1007 has its own line with uid 10072, looked up by uid so its place
  // in the list does not matter.
  expect(lines.find(({ uid }) => uid === 10072)).toMatchObject({
    icon: 'mobileTovIcon',
    additionalData: { storeNo: 1007, locations: [{ locationId: '1007-2' }] },
  })
})
