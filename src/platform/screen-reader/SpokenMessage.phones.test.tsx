import { act } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { SpokenMessage } from './SpokenMessage'

const saying = (...messages: string[]) =>
  messages.map((message, index) => <SpokenMessage key={index} texts={[message, undefined]} />)

test('a message is said once wherever it shows, and again when it has changed or been away', async () => {
  const { rerender } = await renderInApp(saying('Refused', 'Refused'))
  rerender(saying('Refused', 'Refused', 'Refused'))
  expect(phone.spoken).toEqual(['Refused'])

  rerender(saying('Expired', 'Refused'))
  rerender(saying('', ''))
  rerender(saying('Refused', ''))
  expect(phone.spoken).toEqual(['Refused', 'Expired', 'Refused'])
})

test('what appears beneath another screen is said once the customer is back there', async () => {
  const { rerender } = await renderInApp(saying('Loading failed'), { otherRoutes: ['quickCart'] })
  act(() => navigationRef.navigate('quickCart'))
  rerender(saying('Loading failed', 'No address found'))
  expect(phone.spoken).toEqual(['Loading failed'])

  act(() => navigationRef.goBack())
  expect(phone.spoken).toEqual(['Loading failed', 'No address found'])
})
