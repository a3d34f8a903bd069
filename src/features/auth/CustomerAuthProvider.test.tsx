import { act, waitFor } from '@testing-library/react-native'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { getCustomerToken, setCustomerToken } from '#/services/customer/customerToken'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { customerTokenExpiringIn } from '#test/customerTokenExpiringIn'
import { renderHookInApp } from '#test/renderHookInApp'
import { signedInAs } from '#test/renderSignedIn'
import type { Sandbox } from '../../../sandbox/createSandbox'

const useSubject = () => ({ ...useCustomerAuth(), flags: useLaunchDarkly() })

function launchWithToken(arrange: (sandbox: Sandbox) => unknown) {
  return renderHookInApp(useSubject, {
    async prepare(app) {
      await signedInAs()(app)
      await arrange(app.sandbox)
    },
  })
}

const infoReports = (sandbox: Sandbox) =>
  sandbox.events('UBO.MOBILE.Flow.Account.AuthenticationInfo').map(({ properties }) => properties.message)

test('a stored token is verified, and signs its customer in', async () => {
  let answer = () => {}
  const { result } = await launchWithToken((sandbox) => (answer = sandbox.hold('customer').release))
  await waitFor(() => expect(result()).toMatchObject({ isVerifyingAuthStatus: true, isLoggedIn: false }))

  answer()
  await waitFor(() => expect(result()).toMatchObject({ isVerifyingAuthStatus: false, isLoggedIn: true }))
  expect(result().authenticatedUser?.name).toBe('Mia Rossi')
})

test('an answer that lands after signing out is dropped', async () => {
  let answer = () => {}
  const { result } = await launchWithToken((sandbox) => (answer = sandbox.hold('customer').release))
  await waitFor(() => expect(result().isVerifyingAuthStatus).toBe(true))

  act(() => result().setCustomerDetails(null))
  answer()
  await waitFor(() => expect(result().isVerifyingAuthStatus).toBe(false))
  expect(result().isLoggedIn).toBe(false)
})

test('an expired token is reported and deleted without asking the backend', async () => {
  const { sandbox } = await launchWithToken(() => setCustomerToken(customerTokenExpiringIn(-60)))

  await waitFor(() =>
    expect(infoReports(sandbox)).toEqual(['CustomerAuthProvider: The customer token has expired']),
  )
  expect(await getCustomerToken()).toBeNull()
  expect(sandbox.requests('customer')).toEqual([])
})

test.each<[string, boolean, (sandbox: Sandbox) => unknown]>([
  ['no answer', true, (sandbox) => sandbox.drop('customer')],
  ['a server error', true, (sandbox) => sandbox.fail('customer', { status: 503 })],
  ['a refusal', false, (sandbox) => sandbox.fail('customer', { error: 'Not yours' })],
])('after %s to the details request, whether the token is kept is %s', async (_, isKept, arrange) => {
  const { result, sandbox } = await launchWithToken(arrange)

  await waitFor(() => expect(infoReports(sandbox)).toEqual([expect.stringContaining('query failed - ')]))
  expect(result().isLoggedIn).toBe(false)
  expect((await getCustomerToken()) !== null).toBe(isKept)
})

test('a refusal that lands after a new sign-in leaves that session alone', async () => {
  let answer = () => {}
  const { result, sandbox } = await launchWithToken((sandbox) => {
    answer = sandbox.hold('customer').release
    sandbox.fail('customer', { status: 401 })
  })
  await waitFor(() => expect(result().isVerifyingAuthStatus).toBe(true))

  const token = sandbox.tokenFor('customer-leo')
  await act(() => setCustomerToken(token))
  answer()
  await waitFor(() => expect(result().isVerifyingAuthStatus).toBe(false))
  expect(await getCustomerToken()).toBe(token)
})

test('the late arrival of the identity-provider flag is no change, but a later difference signs out', async () => {
  const { result, sandbox } = await launchWithToken((sandbox) => {
    sandbox.setFlags({ ForgeRockIdentityProvider: true })
    sandbox.drop('/flags')
  })
  await waitFor(() => expect(result().isLoggedIn).toBe(true))
  expect(result().flags.hasValues).toBe(false)

  sandbox.restore('/flags')
  act(() => result().flags.update())
  await waitFor(() => expect(result().flags.hasValues).toBe(true))
  expect(result().isLoggedIn).toBe(true)
  expect(await getCustomerToken()).not.toBeNull()

  sandbox.setFlags({ ForgeRockIdentityProvider: false })
  act(() => result().flags.update())
  await waitFor(() => expect(result().isLoggedIn).toBe(false))
  expect(await getCustomerToken()).toBeNull()
})
