/*
 * Takes the location sheet through a visit to the phone's settings and back, with the permission
 * changed in between or the sheet closed early. The helpers build a stack with the sheet on top,
 * press the settings button and move the app to the background and back. The tests then compare
 * the routes that are left, because the sheet may remove itself but nothing beneath it.
 */
import { useRoute } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { navigationRef, resetRoot } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { RequestLocationScene } from './RequestLocationScene'

const routeNames = () => navigationRef.getRootState()?.routes.map(({ name }) => name)

/**
 * Waits for params, since the route is first rendered without them and the sheet reads its
 * permission from them straight away.
 */
const WhenAsked = () => useRoute().params && <RequestLocationScene />

async function showBlockedSheet() {
  phone.locationPermission = 'blocked'
  const app = await renderInApp(<WhenAsked />, {
    route: { name: 'requestLocation' },
    otherRoutes: ['home', 'search'],
  })
  const sheet = { name: 'requestLocation', params: { permission: 'blocked' } }
  // Two screens lie beneath the sheet, so going back once too often would show as a missing
  // 'search'.
  act(() => resetRoot({ index: 2, routes: [{ name: 'home' }, { name: 'search' }, sheet] }))
  return app
}

async function openSettings() {
  const before = phone.settingsOpened
  fireEvent.press(await screen.findByRole('button', { name: 'Open Settings' }))
  await waitFor(() => expect(phone.settingsOpened).toBe(before + 1))
}

/**
 * The sheet reacts to becoming active, so the app has to leave that state first.
 */
async function returnToApp() {
  await act(async () => phone.setAppState('background'))
  await act(async () => phone.setAppState('active'))
}

test.each([
  ['granted', 'Enabled', undefined],
  ['blocked', 'Disabled', 'true'],
] as const)(
  'returning from the settings %s closes the sheet alone, however often they were opened',
  async (permission, flow, marker) => {
    const { sandbox } = await showBlockedSheet()
    await openSettings()
    await openSettings()
    phone.locationPermission = permission
    await returnToApp()

    await waitFor(() => expect(routeNames()).toEqual(['home', 'search']))
    const services = () =>
      sandbox.events(`UBO.MOBILE.Flow.Location.Request.${flow}`).map(({ service }) => service)
    // One event per service shows that two visits to the settings led to a single request.
    await waitFor(() => expect(services()).toEqual(['app-insights', 'new-relic']))
    expect(phone.storage.get('user_blocked_location')).toBe(marker)
  },
)

test('a sheet closed before the return leaves the screen beneath it alone', async () => {
  await showBlockedSheet()
  await openSettings()
  fireEvent.press(screen.getByRole('button', { name: 'Maybe Later' }))
  await waitFor(() => expect(routeNames()).toEqual(['home', 'search']))

  // The sheet is gone by now, so another step back would take 'search' away.
  await returnToApp()
  expect(routeNames()).toEqual(['home', 'search'])
})
