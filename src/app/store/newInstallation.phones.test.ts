/*
 * Checks whether a stored customer token outlives a launch, depending on what the app finds in its
 * ordinary storage. The first launch finds no saved state, as on a new installation; a second one
 * in the same test finds what the first has saved.
 */
import { storage } from '#/platform/storage'
import { system } from '#/platform/system'
import { getCustomerToken, setCustomerToken } from '#/services/customer/customerToken'
import { customerTokenExpiringIn } from '#test/customerTokenExpiringIn'
import { createAppStore } from './createAppStore'

/** Launches with a token in the keychain, and tells whether the app could still sign in with it. */
async function keepsToken() {
  await setCustomerToken(customerTokenExpiringIn(3600))
  const { restored, persistor } = createAppStore()
  await restored
  // Saves the state at once, so that the next launch can tell that this installation is not new.
  await persistor.flush()
  return (await getCustomerToken()) !== null
}

test('an installation on iOS does not take over the token that a deleted one has left, and keeps its own', async () => {
  expect(await keepsToken()).toBe(system.os === 'android')
  expect(await keepsToken()).toBe(true)
})

test('the token stays when storage cannot be read', async () => {
  // A failed read does not show that the installation is new, so the token has to stay on both
  // platforms.
  jest.spyOn(storage, 'loadString').mockRejectedValueOnce(new Error('Locked'))
  expect(await keepsToken()).toBe(true)
})
