import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import { renderReporting } from '#test/renderReporting'
import { Search } from './Search'

const suffix = { icon: 'map', accessibilityLabel: 'Map' } as const

test('reports edits and its buttons, but not the focus', async () => {
  const reports = renderReporting(
    <Search trackingId="find" placeholder="Suburb" value="Ba" onClear={jest.fn()} suffix={suffix} />,
  )
  const input = screen.getByRole('searchbox', { name: 'Suburb' })
  fireEvent(input, 'focus')
  fireEvent.changeText(input, 'Bas')
  await userEvent.press(screen.getByRole('button', { name: 'clear' }))
  await userEvent.press(screen.getByRole('button', { name: 'Map' }))

  expect(reports).toEqual([
    'ui_change_text find Search',
    'ui_press find.clear ButtonIcon',
    'ui_press find.action-suffix ButtonIcon',
  ])
})

test.each([
  { value: '', disabled: false },
  { value: 'Basil', disabled: true },
])('offers nothing to clear with %j', (state) => {
  renderReporting(<Search trackingId="find" onClear={jest.fn()} suffix={suffix} {...state} />)

  expect(screen.queryByRole('button', { name: 'clear' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Map', disabled: state.disabled })).toBeOnTheScreen()
})
