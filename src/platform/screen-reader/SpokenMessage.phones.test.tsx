/*
 * Checks what a phone speaks, and how often, as `SpokenMessage` elements appear, change and go.
 * Each test opens a screen, swaps the messages on it under fake timers and compares the whole of
 * `phone.spoken`, so an extra announcement fails it too.
 */
import { act } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { SpokenMessage } from './SpokenMessage'

async function openScreen() {
  const { rerender } = await renderInApp(null, { otherRoutes: ['quickCart'] })
  jest.useFakeTimers()
  // Matches the component's settling time, so one step fires the timers that the last render set.
  const settle = () => act(() => jest.advanceTimersByTime(500))

  function show(...messages: string[]) {
    rerender(messages.map((message, index) => <SpokenMessage key={index} texts={[message, undefined]} />))
    settle()
  }
  return { show, settle, rerender }
}

afterEach(() => jest.useRealTimers())

test('a message is said once although two places show it, and again for each new one', async () => {
  const { show, rerender } = await openScreen()
  // Replaced before the clock moves, so its timer is cleared and it is never spoken.
  rerender(<SpokenMessage texts={['Harbourside']} />)
  show('Refused', 'Refused')
  show('Refused', 'Refused', '')
  expect(phone.spoken).toEqual(['Refused'])

  // The first place turns to "Expired" and the third from empty to "Refused", so both are spoken;
  // the second is unchanged and stays silent.
  show('Expired', 'Refused', 'Refused')
  show('', '')
  show('Refused', '')
  expect(phone.spoken).toEqual(['Refused', 'Expired', 'Refused', 'Refused'])
})

test('what appears beneath another screen or app is said once the customer is back there', async () => {
  const { show, settle } = await openScreen()
  show('Loading failed')
  act(() => navigationRef.navigate('quickCart'))
  show('Loading failed', 'No address found')
  act(() => phone.setAppState('background'))
  act(() => navigationRef.goBack())
  settle()
  expect(phone.spoken).toEqual(['Loading failed'])

  act(() => phone.setAppState('active'))
  settle()
  expect(phone.spoken).toEqual(['Loading failed', 'No address found'])
})
