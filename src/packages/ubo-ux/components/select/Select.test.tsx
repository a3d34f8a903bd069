/*
 * Drives the select as a user would: open it, pick an option or press outside, then look at the
 * field, the callback and the reports. The selected value is a fixed prop here, so the field's
 * text cannot change by itself.
 */
import { screen, userEvent } from '@testing-library/react-native'
import { renderReporting } from '#test/renderReporting'
import { Select } from './Select'

/**
 * The value 0 makes sure that a falsy choice still counts as selected.
 */
const DAYS = [
  { label: 'Today', value: 0 },
  { label: 'Tomorrow', value: 1 },
  { label: 'Sunday', value: 2, disabled: true },
]

/**
 * Gathers the callback, the reports and the field that the cases below inspect.
 */
function renderSelect(props: { selected?: number; disabled?: boolean } = {}) {
  const onSelect = jest.fn()
  const reports = renderReporting(
    <Select trackingId="day" testID="day" placeholder="Day" options={DAYS} onSelect={onSelect} {...props} />,
  )
  return { onSelect, reports, field: screen.getByTestId('day') }
}

test('picking an option closes the list and leaves the shown value to the caller', async () => {
  const { onSelect, reports, field } = renderSelect({ selected: 0 })
  await userEvent.press(field)
  expect(screen.getByRole('button', { name: 'Today' })).toBeSelected()

  // Sunday is disabled, so this press neither closes the list nor calls back; only the next one,
  // on Tomorrow, yields the value 1.
  await userEvent.press(screen.getByRole('button', { name: 'Sunday' }))
  await userEvent.press(screen.getByTestId('day.options.option-1'))

  expect(onSelect.mock.calls).toEqual([[1]])
  expect(screen.queryByTestId('day.options')).toBeNull()
  expect(field).toHaveTextContent('Today')
  expect(reports).toEqual(['ui_press day Select', 'ui_press day.select-item ActionListItem'])
})

test('a press outside closes the list without a choice', async () => {
  // No option has the value 9, so the field falls back to its placeholder.
  const { onSelect, reports, field } = renderSelect({ selected: 9 })
  await userEvent.press(field)
  await userEvent.press(screen.getByRole('button', { name: 'close' }))

  expect(field).toBeCollapsed()
  expect(field).toHaveTextContent('Day')
  expect(onSelect).not.toHaveBeenCalled()
  expect(reports).toContain('ui_press day.press-backdrop Popover')
})

test('a disabled select does not open', async () => {
  const { reports, field } = renderSelect({ disabled: true })
  await userEvent.press(field)

  expect(screen.queryByTestId('day.options')).toBeNull()
  // A press on a disabled field is not even reported.
  expect(reports).toEqual([])
})
