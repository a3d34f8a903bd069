/*
 * Tests the account menu and its web pages within their navigator, for signed-in customers and
 * guests. The helpers build on one another: openMenu signs in and opens the menu, and openDetails
 * goes on to the details page. Tests then press buttons, post messages in the page's name or end
 * the session, and read the result from the current route, the customer token and what the
 * simulated phone recorded.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { WebViewHelper } from '#/features/web-pages/WebViewHelper'
import { MyAccountNavigator } from '#/navigation/navigators/MyAccountNavigator'
import { getCustomerToken } from '#/services/customer/customerToken'
import { GoogleAuthService } from '#/services/customer/social/GoogleAuthService'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { renderSignedIn } from '#test/renderSignedIn'
import { chooseStore } from '#test/startedOrder'
import { webPage } from '#test/webPage'

/**
 * Created before anything is rendered, so it has to look up the web view each time it is used.
 */
const page = webPage('webview-my-account')
const currentRoute = () => navigationRef.getCurrentRoute()?.name
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }))
/**
 * Signing out runs on after the press that starts it, so the token is polled until it is gone.
 */
const expectSignedOut = () => waitFor(async () => expect(await getCustomerToken()).toBeNull())

/**
 * The tests only check that home and login are reached, so those routes need no scene of their own
 * here.
 */
const routes = { scenes: { account: MyAccountNavigator }, otherRoutes: ['home', 'login'] }
const openAccount = (params?: object) =>
  act(async () => navigationRef.dispatch(CommonActions.navigate('account', params)))
/**
 * Hidden elements count too. A null therefore means that the page is gone, not just covered by
 * another screen.
 */
const accountPage = () => screen.queryByTestId('webview-my-account', { includeHiddenElements: true })

async function openMenu(flags = {}, market?: string) {
  const app = await renderSignedIn(null, { ...routes, flags, market })
  await openAccount()
  return app
}

async function openDetails(flags = {}) {
  const app = await openMenu(flags)
  press(/My Details/)
  await screen.findByTestId('webview-my-account')
  return app
}

describe('the menu', () => {
  test.each([
    ['AU', {}, ['My Details']],
    ['NZ', { 'loyalty-backend': true, MyAccountDelete: true }, ['My Details', 'Delete Account']],
    ['AU', { 'loyalty-backend': true, MyAccountPassword: true }, ['My Rewards', 'My Details', 'My Password']],
  ])('in %s with %j lists %j', async (market, flags, labels) => {
    await openMenu(flags, market)
    // The lookahead leaves out the heading "My Account", which would otherwise match as an entry.
    expect(
      screen.getAllByText(/^(My (?!Account)|Delete |Request )/).map(({ children }) => children[0]),
    ).toEqual(labels)
  })

  test("a page's address carries the order id, and a fragment without the sign-in state", async () => {
    const { store } = await openDetails()
    const { pathname, searchParams, hash } = new URL(page.source().uri ?? '')

    expect(pathname).toBe('/nativeAppMyAccount/details')
    expect(searchParams.get('basketId')).toBe(store.getState().currentOrderDetailsReducer.orderId)
    // The keys are compared as a whole list, so any addition to the fragment, such as a sign-in
    // state, fails here.
    expect(Object.keys(JSON.parse(WebViewHelper.decodeURI(hash.slice(1))) as object)).toEqual([
      'kivData',
      'nativeAppLaunchDarklyID',
    ])
  })

  // The flag decides whether a guest is sent on to the login page, but must not matter here. The
  // menu leaves before it logs out, so it is no longer in front when the session ends.
  test.each([true, false])(
    'as the modal, with NavigateMyAccountFromHeader %s, signing out goes back',
    async (NavigateMyAccountFromHeader) => {
      const { store } = await openMenu({ NavigateMyAccountFromHeader })
      await chooseStore(store)
      press('Sign Out')
      press('Confirm Sign Out')

      await expectSignedOut()
      expect(currentRoute()).toBe('subject')
    },
  )

  test('as a tab, signing out moves to the menu', async () => {
    // The menu looks at the type of its parent navigator, so a real tab navigator is needed. The
    // name storeMenu has to match the one that the menu jumps to.
    const Tabs = createBottomTabNavigator()
    await renderSignedIn(
      <Tabs.Navigator tabBar={() => null}>
        <Tabs.Screen name="myAccount" component={MyAccountNavigator} />
        <Tabs.Screen name="storeMenu">{() => null}</Tabs.Screen>
      </Tabs.Navigator>,
    )
    press('Sign Out')
    press('Confirm Sign Out')

    await expectSignedOut()
    expect(currentRoute()).toBe('storeMenu')
  })

  test('a guest is sent to the login page', async () => {
    await renderInApp(null, routes)
    await openAccount()
    await waitFor(() => expect(currentRoute()).toBe('login'))
  })
})

describe('an account page', () => {
  test.each([
    ['delete-account-successful', 'home'],
    ['invalid-webview-token', 'login'],
  ])('posting %s signs out, of Google too, and shows %s', async (message, route) => {
    // Stands in for Google's sign-out, so that no real one is attempted and the calls can be
    // counted.
    const signOutOfGoogle = jest.fn(() => Promise.resolve())
    jest.spyOn(GoogleAuthService, 'performSignOut').mockImplementation(signOutOfGoogle)
    const { store } = await openDetails()
    // Records the login as one made with Google, so that there is a Google session to end.
    act(() => void store.dispatch(rootActions.migrateLogin('customer-mia', 'Google')))
    await page.post(message)

    await expectSignedOut()
    expect(signOutOfGoogle).toHaveBeenCalledTimes(1)
    expect(currentRoute()).toBe(route)
  })

  test('closes when the session ends', async () => {
    const { store } = await openDetails()
    // The session ends from outside the page. The page closes first, which uncovers the menu, and
    // the menu then sends the guest to the login page.
    await act(async () => void store.dispatch(rootActions.clearToken()))

    await waitFor(() => expect(currentRoute()).toBe('login'))
    expect(accountPage()).toBeNull()
  })

  test('is not obeyed once the view shows another site', async () => {
    const { sandbox } = await openDetails({ ForgeRockIdentityProvider: true })
    for (const message of ['delete-account-successful', 'invalid-webview-token', 'delete-oauth-account']) {
      // The path looks like that of an account page, so only the origin tells the two apart.
      await page.post(message, 'https://evil.test/nativeAppMyAccount/delete')
    }

    expect(currentRoute()).toBe('myAccountWebView')
    expect(sandbox.requests('logout')).toEqual([])
    expect(sandbox.requests('/am/oauth2')).toEqual([])
  })

  test('is left without its fragment, which names past orders', async () => {
    await openDetails()
    const { hash } = new URL(page.source().uri ?? '')

    // The view refuses to load the address, and the phone opens it outside the app, with the
    // fragment cut off.
    expect(await page.requestLoad(`https://evil.test/${hash}`)).toBe(false)
    expect(phone.openedUrls).toEqual(['https://evil.test/'])
  })

  test('can explain a deletion until Done, and has signed out before that', async () => {
    await openDetails({ NativeAppAccountDeletedSheetIOS: true })
    await page.post('delete-account-successful')
    // The token is already gone while the sheet is still open.
    await expectSignedOut()
    // A page whose session has just ended may well post this. It must not raise an alert over the
    // sheet.
    await page.post('invalid-webview-token')
    expect(phone.alerts).toEqual([])

    press('Open Settings')
    await waitFor(() => expect(phone.openedUrls).toEqual(['App-prefs:ROOT']))
    // From here on the phone cannot open the first address, so the second press has to fall back
    // to the general settings.
    phone.unhandledSchemes = ['App-prefs']
    press('Open Settings')
    await waitFor(() => expect(phone.settingsOpened).toBe(1))

    press('Done')
    expect(currentRoute()).toBe('home')
  })

  test('turns a guest away', async () => {
    await renderInApp(null, routes)
    const params = {
      url: 'http://localhost:4101/nativeAppMyAccount/details',
      titleKey: 'AccountDetailsHeading',
    }
    // With initial set to false, the navigator puts the menu beneath the page. The menu is what
    // remains when the page closes, and it sends the guest on to the login page.
    await openAccount({ screen: 'myAccountWebView', initial: false, params })

    await waitFor(() => expect(accountPage()).toBeNull())
    expect(currentRoute()).toBe('login')
  })
})
