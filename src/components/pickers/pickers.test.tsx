/*
 * Checks the pickers from the rendered component down to the arithmetic of their placement. The
 * first tests render a picker or its list, act on it and look at the reported values or the
 * animated height. The tables at the end call the placement functions directly, with rows on both
 * sides of the point where the result flips.
 */
import { fireEvent, screen, render, waitForElementToBeRemoved } from '@testing-library/react-native'
import { Animated, Dimensions } from 'react-native'
import { system } from '#/platform/system'
import { renderInApp } from '#test/renderInApp'
import { DropdownList } from './DropdownList'
import { Picker } from './Picker'
import { calcDropdownStyles, fitUnderOrAbove, maxListHeight } from './placement'

const SIZES = [
  { label: 'Small', value: 'S' },
  { label: 'Large', value: 'L' },
]
const WINDOW = { width: 400, height: 840 }

test('a new list, but not a new selection, falls back to the first item', () => {
  const onValueChange = jest.fn()
  render(<Picker items={SIZES} onValueChange={onValueChange} />)
  screen.rerender(<Picker items={SIZES} selectedValue="XL" onValueChange={onValueChange} />)
  // Only "L" is left here, so the missing "S" is replaced by "L". The "XL" before it matched
  // nothing either but came with an unchanged list, and the empty list after it has no first item
  // to report.
  screen.rerender(<Picker items={SIZES.slice(1)} selectedValue="S" onValueChange={onValueChange} />)
  screen.rerender(<Picker items={[]} selectedValue="S" onValueChange={onValueChange} />)

  expect(onValueChange.mock.calls).toEqual([['S'], ['L']])
})

test('the drop-down reports the choice and closes', async () => {
  jest.replaceProperty(system, 'os', 'ios')
  const onValueChange = jest.fn()
  await renderInApp(
    <Picker items={SIZES} selectedValue="S" onValueChange={onValueChange} useIOSDropdownPicker />,
  )

  fireEvent.press(screen.getByRole('button', { name: 'Small' }))
  fireEvent.press(screen.getByRole('radio', { name: 'Large' }))

  expect(onValueChange.mock.calls).toEqual([['L']])
  await waitForElementToBeRemoved(() => screen.queryByTestId('dropdown_picker'))
})

test('a long list grows no further than the room below its button', async () => {
  const top = Dimensions.get('window').height - 200
  await renderInApp(<DropdownList items={SIZES} placement={{ top, left: 0 }} onClosed={jest.fn()} />)
  // The spy starts after the first render, so that the last call it holds comes from the layout
  // event. The 900 reported there is more than the 200 left under the list's top.
  const resize = jest.spyOn(Animated, 'timing')
  fireEvent(screen.getByRole('radio', { name: 'Small' }), 'layout', {
    nativeEvent: { layout: { height: 900 } },
  })

  expect(resize.mock.lastCall?.[1].toValue).toBe(200)
  screen.unmount()
})

// The middle row has the button's centre exactly on the window's, 150 + 50 = 200 and 400 + 20 =
// 420, which still counts as left and upper. One unit further flips both edges: right = 400 - 151
// - 100 = 149 and bottom = 840 - 401 = 439. The heights take off the inset on the side the list
// grows towards: 840 - 448 - 34 = 358, and 840 - 439 - 47 = 354.
test.each([
  [{ left: 10, top: 50 }, { top: 98, left: 10 }, 600],
  [{ left: 150, top: 400 }, { top: 448, left: 150 }, 358],
  [{ left: 151, top: 401 }, { bottom: 439, right: 149 }, 354],
])('a button at %o opens its list at %o, at most %i high', (corner, placement, height) => {
  expect(calcDropdownStyles({ ...corner, width: 100, height: 40 }, WINDOW)).toEqual(placement)
  expect(maxListHeight(placement, WINDOW.height, { top: 47, bottom: 34 })).toBe(height)
})

// At 500 the dialog just fits, as 500 + 40 + 300 = 840, and goes to 500 + 40 + 8 = 548. At 501 it
// goes above, to 501 - 300 - 8 = 193.
test.each([
  [500, 548],
  [501, 193],
])('a button at %i puts the dialog at %i', (top, dialogTop) => {
  expect(fitUnderOrAbove({ left: 5, top, width: 100, height: 40 }, WINDOW.height, 300).top).toBe(dialogTop)
})
