import { settings } from '#/platform/settings'
import { getToggle, toggleKeys } from './getToggle'

afterEach(() => jest.restoreAllMocks())

test.each([
  ['DEV', false, toggleKeys],
  ['DEV', true, toggleKeys.filter((key) => key !== 'auto-popup')],
  ['PROD', false, ['auto-popup']],
  ['PROD', true, []],
])('in %s with end-to-end mode %s', (environment, isE2e, togglesOn) => {
  jest.replaceProperty(settings, 'ENVIRONMENT', environment)
  jest.replaceProperty(settings, 'IS_E2E', isE2e)

  expect(toggleKeys.filter(getToggle)).toEqual(togglesOn)
})
