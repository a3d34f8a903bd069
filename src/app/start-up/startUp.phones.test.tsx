/*
 * Runs both start-up hooks inside the app on a simulated phone, whose connection, app state and
 * badge the tests change by hand.
 */
import { act, waitFor } from '@testing-library/react-native'
import { system } from '#/platform/system'
import { hasInternetConnectedSelector } from '#/state/selectors/sessionSelectors'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { useBadgeReset } from './useBadgeReset'
import { useStartUpConnectivity } from './useStartUpConnectivity'

function StartUp() {
  useBadgeReset()
  useStartUpConnectivity()
  return null
}

test('an offline start is followed until the connection first comes', async () => {
  phone.online = false
  const { store } = await renderInApp(<StartUp />)
  const isConnected = () => hasInternetConnectedSelector(store.getState())
  await waitFor(() => expect(isConnected()).toBe(false))

  await act(async () => phone.setOnline(true))
  expect(isConnected()).toBe(true)

  // The first true has ended the hook's stream, so this loss no longer reaches the store.
  await act(async () => phone.setOnline(false))
  expect(isConnected()).toBe(true)
})

test('returning to the app clears its badge, on iOS only', async () => {
  phone.notificationPermission = 'granted'
  await renderInApp(<StartUp />)

  await act(async () => phone.setAppState('background'))
  // Set only now, because the hook also clears the badge when it mounts; the 3 can then go only
  // through the return to the active state.
  phone.badgeCount = 3
  await act(async () => phone.setAppState('active'))

  expect(phone.badgeCount).toBe(system.os === 'ios' ? 0 : 3)
})
