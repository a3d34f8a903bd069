/*
 * Follows Swrve through launch, identification, sign-in, sign-out and leaving the app, mostly with
 * the whole app drawn against a sandbox that records events. Several tests depend on order: Swrve
 * has to be identified first, since events sent before tracking starts are dropped.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { engagementService } from '#/platform/engagement/sdk'
import { navigate } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { installSandbox } from '#test/installSandbox'
import { aLine } from '#test/orderingRecords'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { renderSignedIn } from '#test/renderSignedIn'
import { renderWithBasket } from '#test/renderWithBasket'
import { useSwrve } from './SwrveContext'
import { announceLaunch } from './swrveLifecycle'
import { useSwrveEventSendItemAddedAndAppStateChange } from './useSwrveEventSendItemAddedAndAppStateChange'

// Restores the clock even when the test that fakes it fails.
afterEach(() => jest.useRealTimers())

test('every launch is announced, but only the first as the first', async () => {
  jest.useFakeTimers()
  const sandbox = installSandbox()
  await engagementService.identify('c1')

  await announceLaunch(false)
  await announceLaunch(true)
  // One millisecond short of a second nothing may have been sent; the next millisecond must bring
  // both app_open events.
  await jest.advanceTimersByTimeAsync(999)
  expect(sandbox.events('app_open')).toEqual([])
  await jest.advanceTimersByTimeAsync(1)

  expect(sandbox.events('account_status').map(({ properties }) => properties.loggedIn)).toEqual([
    'false',
    'true',
  ])
  expect(sandbox.events('app_open')).toHaveLength(2)
  expect(sandbox.events('first_open')).toHaveLength(1)
})

test('a first launch is announced once it can be heard, though the device id comes late', async () => {
  const { store, sandbox } = await renderInApp(null)
  act(() => void store.dispatch(rootActions.setHasInternetConnected(true)))
  // Waiting for this message proves that an identification was tried and failed for want of a
  // device id, so the launch is still owed.
  await waitFor(() => expect(JSON.stringify(sandbox.events())).toContain('Client ID is undefined.'))
  // The mark of a first launch must not be stored yet, or the later announcement would no longer
  // count as the first.
  expect(phone.storage.has('first_open')).toBe(false)

  // The device id is a dependency of the consent effect in `SwrveProvider`, so its arrival
  // triggers another identification, which now finds a user.
  act(() => void store.dispatch(rootActions.updateDeviceId('d1')))
  const heard = () => sandbox.events().flatMap(({ service, name }) => (service === 'swrve' ? name : []))
  // Sorted because the order is left open, but the list must match exactly, so a second identify
  // or app_open would fail the test.
  await waitFor(() =>
    expect(heard().sort()).toEqual(['account_status', 'app_open', 'first_open', 'identify', 'user_update']),
  )
})

test('sign-in and sign-out reach Swrve from outside its provider', async () => {
  // Drawn outside the provider, this gets the default context value, which looks up the mounted
  // client at each call. It can therefore be taken before the app is drawn.
  const swrve = renderHook(useSwrve).result.current
  const { store, sandbox } = await renderInApp(null)

  // With neither a customer id nor a device id there is nobody to identify, so only an error is
  // reported.
  await act(() => swrve.identify())
  await waitFor(() => expect(JSON.stringify(sandbox.events())).toContain('Client ID is undefined.'))

  // The user id that Swrve gives after identification reaches the store through `onUserId`.
  await act(() => swrve.identify('c1'))
  expect(store.getState().applicationReducer.pushNotificationClientId).toBe('swrve-c1')

  await act(() => swrve.stopTracking())
  expect(await swrve.hasStartedTracking()).toBe(false)
})

test('the tracking of a customer stops when their token is rejected', async () => {
  const { store } = await renderSignedIn(null)
  await engagementService.identify('customer-mia')

  await act(async () => void store.dispatch(rootActions.clearToken()))
  // Polled, because the stop follows the cleared token asynchronously.
  await waitFor(async () => expect(await engagementService.isStarted()).toBe(false))
})

test('leaving the app with a filled basket is reported only from the ordering screens', async () => {
  function Listener() {
    useSwrveEventSendItemAddedAndAppStateChange()
    return null
  }
  // One line with quantity 2 is expected as a basketItemCount of 2, so pieces are counted, not
  // lines.
  const { sandbox } = await renderWithBasket(<Listener />, {
    lines: [aLine('SIDE.GARLICBREAD', { sizeCode: 'REGULAR', quantity: 2 })],
    otherRoutes: ['basket'],
  })
  await engagementService.identify('c1')

  await act(async () => phone.setAppState('background'))
  act(() => navigate('basket'))
  await act(async () => phone.setAppState('inactive'))
  await act(async () => phone.setAppState('background'))

  // The app goes to the background on two screens, yet the list must hold exactly one event, since
  // matching an array also compares its length.
  await waitFor(() =>
    expect(sandbox.events('product_added_to_basket_and_app_background')).toMatchObject([
      { properties: { market: 'AU', language: 'en', basketTotalValue: 10, basketItemCount: 2 } },
    ]),
  )
})
