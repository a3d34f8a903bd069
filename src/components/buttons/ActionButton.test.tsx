/*
 * Checks when and how often a press on the button reaches its handler, with fake timers standing
 * in for the debounce delay.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ActionButton } from './ActionButton'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const press = () => fireEvent.press(screen.getByRole('button'))
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))

// The second tap, at 100 ms, restarts the 200 ms wait, so the call is due at 300 ms and not at
// 200. The expected `[[]]` means one call without arguments.
test('two quick taps around a redraw call the latest handler once', () => {
  const [stale, latest] = [jest.fn(), jest.fn()]
  render(<ActionButton text="Add" debounce={200} onPress={stale} />)
  press()
  wait(100)
  screen.rerender(<ActionButton text="Add" debounce={200} onPress={latest} />)
  press()

  wait(199)
  expect(latest).not.toHaveBeenCalled()
  wait(1)
  expect(latest.mock.calls).toEqual([[]])
  expect(stale).not.toHaveBeenCalled()
})

// A button that is loading still acts, and `onErrorPress` replaces `onPress` only while there is
// an error.
test.each([
  [{ disabled: true }, 0],
  [{ disabled: true, allowDisabledPress: true }, 1],
  [{ loading: true }, 1],
  [{ error: true }, 1],
  [{ error: true, onErrorPress: () => undefined }, 0],
])('with %o a press acts %i times', (props, times) => {
  const onPress = jest.fn()
  render(<ActionButton text="Add" onPress={onPress} {...props} />)
  press()
  wait(1)
  expect(onPress).toHaveBeenCalledTimes(times)
})
