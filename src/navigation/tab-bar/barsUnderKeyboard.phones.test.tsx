import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { DeviceEventEmitter, Keyboard } from 'react-native'
import { system } from '#/platform/system'
import { renderInStartedOrder } from '#test/startedOrder'
import { MenuTabNavigator } from '../navigators/MenuTabNavigator'

/** The first that a phone tells of the move: iOS before it, Android after it. */
const moveKeyboard = (move: 'Show' | 'Hide') =>
  act(() => DeviceEventEmitter.emit(`keyboard${system.os === 'ios' ? 'Will' : 'Did'}${move}`, {}))

test('the tabs and the order bar leave their room to the search while the keyboard is up', async () => {
  await renderInStartedOrder(<MenuTabNavigator />, {
    route: { name: 'menuTabNavigator' },
    flags: { StoreMenuProductSearch: true },
  })
  fireEvent.press(await screen.findByRole('button', { name: 'Sides' }))
  const addGarlicBread = async () =>
    fireEvent.press(await screen.findByTestId('touchGarlic Bread-add-button'))
  await addGarlicBread()
  await screen.findByRole('button', { name: /^View Basket, 1 item/ })

  const bars = () => [
    ...screen.queryAllByRole('tab', { name: 'Menu' }),
    ...screen.queryAllByRole('button', { name: /^View Basket/ }),
  ]
  moveKeyboard('Show')
  expect(bars()).toHaveLength(0)
  expect(screen.getByRole('searchbox')).toBeVisible()

  // The bars alone show that a dish has been added.
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => moveKeyboard('Hide'))
  await addGarlicBread()
  await waitFor(() => expect(dismiss).toHaveBeenCalled())
  expect(bars()).toHaveLength(2)
})
