/*
 * Checks when the store counts as holding a later version than the running one.
 */
import { deviceInfo } from '#/platform/device-info'
import { installSandbox } from '#test/installSandbox'
import { storeHasNewerVersion } from './storeListing'

// Parts are compared as numbers, so 1.10.0 is later than 1.9.0. A bare '2' is read as 2.0.0, and a
// text without digits gives no version.
test.each([
  ['1.10.0', true],
  ['2', true],
  ['1.9.0', false],
  ['1.8.12', false],
  ['varies with device', false],
])('version "%s" in the store is newer than 1.9.0: %s', async (version, isNewer) => {
  jest.replaceProperty(deviceInfo, 'appVersion', '1.9.0')
  installSandbox().state.storeVersion = version

  expect(await storeHasNewerVersion('app', 'AU')).toBe(isNewer)
})

test('a failed look-up announces nothing', async () => {
  const sandbox = installSandbox()
  sandbox.state.storeVersion = '99'
  // Version 99 would be newer, so false can only come from the failed request.
  sandbox.drop('/store-version')

  expect(await storeHasNewerVersion('app', 'AU')).toBe(false)
})
