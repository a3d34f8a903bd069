/*
 * Checks the app's web view from both sides: which data its pages receive, and which loads,
 * failures and messages it accepts. The bridge data is read in its two forms, the address fragment
 * shown by `Fragment` and the start script run by `runInPage`. The other tests play the server or
 * the page through `page`, then look at the screen, the route, the alerts or the opened addresses.
 * `open` waits for the view, which has to be there before `page` is used.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import * as v from 'valibot'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { runInPage } from '#test/runInPage'
import { SignedIn } from '#test/SignedIn'
import { webPage } from '#test/webPage'
import { NativeAppWebView } from './NativeAppWebView'
import { useWebViewParams } from './useWebViewParams'
import { WebViewHelper } from './WebViewHelper'

const SITE = 'http://localhost:4101'
const page = webPage('page')

function Fragment() {
  return <Text testID="fragment">{useWebViewParams()}</Text>
}

const fragment = () => v.parse(v.string(), screen.getByTestId('fragment').props.children)
/**
 * The first character is the `#`, which is not part of the encoded record.
 */
const bridgeRecord = () =>
  v.parse(v.looseObject({}), JSON.parse(WebViewHelper.decodeURI(fragment().slice(1))))

async function open(flags = {}) {
  const onMessage = jest.fn()
  const app = await renderInApp(
    <SignedIn token="secret">
      <Fragment />
      <NativeAppWebView
        testID="page"
        source={{ uri: `${SITE}/nativeAppLogin/` }}
        onMessage={onMessage}
        opensAdvertLinks
      />
    </SignedIn>,
    { flags, otherRoutes: ['home'] },
  )
  await screen.findByTestId('page')
  return { ...app, onMessage }
}

test('without flags, pages learn that someone is signed in but get no token', async () => {
  const { store } = await open()
  act(() => {
    store.dispatch(rootActions.migrateLogin('customer-mia'))
    store.dispatch(rootActions.OTWebHandover('var OTExternalConsent = {"note":"同意します"}'))
  })

  // The exact count makes a field that is added to the record fail here, so that nothing new
  // reaches pages unnoticed.
  expect(Object.keys(bridgeRecord())).toHaveLength(8)
  expect(bridgeRecord()).toMatchObject({
    nativeAppLoggedIn: true,
    nativeAppLoadedAt: null,
    OTExternalConsent: { note: '同意します' },
  })
  // The parser would percent-encode characters that a fragment cannot hold, so an unchanged hash
  // shows that the record survives the address, Japanese note included.
  expect(new URL(SITE + fragment()).hash).toBe(fragment())

  // The script differs from the record in one point: an unset `nativeAppLoadedAt` is null in the
  // record but no global at all.
  const { globals } = runInPage(page.startScript(), SITE)
  expect(globals).toMatchObject({ nativeAppPlatform: 'AndroidApp', nativeAppLoggedIn: true })
  expect(globals).not.toHaveProperty('nativeAppAuthToken')
  expect(globals).not.toHaveProperty('nativeAppLoadedAt')
})

test('flags add the token, the order-event session and the original store', async () => {
  const { store } = await open({
    ForgeRockIdentityProvider: true,
    IsKivVersionThreeEnabled: true,
    ShowAlternativeDeliveryStores: true,
  })
  const kivData = { id: store.getState().currentOrderDetailsReducer.advanceOrderId }

  await waitFor(() =>
    expect(bridgeRecord()).toMatchObject({ nativeAppAuthToken: 'secret', kivData, originalStoreNo: null }),
  )
  // The token takes the place of the signed-in mark, so a page gets one or the other.
  expect(bridgeRecord()).not.toHaveProperty('nativeAppLoggedIn')
  expect(runInPage(page.startScript(), SITE).globals).toMatchObject({
    nativeAppAuthToken: 'secret',
    nativeAppKivData: kivData,
  })
  // This address starts with the site's text, but everything before the `@` is user information
  // and the host is evil.test. A check by prefix would hand the token over.
  const outside = runInPage(page.startScript(), `${SITE}@evil.test`).globals
  expect(outside).not.toHaveProperty('nativeAppAuthToken')
  expect(outside).not.toHaveProperty('nativeAppKivData')
})

test.each([
  ['has loaded', () => page.finishLoading()],
  ['speaks', () => page.post('details')],
])('a spinner stands in for the first page until it %s', async (_, arrive) => {
  await open()
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen()
  await arrive()
  expect(screen.queryByLabelText('Loading')).toBeNull()
})

test('a server’s error page gives way to another try in a new view, until another page has loaded', async () => {
  await open()
  const tryAgain = () => screen.queryByRole('button', { name: 'Try Again' })
  // Errors below 500 are not counted as failures, so the page that came with the 404 is shown.
  await page.answerWith(404)
  await page.finishLoading()
  expect(tryAgain()).toBeNull()

  // The order matters: the error is only noted when the server answers, and judged when the load
  // of that same address ends.
  await page.answerWith(503)
  await page.finishLoading()
  const failedView = page.view()
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }))
  // Trying again mounts a new view instead of reloading the old one, and the spinner returns with
  // it.
  expect(page.view()).not.toBe(failedView)
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen()

  await page.answerWith(503)
  await page.finishLoading()
  expect(tryAgain()).toBeOnTheScreen()
  // Only the refused address counts as failed, so the end of a load at another one removes the
  // failure.
  await page.finishLoading(`${SITE}/nativeAppCreateAccount/`)
  expect(tryAgain()).toBeNull()
})

test('a page that speaks is no failure, whatever status it came with', async () => {
  await open()
  await page.answerWith(500)
  // The message arrives between the 500 and the end of the load, and wipes the noted error before
  // it is judged.
  await page.post('details')
  await page.finishLoading()
  expect(screen.queryByRole('button', { name: 'Try Again' })).toBeNull()
})

test('of the ordering site only the app pages load; any other sends the customer home', async () => {
  await open()
  expect(await page.requestLoad(`${SITE}/trackers?order=1`)).toBe(true)
  expect(await page.requestLoad('https://legal.example/privacy')).toBe(true)
  expect(phone.alerts).toEqual([])

  // The path starts like the tracker's but resolves to `/admin`, so it has to be judged after the
  // dots are resolved.
  expect(await page.requestLoad(`${SITE}/tracker/../admin`)).toBe(false)
  expect(phone.alerts).toMatchObject([{ message: 'Fail to load the url, redirecting back to app.' }])
  expect(navigationRef.getCurrentRoute()?.name).toBe('home')
})

test("another app's address leaves the web view, and the phone's own files go nowhere", async () => {
  await open()
  // Both loads are refused, but only the `tel:` address is passed on to the phone.
  expect(await page.requestLoad('tel:131000')).toBe(false)
  expect(await page.requestLoad('file:///data/token')).toBe(false)
  expect(phone.openedUrls).toEqual(['tel:131000'])
})

test('an outside page is heard only when it asks to open a web link', async () => {
  const { onMessage } = await open()
  const advertLink = (url: string) => ({
    type: 'rokt-navigation-request',
    data: { event: 'LINK_NAVIGATION_REQUEST', body: { url } },
  })

  // Of the four posts, the first is dropped for its origin and the second opens its link despite
  // it. The third comes from the site, yet its link is no web address, so it is neither opened nor
  // passed on. Only the fourth reaches `onMessage`.
  await page.post('error', 'https://adverts.example/')
  await page.post(advertLink('https://shop.example/'), 'https://adverts.example/')
  await page.post(advertLink('vantaros://tracker?order=1'))
  await page.post('details')

  expect(onMessage.mock.calls).toEqual([['details']])
  expect(phone.openedUrls).toEqual(['https://shop.example/'])
})
