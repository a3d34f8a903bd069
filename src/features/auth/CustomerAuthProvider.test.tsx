import { act, waitFor } from '@testing-library/react-native'
import type { GraphQLFormattedError } from 'graphql'
import { settings } from '#/platform/settings'
import { type Customer, useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { getCustomerToken, setCustomerToken } from '#/services/customer/customerToken'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { rootActions } from '#/state/rootActions'
import { selectIsSessionChecked } from '#/state/selectors/sessionSelectors'
import { customerTokenExpiringIn } from '#test/customerTokenExpiringIn'
import { renderHookInApp } from '#test/renderHookInApp'
import { signedInAs } from '#test/renderSignedIn'
import type { Sandbox } from '../../../sandbox/createSandbox'

// They change no outcome, and take seconds.
beforeEach(() => jest.replaceProperty(settings, 'APOLLO_RETRY_ENABLED', false))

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

test('a session goes on at launch, while its customer is looked up', async () => {
  let answer = () => {}
  const { result } = await launchWithToken((sandbox) => (answer = sandbox.hold('customer').release))
  await waitFor(() => expect(result()).toMatchObject({ isVerifyingAuthStatus: true, isLoggedIn: true }))
  expect(result().authenticatedUser).toBeNull()

  answer()
  await waitFor(() => expect(result().isVerifyingAuthStatus).toBe(false))
  expect(result().authenticatedUser?.name).toBe('Mia Rossi')
})

test('an answer that lands after signing out is dropped', async () => {
  let answer = () => {}
  const { result, store } = await launchWithToken((sandbox) => (answer = sandbox.hold('customer').release))
  await waitFor(() => expect(result().isVerifyingAuthStatus).toBe(true))

  await act(async () => void store.dispatch(rootActions.logout.success({})))
  answer()
  await waitFor(() => expect(result().isVerifyingAuthStatus).toBe(false))
  act(() => void store.dispatch(rootActions.migrateLogin('customer-leo')))
  expect(result()).toMatchObject({ isLoggedIn: true, authenticatedUser: null })
})

test('an expired token is reported and deleted without asking the backend', async () => {
  const { sandbox } = await launchWithToken(() => setCustomerToken(customerTokenExpiringIn(-60)))

  await waitFor(() =>
    expect(infoReports(sandbox)).toEqual(['CustomerAuthProvider: The customer token has expired']),
  )
  expect(await getCustomerToken()).toBeNull()
  expect(sandbox.requests('customer')).toEqual([])
})

const failWith = (failure: Parameters<Sandbox['fail']>[1]) => (sandbox: Sandbox) =>
  sandbox.fail('customer', failure)

test.each<[string, boolean, (sandbox: Sandbox) => unknown]>([
  ['no answer', true, (sandbox) => sandbox.drop('customer')],
  ['a server error', true, failWith({ status: 503 })],
  ['too many requests', true, failWith({ status: 429 })],
  ['a web page', true, failWith({ body: '<h1>Back soon</h1>', contentType: 'text/html' })],
  ['an error', true, failWith({ error: 'Down' })],
  ['a call for an update', true, failWith({ error: 'Old', code: 'APP_UPDATE_REQUIRED', status: 401 })],
  ['a 401', false, failWith({ error: 'Not yours', status: 401 })],
  ["GraphQL's refusal", false, failWith({ error: 'Not yours', code: 'UNAUTHENTICATED' })],
  ['no such customer', false, failWith({ data: { customer: null } })],
])('after %s to the details request, whether the session goes on is %s', async (_, goesOn, arrange) => {
  const { result, store } = await launchWithToken(arrange)

  await waitFor(() => expect(selectIsSessionChecked(store.getState())).toBe(true))
  expect(result().isLoggedIn).toBe(goesOn)
  expect((await getCustomerToken()) !== null).toBe(goesOn)
})

test.each<[string, string | undefined, (customer: Customer) => unknown]>([
  ['loyalty', 'Mia Rossi', (customer) => (customer.loyalty = null)],
  ['phoneNumber', undefined, (customer) => (customer.phoneNumber = null)],
])('with an error for their %s the customer is known as %s', async (field, name, lose) => {
  const { result, store } = await launchWithToken((sandbox) =>
    sandbox.edit<{ customer: Customer }>('customer', ({ customer }, errors) => {
      lose(customer)
      // What the service behind the field refuses is not the customer's token.
      errors.push({ message: 'Down', path: ['customer', field], extensions: { code: 'UNAUTHENTICATED' } })
    }),
  )

  await waitFor(() => expect(selectIsSessionChecked(store.getState())).toBe(true))
  expect(result()).toMatchObject({ isLoggedIn: true })
  expect(result().authenticatedUser?.name).toBe(name)
})

test.each<[string, string | undefined, Partial<Customer>, GraphQLFormattedError[]]>([
  ['takes the addresses as they are', '21 Wattle Street', {}, []],
  ['takes none', undefined, { addresses: [] }, []],
  [
    'keeps those that cannot be read',
    'Old',
    { addresses: [] },
    [{ message: 'Down', path: ['customer', 'addresses'] }],
  ],
  ['keeps those that may not have been read', 'Old', { addresses: [] }, [{ message: 'Down' }]],
  [
    'takes them though the points cannot be read',
    undefined,
    { addresses: [] },
    [{ message: 'Down', path: ['customer', 'loyalty'] }],
  ],
])('a launch %s', async (_case, listed, changes, failures) => {
  const { store } = await renderHookInApp(useSubject, {
    async prepare(app) {
      await signedInAs()(app)
      app.store.dispatch(rootActions.addCustomerStoredAddresses([{ displayAddress: 'Old', saved: true }]))
      app.sandbox.state.data.customers[0]!.addresses[0]!.displayAddress = '21 Wattle Street'
      app.sandbox.edit<{ customer: Customer }>('customer', ({ customer }, errors) => {
        Object.assign(customer, changes)
        errors.push(...failures)
      })
    },
  })
  await waitFor(() => expect(selectIsSessionChecked(store.getState())).toBe(true))
  await act(() => new Promise((resume) => setTimeout(resume, 200)))
  expect(store.getState().customerReducer.addresses[0]?.displayAddress).toBe(listed)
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
