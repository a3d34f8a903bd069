/*
 * Renders a bar with an empty, a text and a plain `true` badge, then presses an enabled and a
 * disabled tab to check names, selection and reports.
 */
import { screen, userEvent } from '@testing-library/react-native'
import { renderReporting } from '#test/renderReporting'
import { BottomBar } from './BottomBar'

test('tabs announce their badges, and only enabled ones report and select', async () => {
  const onSelect = jest.fn()
  const reports = renderReporting(
    <BottomBar
      trackingId="main"
      selected="home"
      onSelect={onSelect}
      items={[
        { key: 'home', icon: 'home', label: 'Home', badge: '' },
        { key: 'order', icon: 'receipt-long', label: 'Order', badge: '99+' },
        { key: 'account', icon: 'person', label: 'Account', badge: true, disabled: true },
      ]}
    />,
  )
  await userEvent.press(screen.getByTestId('main.select-order'))
  // This tab is disabled, so its press must leave no trace in the calls or the reports checked
  // below.
  await userEvent.press(screen.getByRole('tab', { name: 'Account, has notification' }))

  // The exact name also shows that an empty badge adds nothing to what is announced.
  expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName('Home')
  expect(screen.getByText('99+')).toBeOnTheScreen()
  expect(onSelect.mock.calls).toEqual([['order']])
  expect(reports).toEqual(['ui_press main.select-tab BottomBar'])
})
