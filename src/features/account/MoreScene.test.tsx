/*
 * Tests the scenes behind the "more" menu: its entries, the licence pages, the lines that can be
 * copied, the order ids and the choice of language. Results are read from the simulated phone,
 * which records opened addresses, alerts and the clipboard, or from the current route and the
 * reported events.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { shippedFiles } from '#/platform/shipped-files'
import { system } from '#/platform/system'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { chooseStore } from '#test/startedOrder'
import { webPage } from '#test/webPage'
import { LanguageScene } from './LanguageScene'
import { MoreScene } from './MoreScene'
import { OrderIdsScene } from './OrderIdsScene'
import { WebViewScene } from './WebViewScene'

/**
 * Waits for the button, so it can follow a step that draws it later.
 */
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }))

/**
 * The web view scene is registered as well, since the licence entries open it. Waiting for "Order
 * IDs" makes sure that the entries are drawn before a test queries them without waiting.
 */
async function openMore(market: string, flags = {}) {
  const app = await renderInApp(<MoreScene />, { market, flags, scenes: { webView: WebViewScene } })
  await screen.findByText('Order IDs')
  return app
}

// This also puts back the operating system that a test has replaced.
afterEach(() => jest.restoreAllMocks())

test.each([
  ['AU', 'android', {}, []],
  ['BE', 'android', { NativeAppDebugFeatureFlags: true }, ['Cookie Settings', 'Language', 'Debug']],
  ['AU', 'ios', { NativeAppLicenses: true }, ['Open Source Licenses', 'iOS Licenses']],
  ['AU', 'android', { NativeAppLicenses: true }, ['Open Source Licenses', 'Android Licenses']],
] as const)('%s on %s with %j adds the entries %j', async (market, os, flags, labels) => {
  jest.replaceProperty(system, 'os', os)
  await openMore(market, flags)

  // The pattern names only the entries that depend on market, platform or flags. The lists are
  // compared whole, so the order of the entries matters and an unexpected one fails the test.
  const optional = screen.queryAllByText(
    /^(Cookie Settings|Language|Impressum|Store Health Report|Debug|.* Licenses)$/,
  )
  expect(optional.map(({ children }) => children[0])).toEqual(labels)
})

test("the impressum is the store's, so it opens only once there is one", async () => {
  const { store } = await openMore('DE')
  // No store is chosen yet, so this press must open nothing. If it did, the list of opened
  // addresses below would have more than one item.
  await press('Impressum')
  await chooseStore(store, { storeNo: 6001 })
  await press('Impressum')
  await waitFor(() => expect(phone.openedUrls).toEqual(['http://localhost:4102/legal/impressum?store=6001']))
})

test('a licence text is shown as it is written, angle brackets included', async () => {
  jest.spyOn(shippedFiles, 'read').mockResolvedValue('Copyright <year> <ada@example.com>')
  await openMore('AU', { NativeAppLicenses: true })
  await press('Open Source Licenses')

  await screen.findByTestId('webview-scene')
  // The text ends up inside HTML, where an unescaped <year> would be taken for a tag and vanish
  // from the page.
  expect(webPage('webview-scene').source().html).toContain('Copyright &lt;year&gt; &lt;ada@example.com&gt;')
})

test('a licence file that cannot be read is reported, and opens no page', async () => {
  jest.spyOn(shippedFiles, 'read').mockRejectedValue(new Error('No such file'))
  const { sandbox } = await openMore('AU', { NativeAppLicenses: true })
  // No platform is set here, so this label relies on Android being the default in tests.
  await press('Android Licenses')

  await waitFor(() =>
    expect(JSON.stringify(sandbox.events('UBO.MOBILE.Flow.Error.Generic'))).toContain('No such file'),
  )
  // The menu's own route is still the current one, so no web view was opened on top of it.
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')
})

test('the version can be copied', async () => {
  await openMore('AU')
  await press(/^v /)
  expect(phone.clipboard).toMatch(/^v /)
  expect(phone.alerts).toMatchObject([{ title: `${phone.clipboard} Copied to clipboard` }])
})

test('an order id can be copied, and the confirmation stays until it is closed', async () => {
  await renderInApp(<OrderIdsScene />, {
    // The order is saved before the scene is drawn, so its id is there from the start.
    prepare: ({ store }) => store.dispatch(rootActions.saveNewHistoryOrder({ orderId: 'order-1' })),
  })
  await press('Copy')
  expect(phone.clipboard).toBe('order-1')
  expect(screen.getByText('Order ID Copied to clipboard')).toBeOnTheScreen()

  await press('close')
  expect(screen.queryByText('Order ID Copied to clipboard')).toBeNull()
})

test('each language is named in itself, and choosing one moves the mark', async () => {
  await renderInApp(<LanguageScene />, { market: 'BE' })
  fireEvent.press(await screen.findByRole('radio', { name: /Nederlands/, checked: false }))
  expect(await screen.findByRole('radio', { name: /Nederlands/, checked: true })).toBeOnTheScreen()
  // Finding English unmarked as well shows that the mark has moved and was not merely added.
  expect(screen.getByRole('radio', { name: /English/, checked: false })).toBeOnTheScreen()
})
