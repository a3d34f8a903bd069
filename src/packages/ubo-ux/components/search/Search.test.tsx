/*
 * Covers what the search field reports, when typing counts as a new edit, and when the clear
 * button is offered. The new edit case also runs against the text field, so that the two keep
 * behaving alike.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import { useState } from 'react'
import { renderReporting } from '#test/renderReporting'
import { TextField } from '../text-field/TextField'
import { Search } from './Search'

const suffix = { icon: 'map', accessibilityLabel: 'Map' } as const

test('reports edits and its buttons, but not the focus', async () => {
  const reports = renderReporting(
    <Search trackingId="find" placeholder="Suburb" value="Ba" onClear={jest.fn()} suffix={suffix} />,
  )
  // The placeholder doubles as the accessible name of the input.
  const input = screen.getByRole('searchbox', { name: 'Suburb' })
  fireEvent(input, 'focus')
  fireEvent.changeText(input, 'Bas')
  await userEvent.press(screen.getByRole('button', { name: 'clear' }))
  await userEvent.press(screen.getByRole('button', { name: 'Map' }))

  // The focus event fired above leaves no entry, and each button reports under an id derived from
  // the field's own.
  expect(reports).toEqual([
    'ui_change_text find Search',
    'ui_press find.clear ButtonIcon',
    'ui_press find.action-suffix ButtonIcon',
  ])
})

test.each([
  ['Search', Search],
  ['TextField', TextField],
])('in a %s, typing after the clear button is a new edit', async (_, Field) => {
  // Holds the text in state, so that clearing really empties the field before the next keystroke.
  function Clearable() {
    const [text, setText] = useState('Ba')
    return <Field trackingId="find" value={text} onChangeText={setText} onClear={() => setText('')} />
  }
  const reports = renderReporting(<Clearable />)
  const input = screen.getByDisplayValue('Ba')
  fireEvent.changeText(input, 'Bas')
  await userEvent.press(screen.getByRole('button', { name: 'clear' }))
  fireEvent.changeText(input, 'O')
  fireEvent.changeText(input, 'Ol')

  // "Bas" is the first edit. After the clear, "O" starts the second and "Ol" merely continues it,
  // so four events on the field give two reports.
  expect(reports.filter((report) => report.startsWith('ui_change_text'))).toHaveLength(2)
})

test.each([
  { value: '', disabled: false },
  { value: 'Basil', disabled: true },
])('offers nothing to clear with %j', (state) => {
  // The suffix button stays in both cases and only follows the disabled state.
  renderReporting(<Search trackingId="find" onClear={jest.fn()} suffix={suffix} {...state} />)

  expect(screen.queryByRole('button', { name: 'clear' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Map', disabled: state.disabled })).toBeOnTheScreen()
})
