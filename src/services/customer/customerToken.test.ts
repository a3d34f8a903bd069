/*
 * Tests a stored customer token through its life: saved, checked, reset, and refused when it is
 * expired, unreadable or out of reach. Each test goes through the module's own functions, so
 * storage, decoding and the expiry check run together, and a refusal is expected as a result of
 * the check, not as a rejection.
 */
import { secureStorage } from '#/platform/secure-storage'
import { customerTokenExpiringIn } from '#test/customerTokenExpiringIn'
import { phone } from '#test/phone'
import {
  getCustomerId,
  resetCustomerToken,
  setCustomerToken,
  validateTokenAndGetCustomerId,
} from './customerToken'

test('a token is kept in the keychain only, until it is reset', async () => {
  const token = customerTokenExpiringIn(60)
  await setCustomerToken(token)
  expect(await validateTokenAndGetCustomerId()).toEqual({
    isAuthenticated: true,
    customerId: 'customer-1',
    token,
  })
  expect(phone.storage.size).toBe(0)

  await resetCustomerToken()
  expect(await getCustomerId()).toBeUndefined()
  expect(await validateTokenAndGetCustomerId()).toEqual({ isAuthenticated: false, customerId: '' })
})

test.each([
  [customerTokenExpiringIn(-1), 'The customer token has expired'],
  ['secret.secret.secret', 'The customer token is unreadable'],
])('a token that will not do gives a reason without quoting it (%#)', async (token, message) => {
  await setCustomerToken(token)
  expect(await validateTokenAndGetCustomerId()).toMatchObject({ isAuthenticated: false, message })
})

test('a keychain that cannot be read means signed out', async () => {
  // Only the next read fails. The check's catch turns that rejection into a message, whereas
  // getCustomerId would pass it on to its caller.
  jest.spyOn(secureStorage, 'loadString').mockRejectedValueOnce(new Error('Locked'))
  expect(await validateTokenAndGetCustomerId()).toMatchObject({ isAuthenticated: false, message: 'Locked' })
})
