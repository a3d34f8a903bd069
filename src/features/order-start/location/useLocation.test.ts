/*
 * Drives the location hook through simulated phone permissions and checks the route reached, the
 * remembered block and whether a position was found. One case covers a permission that changes
 * while the app is in the background.
 */
import { act, waitFor } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderHookInApp } from '#test/renderHookInApp'
import { useLocation } from './useLocation'

const options = { flags: { 'location-services': true }, otherRoutes: ['requestLocation'] }
/**
 * Without the check on load, the explicit call in the test is the only one that can cause the
 * outcome.
 */
const useLocationOnDemand = () => useLocation({ onLoadDontCheckPermission: true })

afterEach(() => jest.useRealTimers())

test.each([
  ['undetermined', undefined, 'requestLocation', undefined],
  ['undetermined', 'true', 'subject', 'true'],
  ['blocked', undefined, 'subject', 'true'],
  ['granted', 'true', 'subject', 'false'],
] as const)(
  '%s with the memory %s leads to %s and the memory %s',
  async (permission, before, route, after) => {
    phone.locationPermission = permission
    if (before) phone.storage.set('user_blocked_location', before)
    const { result } = await renderHookInApp(useLocationOnDemand, options)

    // Switched on after the app has rendered but before the check, so that the prompt's one-second
    // delay runs on the fake clock.
    jest.useFakeTimers()
    await act(() => result().checkPermissionCallback())
    await act(() => jest.advanceTimersByTimeAsync(1000))

    expect(navigationRef.getCurrentRoute()?.name).toBe(route)
    expect(phone.storage.get('user_blocked_location')).toBe(after)
    expect(result().location !== undefined).toBe(permission === 'granted')
  },
)

test('a permission granted in the settings is noticed on return', async () => {
  phone.locationPermission = 'blocked'
  const { result } = await renderHookInApp(useLocation, options)
  // The stored "true" shows that the first check is over, so the later change can only be noticed
  // on return.
  await waitFor(() => expect(phone.storage.get('user_blocked_location')).toBe('true'))

  act(() => phone.setAppState('background'))
  phone.locationPermission = 'granted'
  act(() => phone.setAppState('active'))

  await waitFor(() => expect(result().location).toBeDefined())
})
