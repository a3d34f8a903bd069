/*
 * Checks the two text fields through the rendered screen: what they report, what they pass to
 * their callers, and how the mask, the disabled state and the character limit act. Fields are
 * found by accessible name, so the tests also depend on how that name is chosen. renderReporting
 * returns the list of reports that the events add to.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import { renderReporting } from '#test/renderReporting'
import { TextField } from './TextField'
import { TextFieldArea } from './TextFieldArea'

test.each([
  ['TextField', TextField],
  ['TextFieldArea', TextFieldArea],
])('%s reports focus, change and blur, and hands each on', (name, Field) => {
  const handlers = { onFocus: jest.fn(), onChangeText: jest.fn(), onBlur: jest.fn() }
  // The empty label makes the field fall back to its placeholder for the accessible name, which
  // the lookup by "Street" relies on.
  const reports = renderReporting(<Field trackingId="street" label="" placeholder="Street" {...handlers} />)
  const input = screen.getByLabelText('Street')
  fireEvent(input, 'focus')
  fireEvent.changeText(input, 'Basil')
  fireEvent(input, 'blur')

  // One report for each event, in the order they were fired, with the tracking id and the
  // component's own name.
  expect(reports).toEqual(['ui_focus', 'ui_change_text', 'ui_blur'].map((event) => `${event} street ${name}`))
  expect(handlers.onChangeText).toHaveBeenCalledWith('Basil')
  expect(handlers.onFocus).toHaveBeenCalledTimes(1)
  expect(handlers.onBlur).toHaveBeenCalledTimes(1)
})

// The mask 999-9999 takes seven digits. In the third row the letter drops out, leaving 123456789,
// and the last two digits no longer fit. The second row keeps a hyphen that was just typed, and
// the last turns full-width digits into plain ones and drops the postal mark.
test.each([
  ['1234', '123-4'],
  ['123-', '123-'],
  ['1a23456789', '123-4567'],
  ['〒１２３－４５', '123-45'],
])('a mask turns %s into %s', (typed, formatted) => {
  const onChangeText = jest.fn()
  renderReporting(
    <TextField trackingId="postcode" label="Postcode" mask="999-9999" onChangeText={onChangeText} />,
  )
  fireEvent.changeText(screen.getByLabelText('Postcode'), typed)

  // Comparing the whole list of calls also proves that one edit calls the handler exactly once.
  expect(onChangeText.mock.calls).toEqual([[formatted]])
})

test('a masked field opens a keyboard that composes nothing', () => {
  renderReporting(<TextField trackingId="postcode" label="Postcode" mask="999-9999" />)
  expect(screen.getByLabelText('Postcode')).toHaveProp('keyboardType', 'number-pad')
})

test('a disabled field can be neither edited nor cleared', async () => {
  // One mock serves both callbacks, so a single check covers typing and clearing.
  const onChange = jest.fn()
  renderReporting(
    <TextField trackingId="street" label="Street" disabled onChangeText={onChange} onClear={onChange} />,
  )
  await userEvent.type(screen.getByLabelText('Street'), 'a')
  await userEvent.press(screen.getByRole('button', { name: 'clear' }))

  expect(onChange).not.toHaveBeenCalled()
})

test('an area with a limit counts its characters', () => {
  renderReporting(<TextFieldArea trackingId="notes" label="Notes" length={200} />)
  expect(screen.getByText('0/200')).toBeOnTheScreen()

  // "Ring twice" is ten characters, the space included; the count follows the value prop, which is
  // why a rerender is enough.
  screen.rerender(<TextFieldArea trackingId="notes" label="Notes" length={200} value="Ring twice" />)
  expect(screen.getByText('10/200')).toBeOnTheScreen()
  expect(screen.getByLabelText('Notes')).toHaveProp('maxLength', 200)
})
