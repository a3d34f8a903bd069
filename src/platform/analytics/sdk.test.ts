import { setUserProperty } from '@react-native-firebase/analytics'
import { analyticsService } from './sdk'

jest.mock('@react-native-firebase/perf', () => ({}))
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => 'analytics',
  // Android answers from its main thread, which may be busy for a long time.
  setAnalyticsCollectionEnabled: () => new Promise(() => {}),
  setUserProperty: jest.fn(),
}))

test('a user property is told once, and again from the moment that collection is turned on', async () => {
  await analyticsService.setUserProperty('market', 'DE')
  await analyticsService.setUserProperty('market', 'DE')
  expect(setUserProperty).toHaveBeenCalledTimes(1)

  void analyticsService.setAnalyticsCollectionEnabled(true)
  await analyticsService.setUserProperty('market', 'DE')
  expect(setUserProperty).toHaveBeenCalledTimes(2)
})
