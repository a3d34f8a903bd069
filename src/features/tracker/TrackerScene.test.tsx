/*
 * Mounts the tracker route in the app and checks what its page can make the app do, and what the
 * app tells the page. `openTracker` renders the scene signed in and waits for the web view,
 * because the tests then act on that view. After that a test speaks as the page through `page` or
 * as the device through `phone`, and reads the outcome from the current route, the store or the
 * recorded web view commands.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { runInPage } from '#test/runInPage'
import { SignedIn } from '#test/SignedIn'
import { startOrderIn } from '#test/startedOrder'
import { webPage } from '#test/webPage'
import type { TrackerParams } from './TrackerContainer'
import { TrackerScene } from './TrackerScene'

const page = webPage('webview-tracker')
const currentRoute = () => navigationRef.getCurrentRoute()

const tracker = (token: string) => (
  <SignedIn token={token}>
    <TrackerScene />
  </SignedIn>
)

async function openTracker(params: TrackerParams, flags = {}) {
  const app = await renderInApp(tracker('secret'), {
    flags,
    route: { name: 'tracker', params },
    otherRoutes: ['home', 'login'],
  })
  await screen.findByTestId('webview-tracker')
  return app
}

test("a link's order id cannot add to the address, and back leaves only when the page has no history", async () => {
  await openTracker({ order: '7&admin=1#own', fromDeepLink: true })
  // The id holds `&`, `=` and `#`, so it has to be percent-encoded to come back as one parameter.
  // Put in raw, it would parse as `order=7` and `admin=1`, with `own` as the fragment.
  expect([...new URL(page.source().uri ?? '').searchParams]).toEqual([['order', '7&admin=1#own']])
  expect(screen.queryByRole('button', { name: /back/i })).toBeNull()

  expect(screen.getByTestId('tracker-container-webview-loading')).toBeOnTheScreen()
  await page.finishLoading()
  expect(screen.queryByTestId('tracker-container-webview-loading')).toBeNull()

  await page.navigate({ canGoBack: true })
  act(() => void phone.pressBack())
  // The page reported history, so the press becomes a `goBack` for the web view. Once it reports
  // none, the same press leaves for home.
  expect(phone.webViewCommands).toEqual([['goBack']])

  await page.navigate({ canGoBack: false })
  act(() => void phone.pressBack())
  expect(currentRoute()?.name).toBe('home')
})

test.each<[string, () => unknown]>([
  ["the header's back", () => fireEvent.press(screen.getByRole('button', { name: 'back' }))],
  ["the phone's back", () => act(() => void phone.pressBack())],
  ['"New Order"', () => fireEvent.press(screen.getByRole('button', { name: 'New Order' }))],
  ['a cancelled order', () => page.post('error-order-cancelled')],
])('%s ends an order that was paid for elsewhere, but none that was begun since', async (_, leave) => {
  const { store } = await openTracker({ order: '7' })
  const current = () => store.getState().currentOrderDetailsReducer
  // The tracker shows order 7 while the store now holds another order, so leaving must not end the
  // one in the store.
  await startOrderIn(store)
  const { orderId } = current()
  // Other details that are only half chosen.
  act(() => void store.dispatch(rootActions.selectServiceMethod({ serviceMethod: 'Delivery' })))

  await leave()
  expect(currentRoute()?.name).toBe('home')
  expect(current().interruptedOrder).toMatchObject({ orderId })

  // This time the tracker shows the store's own order, so the same way out has to end it, which
  // empties the basket header.
  act(() => navigationRef.navigate('tracker', { order: orderId }))
  await leave()
  expect(currentRoute()?.name).toBe('home')
  expect(current().basketHeaderData).toBeUndefined()
})

test.each([
  ['error-order-cancelled', { name: 'home' }],
  ['login', { name: 'login', params: { orderId: '7', redirectFrom: 'tracker', initState: 'login' } }],
])('"%s" is obeyed from the site only', async (message, route) => {
  await openTracker({ order: '7' }, { UniversalAuthentication: true })
  // The foreign origin comes first: had the message been obeyed, the route would already have
  // changed before the site's own post.
  await page.post(message, 'https://evil.test/')
  expect(currentRoute()?.name).toBe('tracker')

  await page.post(message)
  expect(currentRoute()).toMatchObject(route)
})

test('the page is told of a new token and of a sign-out', async () => {
  const { rerender } = await openTracker({ order: '7' }, { ForgeRockIdentityProvider: true })
  // Drops what was recorded while opening, so that just the two token changes are counted below.
  // The match on an array also checks its length.
  phone.webViewCommands.length = 0
  rerender(tracker('renewed'))
  rerender(tracker(''))

  expect(
    page.injectedScripts().flatMap((script) => runInPage(script, 'http://localhost:4101').events),
  ).toMatchObject([{ detail: { nativeAppAuthToken: 'renewed' } }, { detail: { nativeAppAuthToken: '' } }])
})
