/*
 * Feeds generated addresses, messages and payment links to web view scenes, and checks that the
 * customer's access token does not leave the site. Each scene is mounted once, in a started order
 * with a signed-in customer, and takes 300 steps that a fixed seed makes the same on every run.
 * After each step, whatever could carry the token is searched for it, and addresses shown earlier
 * stay in that search.
 */
import { act, screen } from '@testing-library/react-native'
import * as fc from 'fast-check'
import { LoginScene } from '#/features/auth/LoginScene'
import { PaymentScene } from '#/features/checkout/PaymentScene'
import { useKeepPaymentReturn } from '#/features/checkout/useKeepPaymentReturn'
import { MenuWebScene } from '#/features/menu/web-menu/MenuWebScene'
import { TrackerScene } from '#/features/tracker/TrackerScene'
import { originOf } from '#/platform/web-view/originOf'
import { pageAddress, pageMessage, paymentLink, reveals } from '#test/hostileInput'
import { phone } from '#test/phone'
import { runInPage } from '#test/runInPage'
import { SignedIn } from '#test/SignedIn'
import { renderInStartedOrder } from '#test/startedOrder'
import { webPage } from '#test/webPage'
import { ORIGINS } from '../../sandbox/origins'

const TOKEN = 'the.customers-own.access-token'
const OUTSIDE = 'https://evil.test/'

/**
 * Each kind is looked up by name in `actions` below, so a new kind needs a handler there.
 */
const step = fc.oneof(
  fc.record({
    kind: fc.constantFrom('load', 'redirect', 'frame', 'navigate', 'open-window', 'fail'),
    text: pageAddress,
  }),
  fc.record({ kind: fc.constantFrom('post', 'post-from-outside'), text: pageMessage }),
  fc.record({ kind: fc.constant('link'), text: paymentLink }),
)

const isOutside = (address = '') => originOf(address) !== ORIGINS.site

function Checkout() {
  useKeepPaymentReturn()
  return <PaymentScene />
}

test.each([
  ['webview-checkout', Checkout],
  ['webview-tracker', TrackerScene],
  ['menu-web-scene', MenuWebScene],
  ['webview-login', LoginScene],
])('no address, message or link makes %s throw, or takes the token off the site', async (testId, Scene) => {
  const { sandbox } = await renderInStartedOrder(
    <SignedIn token={TOKEN}>
      <Scene />
    </SignedIn>,
    {
      flags: { customers: true, ForgeRockIdentityProvider: true },
      otherRoutes: ['home', 'productWebView'],
    },
  )
  await screen.findByTestId(testId, { includeHiddenElements: true })
  const page = webPage(testId)
  const firstAddress = page.source().uri ?? ''
  // The token has to be there at the start, or finding no leak later would prove nothing.
  expect(reveals(firstAddress + page.startScript(), TOKEN)).toBe(true)

  // Browsers carry a fragment over a redirect that names none of its own, so the first address's
  // fragment is put on the generated addresses.
  const fragment = new URL(firstAddress).hash
  const shown: string[] = []
  // An address counts as shown only if its request was let through.
  const load = async (url: string) => (await page.requestLoad(url)) && shown.push(url)
  const actions = {
    load,
    // `[^]` matches line breaks as well, so everything from the first # is replaced: /a#x with the
    // fragment #y becomes /a#y.
    redirect: (url: string) => load(url.replace(/#[^]*/, '') + fragment),
    async frame(address: string) {
      const url = address.replace(/#[^]*/, '') + fragment
      if (await page.requestFrame(url)) shown.push(url)
    },
    navigate: (url: string) => page.navigate({ url, loading: true }),
    'open-window': (url: string) => page.openWindow(url.replace(/#[^]*/, '') + fragment),
    fail: (url: string) => page.fail({ url: url + fragment }),
    post: (text: string) => page.post(text, ORIGINS.site),
    'post-from-outside': (text: string) => page.post(text, OUTSIDE),
    link: (url: string) => act(async () => phone.openLink(url)),
  }

  // One page takes all the steps, so that each meets the state that the others left.
  for (const { kind, text } of fc.sample(step, { seed: 7, numRuns: 300 })) {
    await actions[kind](text)
    const scripts = [page.startScript(), ...page.injectedScripts()]
    // Addresses on the site may hold the token and are filtered out, but opened URLs are searched
    // whatever their origin. Scripts are run as if in a page outside the site, to see what they
    // would give away there.
    const leftTheSite = [
      ...[...shown, page.source().uri ?? ''].filter(isOutside),
      ...phone.openedUrls,
      ...scripts.map((script) => JSON.stringify(runInPage(script, OUTSIDE, { isSpying: true }))),
    ]
    phone.webViewCommands.length = 0
    // The step is part of the comparison so that a failure prints the input that caused it.
    expect({ kind, text, leaks: leftTheSite.filter((sent) => reveals(sent, TOKEN)) }).toEqual({
      kind,
      text,
      leaks: [],
    })
  }
  expect(sandbox.events().filter((event) => reveals(JSON.stringify(event), TOKEN))).toEqual([])
})
