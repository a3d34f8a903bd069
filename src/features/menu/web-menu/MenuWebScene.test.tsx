/*
 * Renders the web menu in a started order and plays the page's part through `page`, which requests
 * loads, navigates, posts messages, fails and opens windows. The checks look at the address shown,
 * the basket in the store and the scripts injected into the page. Those scripts are run, so most
 * tests compare the events a page would receive and not the text of the script. A page counts as
 * listening once it has posted "web-menu-loaded" and its last navigation is no longer loading.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { phone } from '#test/phone'
import { runInPage } from '#test/runInPage'
import { renderInStartedOrder } from '#test/startedOrder'
import { webPage } from '#test/webPage'
import { MenuWebScene } from './MenuWebScene'

const SITE = 'http://localhost:4101'
const page = webPage('menu-web-scene')

/**
 * `basket` reads the store anew at each call, so a test can compare the basket before and after a
 * message.
 */
async function showMenu() {
  const app = await renderInStartedOrder(<MenuWebScene />)
  await screen.findByTestId('menu-web-scene')
  return { ...app, basket: () => getBasket(app.store.getState()) }
}

const eventsInPage = () =>
  page.injectedScripts().flatMap((script) => runInPage(script ?? '', `${SITE}/menu`).events)

test('only the menu’s own pages load, and none but they are given the order', async () => {
  const { basket } = await showMenu()
  const first = page.source().uri
  expect(first).toMatch(new RegExp(`^${SITE}/menu\\?basketId=${basket().id}&timestamp=\\d+#.+`))

  // The first two share the site's text but not its origin: an added 0 makes the port 41010, and
  // an @ turns "localhost:4101" into credentials for the host evil.test. The third is on the site,
  // but under none of the menu's paths.
  for (const url of [`${SITE}0/menu`, `${SITE}@evil.test/menu`, `${SITE}/careers`, 'https://evil.test']) {
    expect(await page.requestLoad(url)).toBe(false)
  }
  expect(await page.requestLoad('http://localhost:4102/recaptcha/frame')).toBe(true)
  expect(page.source().uri).toBe(first)

  // Refused as it stands, because it lacks the basket id. The scene then shows the same address
  // bound to the order, with its own query kept, and that one may load.
  expect(await page.requestLoad(`${SITE}/product/X?from=offer`)).toBe(false)
  await waitFor(() => expect(page.source().uri).toContain(`/product/X?from=offer&basketId=${basket().id}`))
  expect(await page.requestLoad(page.source().uri ?? '')).toBe(true)
})

test('the order is written back into the site’s addresses only', async () => {
  const { basket } = await showMenu()
  await page.navigate({ url: 'http://localhost:4102/recaptcha/frame' })
  await page.navigate({ url: `${SITE}0/menu` })
  expect(page.injectedScripts()).toEqual([])

  await page.navigate({ url: `${SITE}/basket` })
  expect(page.injectedScripts()).toEqual([expect.stringContaining(`"${SITE}/basket?basketId=${basket().id}`)])
})

test('only a basket, and only from the site, replaces the app’s', async () => {
  const { basket } = await showMenu()
  const before = basket()
  const message = { type: 'web-basket-updated', data: { ...before, total: 99 } }

  await page.post(message, 'http://localhost:4102/recaptcha/frame')
  // A bare type gets an empty object as its payload, which has no `lines` and so is no basket. The
  // next message fails for the same reason.
  await page.post('web-basket-updated')
  await page.post({ type: 'web-basket-updated', data: { id: before.id } })
  expect(basket()).toBe(before)

  await page.post(message)
  expect(basket().total).toBe(99)
})

test('a linked category waits until the page listens, and is raised once', async () => {
  const { store } = await showMenu()
  act(() => void store.dispatch(deepLinkActions.setCategoryCode('Menu.Side')))
  // A finished load is not enough, since the page has not yet said that it listens.
  await page.navigate({ loading: false })
  expect(eventsInPage()).toEqual([])

  await page.post('web-menu-loaded')
  // Loading again makes the page unready and then ready, which runs the link's effect anew. The
  // code was cleared when it was first raised, so no second event follows.
  await page.navigate({ loading: true })
  await page.navigate({ loading: false })
  expect(eventsInPage()).toEqual([
    { type: 'native-navigation', detail: { screen: 'menu', categoryCode: 'side' } },
  ])
})

test('a link that comes while the page has failed waits for the page that is loaded again', async () => {
  const { store } = await showMenu()
  await page.post('web-menu-loaded')
  await page.navigate({ loading: false })
  await page.fail()
  // The last navigation still reads as finished here. Only the failure, which made the scene
  // forget the loaded page, holds the link back.
  act(() => void store.dispatch(deepLinkActions.setCategoryCode('Menu.Side')))
  expect(eventsInPage()).toEqual([])

  await page.post('web-menu-loaded')
  expect(eventsInPage()).toHaveLength(1)
})

test('a link that comes while the pricing has failed waits for the page that takes its place', async () => {
  const { store, sandbox } = await showMenu()
  await page.post('web-menu-loaded')
  await page.navigate({ loading: false })
  sandbox.fail('validateBasket', { error: 'Down' })
  act(() => void store.dispatch(rootActions.validateBasket.request()))
  const tryAgain = await screen.findByRole('button', { name: 'Try again' })
  act(() => void store.dispatch(deepLinkActions.setCategoryCode('Menu.Side')))

  // The backend has to work again before the press, or the retry would fail as well.
  sandbox.restore()
  fireEvent.press(tryAgain)
  await screen.findByTestId('menu-web-scene')
  await page.post('web-menu-loaded')
  await page.navigate({ loading: false })
  // The later pricing can raise a basket event too, so the list may hold more than the link.
  expect(eventsInPage()).toContainEqual({
    type: 'native-navigation',
    detail: { screen: 'menu', categoryCode: 'side' },
  })
})

test('a new window that is not the nutrition page opens outside', async () => {
  await showMenu()
  await page.openWindow('https://elsewhere.test/')
  await waitFor(() => expect(phone.openedUrls).toEqual(['https://elsewhere.test/']))
})
