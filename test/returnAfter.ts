import { act } from '@testing-library/react-native'
import { phone } from './phone'

/** The customer comes back to the app, which has stayed in memory. The clock stands still until the mocks are restored. */
export async function returnAfter(minutes: number) {
  const now = Date.now() + minutes * 60_000
  jest.spyOn(Date, 'now').mockReturnValue(now)
  await act(async () => phone.setAppState('active'))
}
