/*
 * Checks which buttons the stepper draws and enables for a given quantity, and how typed text
 * becomes a committed number.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Stepper } from './Stepper'

const stepper = { trackingId: 'quantity', min: 0, max: 99, onAdd: jest.fn(), onMinus: jest.fn() }

// The last column counts all buttons, enabled or not: at quantity 0 the minus button is merely
// disabled, while `collapsible` removes it.
test.each([
  [{ quantity: 0 }, ['add'], 2],
  [{ quantity: 0, collapsible: true }, ['add'], 1],
  [{ quantity: 1, destructive: true }, ['delete', 'add'], 2],
  [{ quantity: 2, destructive: true }, ['remove', 'add'], 2],
  [{ quantity: 99 }, ['remove'], 2],
])('%j can %j', (props, enabled, buttonCount) => {
  render(<Stepper {...stepper} {...props} />)

  expect(screen.getAllByRole('button')).toHaveLength(buttonCount)
  // Arrays are compared by position, so `enabled` must list the names in the order they are drawn.
  expect(screen.getAllByRole('button', { disabled: false })).toEqual(
    enabled.map((name) => screen.getByRole('button', { name })),
  )
})

// "x" holds no number, so the field goes empty and leaving it makes no call.
test.each([
  ['500', '99', [[99]]],
  ['-4', '0', [[0]]],
  ['7x', '7', [[7]]],
  ['x', '', []],
])('typing "%s" shows "%s", and only leaving the field hands it over', (typed, shown, calls) => {
  const onInputChange = jest.fn()
  render(<Stepper {...stepper} quantity={3} onInputChange={onInputChange} />)
  const field = screen.getByLabelText('number')

  fireEvent.changeText(field, typed)
  expect(field).toHaveDisplayValue(shown)
  expect(onInputChange).not.toHaveBeenCalled()

  fireEvent(field, 'blur')
  expect(onInputChange.mock.calls).toEqual(calls)
  // The test never passes a new `quantity`, so the field returns to 3 once the draft is cleared.
  expect(field).toHaveDisplayValue('3')
})
