/*
 * Runs the pickup search screen inside the app and follows the way from a typed place or the
 * device's position to a chosen store. Requests are held, failed and restored in the sandbox, so
 * the tests can look at the screen while an answer is pending, after a failure and after a retry.
 * They check the order's service method, the pickup point in the state and the route with its
 * parameters.
 */
import { screen, waitFor } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { expectRoute, pickPrediction, press, typeSearch } from '#test/addressSearch'
import { letThrough } from '#test/letThrough'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { AutoCompletePickupScene } from './AutoCompletePickupScene'

const open = (options?: Parameters<typeof renderInApp>[1]) =>
  renderInApp(<AutoCompletePickupScene />, { otherRoutes: ['timedOrder'], ...options })

test('a chosen store makes the order a pickup at once, and opens the order time when it has loaded', async () => {
  const { store, sandbox } = await open()
  await pickPrediction('Harbourside', /Harbourside/)
  // Holding the store separates two steps: the order must already be a pickup while the route is
  // still subject, and the order time opens only after the release.
  const held = sandbox.hold('store')
  await press(/Vantaro's Harbourside/)
  await waitFor(() => expect(sandbox.requests('store')).toHaveLength(1))
  expect(store.getState().currentOrderDetailsReducer.basketHeaderData?.serviceMethod).toBe('Pickup')
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')

  held.release()
  await expectRoute('timedOrder')
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ storeNo: 1001, method: 'Pickup' })
})

test('a choice whose store is slow ends when the customer types on', async () => {
  const { sandbox } = await open()
  await pickPrediction('Northgate', /Northgate/)
  const held = sandbox.hold('store')
  await press(/Vantaro's Northgate/)
  await waitFor(() => expect(sandbox.requests('store')).toHaveLength(1))
  // Typing on withdraws the choice, so the store that is let through next must not open the order
  // time.
  await typeSearch('Harbourside')

  await letThrough(held)
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')
})

test('a chosen store that cannot be loaded is reported, leaves no pickup point, and can be chosen again', async () => {
  const { sandbox, store } = await open()
  // A function, because each check needs the state of its own moment.
  const pickupPoint = () => store.getState().customerReducer.searchPickupStoreLocationId
  await pickPrediction('Northgate', /Northgate/)
  // Set after the search has succeeded, so that only the loading of the chosen store fails.
  sandbox.fail('store', { error: 'Out of service' })
  await press(/Vantaro's Northgate/)
  await screen.findByText('Something went wrong, please try again')
  expect(pickupPoint()).toBeUndefined()

  sandbox.restore()
  await press(/Vantaro's Northgate/)
  await expectRoute('timedOrder')
  expect(pickupPoint()).toBe('1006-1')
})

test('a retry shows one spinner', async () => {
  const { sandbox } = await open()
  sandbox.fail('pickupSearchStore', { status: 400 })
  await pickPrediction('Harbourside', /Harbourside/)
  await screen.findByText('Something went wrong')

  sandbox.restore()
  const held = sandbox.hold('pickupSearchStore')
  await press('Try again')
  // The retry is held, so the screen stays in its loading state; a second indicator beside the
  // first would fail the count.
  expect(await screen.findAllByLabelText('Loading')).toHaveLength(1)

  held.release()
  await screen.findByText('Select a Store')
})

test('a refusal by Google, which comes with an empty list, is not told as a place that cannot be found', async () => {
  const { sandbox } = await open()
  // The status and the empty list contradict each other on purpose: the status has to decide,
  // since the list alone would read as a place that does not exist.
  sandbox.fail('/google/maps/api/place', { body: '{"status":"OVER_QUERY_LIMIT","predictions":[]}' })
  await typeSearch('Harbourside, near the old market')
  await screen.findByText('Something went wrong')
})

test("a lookup that failed at the device's position is made there again", async () => {
  phone.locationPermission = 'granted'
  phone.position = { latitude: -33.871, longitude: 151.205 }
  const { sandbox } = await open({
    flags: { 'location-services': true, AutoCompletePickupLocationService: true },
    // Must be in place before the scene mounts, because the lookup at the device's position starts
    // without any action by the customer.
    prepare: (app) => app.sandbox.fail('pickupSearchStore', { status: 400 }),
  })
  await screen.findByText('Something went wrong')

  sandbox.restore()
  await press('Try again')
  await screen.findByText('Select a Store')
})

test("the device's address does not replace what was typed while it was looked up", async () => {
  phone.locationPermission = 'granted'
  phone.position = { latitude: -33.871, longitude: 151.205 }
  // Does nothing until prepare assigns the real hold, which happens before the geocoder can be
  // asked.
  let held = { release: () => {} }
  const { sandbox } = await open({
    flags: { 'location-services': true, AutoCompletePickupLocationService: true },
    prepare: (app) => (held = app.sandbox.hold('/google/maps/api/geocode')),
  })
  await waitFor(() => expect(sandbox.requests('/google/maps/api/geocode')).toHaveLength(1))
  await typeSearch('Fernleigh')

  await letThrough(held)
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('Fernleigh')
  // No stores may be searched for the located place, nor for Fernleigh, which was typed but never
  // picked.
  expect(sandbox.requests('pickupSearchStore')).toEqual([])
})
