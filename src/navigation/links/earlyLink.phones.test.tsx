/*
 * Checks that a link is acted on one time only, whether it came before the app was first mounted
 * or while the launch's link was still being asked for. The first test mounts the whole app twice
 * within one process.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native'
import { AppWithPersistentStore } from '#/app/AppWithPersistentStore'
import { system } from '#/platform/system'
import { installSandbox } from '#test/installSandbox'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { LinkRouter } from './linkServices'

test('a push’s link that comes before the script listens is followed, once', async () => {
  installSandbox().setFlags({ customers: true })
  // Opened before anything is rendered, so no component can be listening yet.
  phone.openLink('vantaros://login')
  const { unmount } = render(<AppWithPersistentStore />)
  await screen.findByTestId('webview-login', {}, { timeout: 60_000 })

  // The system may end the screens of an app in the background, and start them again in the same process.
  unmount()
  // With the storage emptied, a login screen after the second mount could not come from saved
  // screens.
  phone.storage.clear()
  if (system.os === 'android') phone.launchLink = null
  render(<AppWithPersistentStore />)
  await screen.findByRole('button', { name: 'Pick Up' }, { timeout: 60_000 })
  expect(screen.queryByTestId('webview-login')).toBeNull()
}, 180_000)

test('a link that comes while the launch’s is being asked for acts once', async () => {
  const { rerender } = await renderInApp(null)
  rerender(<LinkRouter />)
  await act(async () => phone.openLink('vantaros://app/review'))
  await waitFor(() => expect(phone.reviewRequests).toBe(1))
})
