import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getCustomerToken } from '#/services/customer/customerToken'
import { navigate, navigationRef } from '#/services/routing/navigationRef'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { signedInAs } from '#test/renderSignedIn'
import { runInPage } from '#test/runInPage'
import { webPage } from '#test/webPage'
import { previousRoute } from './login/useAuthPreviousRoutes'
import { LoginScene, type LoginParams } from './LoginScene'

const SITE = 'http://localhost:4101'
const page = webPage('webview-login')
const currentRoute = () => navigationRef.getCurrentRoute()?.name

async function goToLogin(flags = {}, params?: LoginParams) {
  const app = await renderInApp(null, {
    flags: { customers: true, ...flags },
    scenes: { login: LoginScene },
    otherRoutes: ['menuTabNavigator'],
  })
  await act(async () => navigate('login', params))
  return app
}

async function openLogin(...route: Parameters<typeof goToLogin>) {
  const app = await goToLogin(...route)
  await screen.findByTestId('webview-login')
  return app
}

test.each([
  [false, undefined, '/nativeAppLogin/'],
  [false, { initState: 'register', orderId: 'a' }, '/nativeAppCreateAccount/'],
  [true, { initState: 'register', orderId: 'a&b#c' }, '/nativeAppCreateAccount/?order=a%26b%23c'],
] as const)(
  'with universal authentication %s, %j loads %s',
  async (UniversalAuthentication, params, path) => {
    await openLogin({ UniversalAuthentication }, params)
    expect(page.source().uri).toBe(SITE + path)
  },
)

test('it closes at once where there are no accounts', async () => {
  await goToLogin({ customers: false })
  expect(currentRoute()).toBe('subject')
})

test('it closes under the menu when the customer signs in from there', async () => {
  const app = await openLogin()
  await act(async () => navigate('menuTabNavigator'))
  await act(() => signedInAs()(app))

  await waitFor(() => expect(navigationRef.getRootState()?.routes).toHaveLength(2))
  expect(currentRoute()).toBe('menuTabNavigator')
})

test("a provider's token reaches only the site, whose own token then signs in with that provider", async () => {
  const { sandbox, store } = await openLogin()
  await page.post({ provider: 'Google' })
  await act(async () => phone.answerAlert('Continue'))

  const [script] = page.injectedScripts()
  expect(runInPage(script, `${SITE}/nativeAppLogin/`).events).toEqual([
    {
      type: 'message',
      data: '{"provider":"Google","providerToken":"sandbox-google-token"}',
      targetOrigin: SITE,
    },
  ])
  expect(runInPage(script, 'https://evil.test/').events).toEqual([])

  await page.post({ route: '/nativeAppLogin', idToken: sandbox.tokenFor('customer-mia') })
  await waitFor(() => expect(currentRoute()).toBe('subject'))
  expect(store.getState().accountReducer).toMatchObject({
    currentSignInProvider: 'Google',
    authMethod: 'login',
  })
})

test('a customer who cannot be loaded is told so, and is not signed in', async () => {
  const { sandbox, store } = await openLogin()
  sandbox.fail('customer', { error: 'Down' })
  await page.post({ route: '/nativeAppLogin', idToken: sandbox.tokenFor('customer-mia') })

  await screen.findByText('We couldn’t confirm your login. Please log in again.')
  expect(store.getState().customerReducer.customerId).toBeUndefined()
  await waitFor(async () => expect(await getCustomerToken()).toBeNull())
  expect(currentRoute()).toBe('subject')
})

test('a cancelled social sign-in shows nothing, and a failed one its code', async () => {
  await openLogin()
  await page.post({ route: 'appleIdSignIn' })
  await act(async () => phone.answerAlert('Cancel'))
  expect(screen.queryByText(/An error has occurred/)).toBeNull()

  await page.post({ provider: 'Myspace' })
  expect(await screen.findByText('AUTH_SERVICE_NOT_FOUND: An error has occurred!')).toBeOnTheScreen()
  expect(page.injectedScripts()).toEqual([])
})

test('messages of outside pages, plain words and unreadable tokens do nothing', async () => {
  const { sandbox } = await openLogin()
  await page.post({ idToken: sandbox.tokenFor('customer-leo') }, 'https://evil.test/nativeAppLogin/')
  await page.post({ provider: 'Google' }, 'https://evil.test/')
  await page.post('hello')
  await page.post({ idToken: 'nonsense' })

  expect(phone.alerts).toEqual([])
  expect(await getCustomerToken()).toBeNull()
  expect(currentRoute()).toBe('login')
})

test.each([
  [true, 'http://localhost:4102/legal/privacy?from=login', true, 'login'],
  [true, 'http://localhost:4102/legal/privacy', false, 'subject'],
  [true, `${SITE}/nativeAppCreateAccount/`, true, 'subject'],
  [false, `${SITE}/nativeAppCreateAccount/`, true, 'login'],
  [false, `${SITE}/nativeAppLogin/`, false, 'subject'],
])(
  'with universal authentication %s, back from %s (history: %s) ends on %s',
  async (UniversalAuthentication, url, canGoBack, route) => {
    await openLogin({ UniversalAuthentication })
    await page.navigate({ url, canGoBack })
    act(() => void phone.pressBack())

    expect(currentRoute()).toBe(route)
    expect(phone.webViewCommands).toEqual(route === 'login' ? [['goBack']] : [])
  },
)

test('back leaves a page that is tried again, whose new view has no history', async () => {
  await openLogin()
  await page.navigate({ url: `${SITE}/nativeAppCreateAccount/`, canGoBack: true })
  await page.answerWith(503)
  await page.finishLoading()
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }))
  act(() => void phone.pressBack())
  expect(currentRoute()).toBe('subject')
})

test.each([
  [['home', 'myAccountModal', 'login'], 'home'],
  [['myAccountModal', 'login'], 'myAccountModal'],
  [['home', 'payment', 'login'], 'payment'],
  [['login'], null],
])('after the routes %j the customer came from %s', (names, origin) => {
  expect(previousRoute(names.map((name) => ({ name, key: `${name}-1` })))).toBe(origin)
})
