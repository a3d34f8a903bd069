import { act, screen, waitFor } from '@testing-library/react-native'
import { secureStorage } from '#/platform/secure-storage'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { decodeToken, getCustomerToken } from '#/services/customer/customerToken'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderHookInApp } from '#test/renderHookInApp'
import { signedInAs } from '#test/renderSignedIn'
import { useAuthToken } from './useAuthToken'

const REVOCATION = '/am/oauth2/alpha/token/revoke'

const flags = {
  ForgeRockIdentityProvider: true,
  IdentityProviderOAuthIssuer: 'http://localhost:4103/',
  UniversalAuthentication: true,
}

const useAccount = () => ({ ...useAuthentication(), ...useCustomerAuth() })

const untouched = (url: string) => url

/** Has the customer submit the provider's form, which may be tampered with on its way there or back. */
function submitProviderPage(form: Record<string, string>, { there = untouched, back = untouched } = {}) {
  phone.browserSession = async (pageUrl) => {
    const answer = await fetch(there(pageUrl), { method: 'POST', body: new URLSearchParams(form).toString() })
    return back(answer.headers.get('location') ?? '')
  }
}

async function signedIn(moreFlags = {}) {
  const app = await renderHookInApp(useAccount, { flags: { ...flags, ...moreFlags }, prepare: signedInAs() })
  await waitFor(() => expect(app.result().isLoggedIn).toBe(true))
  return app
}

const lastPageParameters = () => Object.fromEntries(new URL(phone.inAppBrowserUrls.at(-1) ?? '').searchParams)

test("a launch knows the session's token before it has loaded the customer", async () => {
  let details = { release: () => {} }
  const { result } = await renderHookInApp(useAccount, {
    flags,
    async prepare(app) {
      await signedInAs()(app)
      details = app.sandbox.hold('customer')
    },
  })
  await waitFor(() => expect(result().accessToken).not.toBe(''))
  expect(result().authenticatedUser).toBeNull()

  details.release()
  await waitFor(() => expect(result().authenticatedUser).not.toBeNull())
})

test("the same customer's next sign-in on the site's page replaces the token", async () => {
  const { result, sandbox } = await renderHookInApp(() => ({ ...useAccount(), ...useAuthToken() }), {
    flags,
    prepare: signedInAs(),
  })
  await waitFor(() => expect(result().accessToken).not.toBe(''))

  sandbox.setClock(Date.now() + 60_000)
  const renewed = sandbox.tokenFor('customer-mia')
  expect(renewed).not.toBe(result().accessToken)
  await act(() => result().handleAuthToken(renewed))
  await waitFor(() => expect(result().accessToken).toBe(renewed))
})

test('a keychain that fails once is asked again for the token', async () => {
  const { result, store } = await signedIn()
  await waitFor(() => expect(result().accessToken).not.toBe(''))

  jest.spyOn(secureStorage, 'loadString').mockRejectedValueOnce(new Error('Busy'))
  await act(async () => void store.dispatch(rootActions.migrateLogin('customer-leo')))
  expect(result().accessToken).toBe('')
  await waitFor(() => expect(result().accessToken).not.toBe(''))
})

describe('signing in', () => {
  test('registering asks with PKCE, stores the token and reports the new account', async () => {
    const { result, sandbox, store } = await renderHookInApp(useAccount, { flags })
    submitProviderPage({ name: 'Noor', email: 'noor@example.com' })
    await act(() => result().register())

    expect(lastPageParameters()).toMatchObject({
      action: 'register',
      prompt: 'login',
      code_challenge_method: 'S256',
      redirect_uri: 'vantaros.auth://oauth2',
      scope: 'openid profile me.read',
      locale: 'en-AU',
      market: 'AU',
      orderId: store.getState().currentOrderDetailsReducer.orderId,
    })
    await waitFor(() => expect(result().authenticatedUser?.name).toBe('Noor'))
    expect(result().accessToken).toBe(await getCustomerToken())
    expect(screen.getByText('You’re logged in.')).toBeOnTheScreen()
    await waitFor(() =>
      expect(
        sandbox.events('UBO.MOBILE.Flow.Account.Login.QuickSignupAccountCreationSuccess')[0]?.properties,
      ).toMatchObject({
        app_user_id: decodeToken(result().accessToken).customerId,
        signup_location: '/nativeAppCreateAccount',
      }),
    )
  })

  test.each([
    ['State mismatch', { back: (url: string) => url.replace('state=', 'state=x') }],
    ['verifier', { there: (url: string) => url.replace(/code_challenge=..../, 'code_challenge=AAAA') }],
  ])('a forged answer signs nobody in (%s)', async (reason, tampering) => {
    const { result, sandbox } = await renderHookInApp(useAccount, { flags })
    submitProviderPage({ email: 'mia@example.com' }, tampering)
    await act(() => result().login())

    expect(await getCustomerToken()).toBeNull()
    await waitFor(() =>
      expect(JSON.stringify(sandbox.events('UBO.MOBILE.Flow.Error.Generic'))).toContain(reason),
    )
  })
})

test('only a password change that succeeds blocks the next, and only until signing out', async () => {
  const { result } = await signedIn()
  await act(() => result().updatePassword())
  submitProviderPage({ email: 'mia@example.com' })
  await act(() => result().updatePassword())
  expect(lastPageParameters().acr_values).toBe('qorupdatepassword')
  expect(phone.alerts).toEqual([])

  await act(() => result().updatePassword())
  expect(phone.alerts).toMatchObject([{ message: expect.stringContaining('already been') as string }])
  expect(phone.inAppBrowserUrls).toHaveLength(2)

  await act(() => result().logout())
  await act(() => result().updatePassword())
  expect(phone.inAppBrowserUrls).toHaveLength(3)
})

describe('signing out', () => {
  test('revokes the token at the identity provider, and leaves the backend alone', async () => {
    const { result, sandbox } = await signedIn()
    const { accessToken } = result()
    await act(() => result().logout())

    expect([...sandbox.state.revokedTokens]).toEqual([accessToken])
    expect(sandbox.requests(REVOCATION)[0]?.headers.authorization).toBe(`Basic ${btoa('vantaros-sandbox:')}`)
    expect(sandbox.requests('logout')).toEqual([])
    expect(result()).toMatchObject({ isLoggedIn: false, accessToken: '' })
    expect(await getCustomerToken()).toBeNull()
  })

  test.each(['before', 'after'])(
    'works although the keychain is locked %s the revocation',
    async (moment) => {
      const { result } = await signedIn()
      const token = await getCustomerToken()
      const read = jest.spyOn(secureStorage, 'loadString')
      if (moment === 'after') read.mockResolvedValueOnce(token)
      read.mockRejectedValueOnce(new Error('Locked'))
      await act(() => result().logout())

      expect(result().isLoggedIn).toBe(false)
      expect(await getCustomerToken()).toBeNull()
    },
  )

  test.each([
    [REVOCATION, true],
    ['logout', false],
  ])('stays signed in and says so when %s fails', async (target, ForgeRockIdentityProvider) => {
    const { result, sandbox } = await signedIn({ ForgeRockIdentityProvider })
    sandbox.fail(target, ForgeRockIdentityProvider ? { status: 500 } : { error: 'Down' })
    await act(() => result().logout())

    expect(await screen.findByText('We couldn’t log you out. Please try again.')).toBeOnTheScreen()
    expect(result().isLoggedIn).toBe(true)
    expect(await getCustomerToken()).not.toBeNull()
  })
})

test.each(['is answered', 'fails'])(
  'a revocation that %s late does not sign out whoever has signed in since',
  async (outcome) => {
    const { result, sandbox, store } = await signedIn()
    const revocation = sandbox.hold(REVOCATION)
    if (outcome === 'fails') sandbox.fail(REVOCATION, { status: 500 })
    const signOut = result().logout()
    await waitFor(() => expect(sandbox.requests(REVOCATION)).toHaveLength(1))

    submitProviderPage({ email: 'leo@example.com' })
    await act(() => result().login())
    revocation.release()
    await act(() => signOut)

    expect(store.getState().customerReducer.customerId).toBe('customer-leo')
    expect(await getCustomerToken()).toBe(result().accessToken)
    expect(screen.queryByText('We couldn’t log you out. Please try again.')).toBeNull()
  },
)

test('a cancelled deletion changes nothing; a completed one signs out at once', async () => {
  const { result } = await signedIn()
  const onComplete = jest.fn()
  await act(() => result().deleteAccount({ onComplete }))
  expect(onComplete).not.toHaveBeenCalled()
  expect(result().isLoggedIn).toBe(true)

  submitProviderPage({ email: 'mia@example.com' })
  await act(() => result().deleteAccount({ onComplete }))
  expect(onComplete).toHaveBeenCalledTimes(1)
  expect(result().isLoggedIn).toBe(false)
  expect(await getCustomerToken()).toBeNull()
})
