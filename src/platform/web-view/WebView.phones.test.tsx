/*
 * Drives the phones' `WebView` with played events and checks what it tells the app and what it
 * asks of the native view. A test renders a source, lets `page` act the system's part (a
 * navigation, a failure, an ended process), then looks at the callbacks, the source now held or
 * the commands sent. Expectations branch on `system.os`, since Android and iOS differ in who asks
 * the load filter and in how an ended page comes back.
 */
import { render, screen } from '@testing-library/react-native'
import { system } from '#/platform/system'
import { WebView } from '#/platform/web-view'
import { phone } from '#test/phone'
import { webPage } from '#test/webPage'

const HOME = 'https://order.example/menu'
const OFFERS = 'https://order.example/offers'
const BANK_APP = 'bankapp://approve'
const REFUSED = 'https://order.example/refused'
const page = webPage('page')

// Path, query and fragment are dropped, and what stands before an "@" is user info, so the second
// address belongs to evil.test. "about:blank" parses, but its origin is opaque and reads "null".
test.each([
  ['https://order.example/menu?a=1#token', 'https://order.example'],
  ['https://order.example@evil.test/', 'https://evil.test'],
  ['about:blank', 'null'],
  ['', 'null'],
])('a message from "%s" has the origin %s', async (sender, origin) => {
  const onMessage = jest.fn()
  render(<WebView testID="page" source={{ uri: HOME }} onMessage={onMessage} />)
  await page.post('hello', sender)
  expect(onMessage).toHaveBeenCalledWith({ data: 'hello', origin })
})

test('an address that the view would ignore, because it shows or still waits for it, loads all the same', async () => {
  const showing = (uri: string, attempt = 0) => <WebView testID="page" source={{ uri, attempt }} />
  render(showing(HOME))
  await page.navigate({ url: OFFERS })
  screen.rerender(showing(OFFERS))
  // The page went to OFFERS by itself, so the new source equals the last state's address and
  // Android needs an explicit reload.
  expect(phone.webViewCommands).toEqual(system.os === 'android' ? [['reload']] : [])

  // Round one keeps the address and raises only the attempt; round two asks for the address
  // already on show. The attempt is part of the view's key, so both mount a new view.
  for (const [uri, attempt] of [
    [OFFERS, 1],
    [HOME, 2],
  ] as const) {
    await page.navigate({ url: HOME })
    const view = page.view()
    screen.rerender(showing(uri, attempt))
    expect(page.view()).not.toBe(view)
  }
  // No reload is added in round two, though HOME was on show: the effect on `attempt` runs first
  // and clears the last state before the addresses are compared.
  expect(phone.webViewCommands).toHaveLength(system.os === 'android' ? 1 : 0)
})

test('a failed load is reported under its own address', async () => {
  const onError = jest.fn()
  render(<WebView testID="page" source={{ uri: HOME }} onError={onError} />)
  await page.navigate({ url: HOME })
  await page.navigate({ url: OFFERS, loading: true })
  // iOS names the page it fell back to, so the expected OFFERS must come from the last state,
  // which the loading event has set.
  await page.fail({ url: system.os === 'ios' ? HOME : OFFERS })
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ url: OFFERS }))
})

test('a page that the system has ended goes on where it was, until another is asked for', async () => {
  const onNavigationStateChange = jest.fn()
  const showing = (uri: string, attempt = 0) => (
    <WebView
      testID="page"
      source={{ uri, attempt }}
      shouldLoad={({ url }) => url !== BANK_APP}
      onNavigationStateChange={onNavigationStateChange}
    />
  )
  render(showing(HOME))
  await page.navigate({ url: OFFERS, canGoBack: true })
  await page.requestLoad(BANK_APP)
  // Android reports the refused address as if it were shown. That state must be dropped, or the
  // view would resume at BANK_APP instead of OFFERS.
  if (system.os === 'android') await page.navigate({ url: BANK_APP })
  await page.endContentProcess()
  if (system.os === 'ios') {
    expect(phone.webViewCommands).toEqual([['reload']])
    return
  }
  expect(page.source()).toEqual({ uri: OFFERS })
  expect(onNavigationStateChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: OFFERS, canGoBack: false }),
  )

  // This filter refuses BANK_APP alone, so REFUSED does load here. Asking for another address
  // forgets the resumed one, and returning to HOME therefore does not bring OFFERS back.
  for (const uri of [REFUSED, HOME]) {
    screen.rerender(showing(uri))
    expect(page.source()).toEqual({ uri })
  }
  await page.navigate({ url: HOME })
  // An allowed request with no navigation after it yet: the page ends while HOME is the last
  // state, and the next view opens at the requested OFFERS.
  await page.requestLoad(OFFERS)
  await page.endContentProcess()
  expect(page.source()).toEqual({ uri: OFFERS })
  screen.rerender(showing(HOME, 1))
  expect(page.source()).toMatchObject({ uri: HOME })

  // Back from another app, the customer's link is heard before the news that the page has ended.
  await page.endContentProcess()
  expect(page.source()).toMatchObject({ uri: HOME })
})

test('a text that the system has ended is shown again', async () => {
  render(<WebView testID="page" source={{ html: 'Terms' }} />)
  await page.navigate({ url: 'about:blank' })
  // A text has no `uri`, so the address remembered on Android is not used and the source stays the
  // text.
  await page.endContentProcess()
  expect(page.source()).toEqual({ html: 'Terms' })
})

test('each source meets the load filter once: through us on Android, through the view on iOS', async () => {
  const shouldLoad = jest.fn(({ url }: { url: string }) => url !== REFUSED)
  const showing = (uri: string) => <WebView testID="page" source={{ uri }} shouldLoad={shouldLoad} />

  render(showing(REFUSED))
  if (system.os === 'ios') {
    expect(await page.requestLoad(REFUSED)).toBe(false)
    expect(shouldLoad).toHaveBeenCalledTimes(1)
    return
  }
  expect(screen.queryByTestId('page')).toBeNull()
  // Three calls in all: REFUSED at the first render, HOME once, as its repeat changes nothing, and
  // REFUSED again. The last refusal leaves the approved HOME in place.
  for (const uri of [HOME, HOME, REFUSED]) screen.rerender(showing(uri))
  expect(page.source()).toEqual({ uri: HOME })
  expect(shouldLoad).toHaveBeenCalledTimes(3)
})
