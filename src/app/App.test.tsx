/*
 * Starts the app on saved routes that fail to draw, and follows it through the error screen to a
 * usable home screen.
 */
import { render, screen, userEvent } from '@testing-library/react-native'
import { splash } from '#/platform/splash'
import { installSandbox } from '#test/installSandbox'
import { phone } from '#test/phone'
import { AppWithPersistentStore } from './AppWithPersistentStore'

test('saved screens that cannot be drawn leave the splash, and are given up at the second try', async () => {
  // React logs errors thrown while drawing, and here one is expected.
  jest.spyOn(console, 'error').mockImplementation()
  const hideSplash = jest.spyOn(splash, 'hide')
  installSandbox()
  // The second screen needs parameters.
  const routes = [{ name: 'home' }, { name: 'requestLocation' }]
  phone.storage.set('NAVIGATION_STATE', JSON.stringify({ routes }))
  render(<AppWithPersistentStore />)

  const tryAgain = await screen.findByRole('button', { name: 'Try again' })
  expect(hideSplash).toHaveBeenCalled()
  await userEvent.press(tryAgain)
  await screen.findByRole('button', { name: 'Pick Up' })

  screen.unmount()
  // A second mount over the same storage stands for the next launch. It must reach home without
  // the button.
  render(<AppWithPersistentStore />)
  await screen.findByRole('button', { name: 'Pick Up' })
})
