/*
 * Stores an earlier block, then checks that a later plain denial still counts as blocked on
 * Android alone.
 */
import { system } from '#/platform/system'
import { rememberIfBlocked, saveUserBLockedLocation } from './blockedLocation'

test('only on Android does an earlier block outlast a plain denial', async () => {
  await saveUserBLockedLocation(true)

  expect(await rememberIfBlocked('denied')).toBe(system.os === 'android')
})
