import { act, fireEvent, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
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
  fireEvent.press(await screen.findByTestId('touchGarlic Bread-add-button'))
  await screen.findByRole('button', { name: /^View Basket, 1 item/ })

  const bars = () => [
    ...screen.queryAllByRole('tab', { name: 'Menu' }),
    ...screen.queryAllByRole('button', { name: /^View Basket/ }),
  ]
  moveKeyboard('Show')
  expect(bars()).toHaveLength(0)
  expect(screen.getByRole('searchbox')).toBeVisible()

  moveKeyboard('Hide')
  expect(bars()).toHaveLength(2)
})
