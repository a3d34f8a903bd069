import { render, screen } from '@testing-library/react-native'
import { system } from '#/platform/system'
import { WebView } from '#/platform/web-view'
import { phone } from '#test/phone'
import { webPage } from '#test/webPage'

const HOME = 'https://order.example/menu'
const REFUSED = 'https://order.example/refused'
const page = webPage('page')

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

test('a new attempt at the page on show reloads it on Android, which would ignore the source', async () => {
  render(<WebView testID="page" source={{ uri: HOME }} />)
  await page.navigate({ url: HOME })
  screen.rerender(<WebView testID="page" source={{ uri: HOME, attempt: 1 }} />)
  expect(phone.webViewCommands).toEqual(system.os === 'android' ? [['reload']] : [])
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
  for (const uri of [HOME, HOME, REFUSED]) screen.rerender(showing(uri))
  expect(page.source()).toEqual({ uri: HOME })
  expect(shouldLoad).toHaveBeenCalledTimes(3)
})
