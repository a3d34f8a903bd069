/*
 * Checks how an outage is chosen and what the customer can then do: call, open the store listing,
 * order on the site or wait for a countdown. Phone and web page helpers record or play the outside
 * world, so the tests compare opened addresses and the visible retry button.
 */
import { act, renderHook, screen, waitFor } from '@testing-library/react-native'
import { settings } from '#/platform/settings'
import { system } from '#/platform/system'
import { rootActions } from '#/state/rootActions'
import { phone } from '#test/phone'
import { renderHookInApp } from '#test/renderHookInApp'
import { renderInApp } from '#test/renderInApp'
import { webPage } from '#test/webPage'
import { useCountdown } from './useCountdown'
import { useIssueType } from './useIssueType'
import { callVantaros, goToAppStore } from './waysOn'
import { WebDetourScene } from './WebDetourScene'

// Both flags are on in each row. In DEV the switch counts, and 'app' comes before 'upgrade'. In
// PROD the switch has no effect, and 'upgrade' still comes before 'detour'.
test.each([
  ['DEV', 'app'],
  ['PROD', 'upgrade'],
])('in %s, the debug screen’s switch and two flags give the issue "%s"', async (environment, issueType) => {
  jest.replaceProperty(settings, 'ENVIRONMENT', environment)
  const { result, store } = await renderHookInApp(useIssueType, {
    flags: { 'oops-detour': true, 'oops-upgrade': true },
  })
  act(() => void store.dispatch(rootActions.setOopsAppDevToggle(true)))
  expect(result()).toBe(issueType)
})

// NZ has no store locator path, so its hotline is dialled. BE has one, '/nl/winkels', which is
// joined to the address of its site.
test.each([
  ['NZ', callVantaros, 'tel:095550100'],
  ['BE', callVantaros, 'http://localhost:4101/public/nl/winkels'],
  ['NZ', goToAppStore, 'market://details?id=example.vantaros.sandbox.nz'],
  ['JP', goToAppStore, 'market://details?id=example.vantaros.sandbox'],
])('in %s, %p opens %s', async (market, action, url) => {
  action(market)
  // The actions give back nothing to await for the opening, so the test polls until the address is
  // recorded.
  await waitFor(() => expect(phone.openedUrls).toEqual([url]))
})

test('the full detour hands LINE Pay to the browser on iOS only', async () => {
  const linePay = 'https://web-pay.line.me/pay'
  await renderInApp(<WebDetourScene />)
  const page = webPage('web-detour')
  await waitFor(() => page.source())
  expect(await page.requestLoad(linePay)).toBe(true)

  // shouldLoad reads the system at each request, so the change takes effect without rendering the
  // scene again.
  jest.replaceProperty(system, 'os', 'ios')
  expect(await page.requestLoad(linePay)).toBe(false)
  await waitFor(() => expect(phone.openedUrls).toEqual([linePay]))
})

test('the full detour shows the page that it is led to, also once it is a 503, and another try at any other', async () => {
  await renderInApp(<WebDetourScene />)
  const page = webPage('web-detour')
  await waitFor(() => page.source())
  // A function, so that each check looks at the screen as it is then.
  const tryAgain = () => screen.queryByRole('button', { name: 'Try Again' })
  async function answerWith503(url: string) {
    await page.answerWith(503, url)
    await page.finishLoading(url)
  }

  // This first load succeeds, which makes the maintenance page the one that the customer was led
  // to. The 503 that follows at the same address keeps the page in view.
  await page.finishLoading('http://localhost:4101/maintenance?from=app')
  await answerWith503('http://localhost:4101/maintenance?from=app')
  expect(tryAgain()).toBeNull()
  await answerWith503('http://localhost:4101/order')
  expect(tryAgain()).toBeOnTheScreen()
  await answerWith503('http://localhost:4101/maintenance?from=app')
  expect(tryAgain()).toBeNull()
})

test('a countdown ends once and stays at zero', () => {
  jest.useFakeTimers()
  const onEnd = jest.fn()
  const { result } = renderHook(() => useCountdown(3, true, onEnd))

  // Each second needs its own act: the next timer is set by an effect after the render with the
  // new count. One jump of 4000 ms would fire just the first timer.
  const counts = [1, 2, 3, 4].map(() => {
    act(() => jest.advanceTimersByTime(1000))
    return result.current
  })
  // The fourth second changes nothing, since no timer is set at zero.
  expect(counts).toEqual([2, 1, 0, 0])
  expect(onEnd).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
