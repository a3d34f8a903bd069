import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { markOneTimeRouteAsShown } from '#/features/prompts/oneTimeRoutes'
import { navigationRef, resetRoot } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'
import { rootActions } from '#/state/rootActions'
import { reveals } from '#test/hostileInput'
import { phone } from '#test/phone'
import { runInPage } from '#test/runInPage'
import { SignedIn } from '#test/SignedIn'
import { renderInStartedOrder } from '#test/startedOrder'
import { webPage } from '#test/webPage'
import type { Flags } from '../../../sandbox/state'
import { PaymentScene } from './PaymentScene'
import { PricedBasketGate } from './PricedBasketGate'
import { useKeepPaymentReturn } from './useKeepPaymentReturn'

const SITE = 'http://localhost:4101'
const OUTSIDE = 'https://bank.example/'
const page = webPage('webview-checkout')

const RETURN_LINK = 'vantarosmkt://payment/nativeAppCheckout/processing?result=ok'

function PaymentReturns() {
  useKeepPaymentReturn()
  return null
}

const checkout = (token = '') => (
  <SignedIn token={token}>
    <PaymentReturns />
    <PaymentScene />
  </SignedIn>
)
const currentRoute = () => navigationRef.getCurrentRoute()?.name
const commands = () => phone.webViewCommands.map(([name]) => name)
const pressBack = () => act(() => void phone.pressBack())
const expectTitle = (name: string) => expect(screen.getByRole('heading', { name })).toBeOnTheScreen()
const backButton = () => screen.queryByRole('button', { name: /back/i })

async function openCheckout(flags: Flags = {}) {
  const app = await renderInStartedOrder(null, {
    flags,
    route: { name: 'payment' },
    otherRoutes: ['home', 'menuTabNavigator', 'myOrder', 'login', 'allowNotification'],
  })
  const { store } = app
  const basket = () => store.getState().basketReducer.basket
  const add = {
    type: 'BasketLine',
    itemNo: 0,
    productCode: 'SIDE.GARLICBREAD',
    sizeCode: 'REGULAR',
    quantity: 1,
    totalPrice: null,
    media: { name: 'Garlic Bread' },
  } as const
  act(() => void store.dispatch(rootActions.addLineToBasket({ add })))
  await waitFor(() => expect(basket().total).toBe(5))

  act(() => resetRoot({ index: 1, routes: [{ name: 'myOrder' }, { name: 'payment' }] }))
  app.rerender(checkout())
  await screen.findByTestId('webview-checkout', { includeHiddenElements: true })
  return { ...app, basket, basketId: basket().id }
}

test('the title, the breadcrumb and the way back follow the steps', async () => {
  const { basketId } = await openCheckout({ ShowBreadcrumbBarOrdering: true })
  expect(page.source().uri).toContain(`${SITE}/nativeAppCheckout/details?basketId=${basketId}#`)

  await page.post('payment')
  expectTitle('Payment')
  pressBack()
  expect(commands()).toEqual(['goBack'])

  await page.post('processing')
  await page.post({ type: 'something-new' })
  expectTitle('Payment')
  expect(screen.queryByText('My Details')).toBeNull()

  await page.post({ type: 'tracking', data: { event: 'Payment Error' } })
  expect(screen.getByText('My Details')).toBeOnTheScreen()
  expect(backButton()).toBeNull()
  pressBack()
  expect(commands()).toEqual(['goBack'])

  await page.post('details')
  pressBack()
  await waitFor(() => expect(currentRoute()).toBe('myOrder'))
})

test('a page that fails while paying can be left, with the order untouched', async () => {
  const { basket } = await openCheckout()
  await page.post('processing')
  await page.fail()
  expect(backButton()).toBeOnTheScreen()

  pressBack()
  expect(currentRoute()).toBe('myOrder')
  expect(basket().lines).toHaveLength(1)
})

test('a server error stays a failed load when Android goes on to announce its page', async () => {
  await openCheckout()
  const errorView = () => screen.queryByTestId('payment-webview-load-error')
  await page.post('processing')
  await page.answerWith(404)
  expect(errorView()).toBeNull()

  await page.answerWith(502)
  await page.navigate({ loading: true })
  await page.finishLoading()
  expect(errorView()).toBeOnTheScreen()
  expect(backButton()).toBeOnTheScreen()

  await page.navigate({ url: OUTSIDE, loading: true })
  expect(errorView()).toBeNull()
})

const tryAgain = () => screen.queryByRole('button', { name: 'Try Again' })

test.each([
  ['a payment app’s return', async () => act(() => phone.openLink(`${RETURN_LINK}&vc=SAVE20`))],
  [
    'a processing page whose process the phone ends',
    async () => {
      await page.post('processing')
      await page.endContentProcess()
    },
  ],
])('%s is waited for until its page speaks, for 30 seconds after its load began', async (_, wait) => {
  await openCheckout()
  jest.useFakeTimers()
  await wait()
  act(() => phone.openLink('vantaros://?pc=SIDE.WINGS'))
  await page.finishLoading()
  act(() => jest.advanceTimersByTime(29_000))
  pressBack()
  expect(currentRoute()).toBe('payment')
  expect(tryAgain()).toBeNull()

  act(() => jest.advanceTimersByTime(1_000))
  expect(tryAgain()).toBeOnTheScreen()
  pressBack()
  expect(currentRoute()).toBe('myOrder')
})

test('a frame within the page loads as it is, unless it would take the bridge fragment outside', async () => {
  await openCheckout()
  const source = page.source()
  const { hash } = new URL(source.uri ?? '')

  for (const url of [`${SITE}/3ds/notify`, OUTSIDE, 'about:srcdoc', `blob:${SITE}/1`, 'data:text/html,hi']) {
    expect([url, await page.requestFrame(url)]).toEqual([url, true])
  }
  expect(await page.requestFrame(OUTSIDE + hash)).toBe(false)
  expect(await page.requestFrame('bankapp://approve')).toBe(false)

  expect(page.source()).toEqual(source)
  expect(phone.openedUrls).toEqual(['bankapp://approve'])
  expect(currentRoute()).toBe('payment')
})

test.each([
  ['payment step', `${SITE}/nativeAppCheckout/payment?basketId=1`, 'payment', 'Payment'],
  ['bank’s page', `${OUTSIDE}approve`, 'payment', 'Payment'],
  ['tracker', `${SITE}/nativeAppTracker?order=1`, 'tracker', 'Order Placed'],
])('a phone short of memory does not take the customer away from the %s', async (_, url, step, title) => {
  await openCheckout()
  await page.post(step)
  await page.navigate({ url })
  await page.endContentProcess()

  expect(page.source().uri).toBe(url)
  expectTitle(title)
})

async function losePrice({ sandbox, store, basket }: Awaited<ReturnType<typeof openCheckout>>) {
  const price = sandbox.hold('validateBasket')
  act(() => void store.dispatch(rootActions.validateBasket.request()))
  expect(basket().total).toBeNull()
  return price
}

test.each([
  ['the outcome of a payment that the bank posts', 'payment', '/form/resolve'],
  ['the payment step that the customer leaves the bank for', 'payment', '/nativeAppCheckout/payment'],
  ['the tracker of an order that is placed already', 'details', '/nativeAppTracker'],
])('%s waits for no price', async (_, step, path) => {
  const app = await openCheckout()
  const { hash } = new URL(page.source().uri ?? '')
  await page.post(step)
  if (step === 'payment') await page.navigate({ url: OUTSIDE })
  await losePrice(app)

  expect(await page.requestLoad(`${SITE}${path}?basketId=${app.basketId}${hash}`)).toBe(true)
})

test('a payment step that waits for a price gives way to a payment app’s return', async () => {
  const app = await openCheckout()
  const { hash } = new URL(page.source().uri ?? '')
  await page.post('details')
  const price = await losePrice(app)
  const paymentStep = `${SITE}/nativeAppCheckout/payment?basketId=${app.basketId}${hash}`
  expect(await page.requestLoad(paymentStep)).toBe(false)

  act(() => phone.openLink(RETURN_LINK))
  price.release()
  await waitFor(() => expect(app.basket().total).toBe(5))
  expect(page.source().uri).toContain('/nativeAppCheckout/processing?result=ok')
})

test('a placed order is recorded once, and the page stays to show its tracker', async () => {
  const { store, basket, basketId } = await openCheckout({ EnableViewMyOrderOnHomeScreen: true })
  const source = page.source()

  await page.post('tracker', OUTSIDE)
  expect(basket().lines).toHaveLength(1)

  await page.post('tracker')
  await page.endContentProcess()
  await page.post('tracker')
  await page.post('anything else')

  expectTitle('Order Placed')
  expect(page.source()).toEqual(source)
  expect(store.getState()).toMatchObject({
    basketReducer: { basket: { lines: [] }, lastBasket: { id: basketId, total: 5 } },
    lastOrderDetailsReducer: { lastOrderId: basketId },
    customerReducer: { advanceOrderLocalHistory: [{ orderId: basketId }] },
    trackerReducer: { historyOrders: [{ orderId: basketId }], ordersCount: 1 },
  })

  fireEvent.press(screen.getByRole('button', { name: 'New Order' }))
  expect(currentRoute()).toBe('home')
})

const PROCESSING = `${SITE}/nativeAppCheckout/processing`
const failPayment = () => page.post({ type: 'tracking', data: { event: 'Payment Error' } })

async function visitBank() {
  await page.post('payment')
  await page.navigate({ url: OUTSIDE, loading: true, canGoBack: true })
}

async function followRedirect() {
  await page.requestLoad(PROCESSING)
  // Android still tells how the page that is being left has finished.
  await page.navigate({ url: OUTSIDE, canGoBack: true })
}

test.each([
  ['redirects to', followRedirect],
  ['posts a form to', () => page.navigate({ url: PROCESSING, loading: true, canGoBack: true })],
])('a bank can be given up until it %s the processing page, however slow that is', async (_, approve) => {
  await openCheckout()
  await visitBank()
  pressBack()
  expect(commands()).toEqual(['goBack'])

  await approve()
  pressBack()
  expect(backButton()).toBeNull()
  expect(commands()).toEqual(['goBack'])
  expect(currentRoute()).toBe('payment')

  await page.post('payment')
  pressBack()
  expect(commands()).toEqual(['goBack', 'goBack'])
})

test('a refused payment can be left once its page has failed to go on', async () => {
  await openCheckout()
  jest.useFakeTimers()
  await page.post('processing')
  await failPayment()
  expect(backButton()).toBeNull()

  act(() => jest.advanceTimersByTime(30_000))
  expect(screen.getByLabelText('Checkout')).toBeOnTheScreen()
  pressBack()
  expect(currentRoute()).toBe('myOrder')
})

test('a bank’s page that has failed keeps a late order, and leads back to another way to pay', async () => {
  const { store } = await openCheckout()
  await page.post('payment')
  await page.navigate({ canGoBack: true })
  await page.requestLoad(OUTSIDE)
  await page.answerWith(503, OUTSIDE)
  await letOrderTimePass(store)
  expect(currentRoute()).toBe('payment')

  pressBack()
  expect(commands()).toEqual(['goBack'])
})

test('with no page to go back to, back leaves for the basket', async () => {
  await openCheckout()
  await page.post('payment')
  // As in the view that replaces one whose renderer Android has ended.
  await page.navigate({ canGoBack: false })
  pressBack()
  await waitFor(() => expect(currentRoute()).toBe('myOrder'))
})

test('the processing page shows until the tracker is asked for, which is covered until it speaks', async () => {
  await openCheckout()
  const tracker = `${SITE}/nativeAppTracker${new URL(page.source().uri ?? '').hash}`
  await page.navigate({ url: PROCESSING, loading: true })
  await page.post('processing')
  expect(screen.getByLabelText('Checkout')).toBeOnTheScreen()

  await page.requestLoad(tracker)
  expect(screen.queryByLabelText('Checkout')).toBeNull()
  await page.navigate({ url: tracker, loading: true })
  expect(screen.queryByLabelText('Checkout')).toBeNull()
  await page.post('tracker')
  expect(screen.getByLabelText('Checkout')).toBeOnTheScreen()
})

test('a page that failed is asked for anew, not by a reload, and covers the one before it', async () => {
  await openCheckout()
  const { hash } = new URL(page.source().uri ?? '')
  await visitBank()
  await page.requestLoad(PROCESSING)
  await page.fail({ url: PROCESSING })

  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }))
  expect(page.source().uri).toBe(PROCESSING + hash)
  expect(screen.queryByTestId('payment-webview-load-error')).toBeNull()
  expect(screen.queryByLabelText('Checkout')).toBeNull()
  expect(backButton()).toBeNull()

  await page.post('processing')
  expect(screen.getByLabelText('Checkout')).toBeOnTheScreen()
})

test.each([
  ['Try Again', () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' }))],
  ['a payment app’s link', () => act(() => phone.openLink(RETURN_LINK))],
])('%s loads the processing page over the server’s error page, which the view shows', async (_, tryAgain) => {
  await openCheckout()
  await page.post('payment')
  await page.navigate({ url: PROCESSING, loading: true })
  await page.answerWith(503, PROCESSING)
  const view = page.view()

  tryAgain()
  expect(page.source().uri).toContain(PROCESSING)
  expect(page.view()).not.toBe(view)
})

type Store = Awaited<ReturnType<typeof openCheckout>>['store']

const letOrderTimePass = ({ dispatch }: Store) =>
  act(async () => {
    const orderTime = new Date(Date.now() - 3_600_000).toISOString()
    dispatch(rootActions.selectOrderTime({ orderTime, surchargeNotes: [] }))
  })

test.each([
  ['the page gives up', () => page.post('error')],
  ['its chosen time is an hour past', letOrderTimePass],
])('the order starts over when %s', async (_, provoke) => {
  const { store, basket } = await openCheckout()
  await provoke(store)

  expect(currentRoute()).toBe('home')
  await waitFor(() => expect(basket().lines).toEqual([]))
})

test.each([
  ['processing', undefined],
  ['payment', RETURN_LINK],
])(
  'a payment that has begun is waited for after a relaunch, however late the order (%s, %s)',
  async (step, link) => {
    const { store, basketId, basket, rerender } = await openCheckout()
    await page.post(step)
    rerender(<PaymentReturns />)
    if (link) act(() => phone.openLink(link))
    await letOrderTimePass(store)
    rerender(checkout())

    await screen.findByTestId('webview-checkout')
    expect(currentRoute()).toBe('payment')
    expect(basket()).toMatchObject({ id: basketId, lines: [{ productCode: 'SIDE.GARLICBREAD' }] })
  },
)

test('a late order whose payment is refused is given up once the site has said what comes next', async () => {
  const { store } = await openCheckout()
  await page.post('processing')
  await letOrderTimePass(store)
  await failPayment()
  expect(currentRoute()).toBe('payment')

  await page.post('payment')
  expect(currentRoute()).toBe('home')
})

const configureSheet = (value: number, sender?: string) =>
  page.post(
    {
      type: 'adyen-config',
      adyenConfig: {
        clientKey: 'test_KEY',
        amount: { value, currency: 'AUD' },
        paymentMethodsResponse: { paymentMethods: [{ type: 'scheme', name: 'Card' }] },
      },
    },
    sender,
  )
const openSheet = () => page.post({ type: 'start-native-payment', paymentMethodType: 'scheme' })

test('the sheet opens with the latest configuration, and only the site gets the card', async () => {
  await openCheckout()
  await openSheet()
  await configureSheet(100)
  await configureSheet(500)
  await configureSheet(99900, OUTSIDE)
  expect(screen.queryByLabelText('Card number')).toBeNull()

  await openSheet()
  fireEvent.press(screen.getByRole('button', { name: 'Pay $5.00' }))

  const [script] = page.injectedScripts()
  expect(runInPage(script, SITE).events).toMatchObject([
    { type: 'native-adyen-submit', detail: { type: 'scheme' } },
  ])
  expect(runInPage(script, OUTSIDE).events).toEqual([])
  expect(screen.queryByLabelText('Card number')).toBeNull()
})

test('a submitted card cannot be left, with a swipe either, until the page says that it failed', async () => {
  await openCheckout()
  const expectSwipe = (isAllowed: boolean) =>
    expect(screen.getByTestId('webview-checkout')).toHaveProp(
      'allowsBackForwardNavigationGestures',
      isAllowed,
    )
  await page.post('payment')
  await configureSheet(500)
  await openSheet()
  fireEvent.press(screen.getByRole('button', { name: 'Pay $5.00' }))
  expect(backButton()).toBeNull()
  expectSwipe(false)

  await failPayment()
  expect(backButton()).toBeOnTheScreen()
  expectSwipe(true)
})

test('the details step leads to the sign-in, which learns where it was asked for', async () => {
  const { basketId } = await openCheckout({ UniversalAuthentication: true })
  await page.post('register')
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'login',
    params: { initState: 'register', orderId: basketId, redirectFrom: 'details' },
  })
})

test('a checkout waits for the token of whoever signs in there, however early their price, or is relaunched', async () => {
  const { rerender, store, basket } = await openCheckout({ ForgeRockIdentityProvider: true })
  const gate = (token = '') => (
    <SignedIn token={token}>
      <PricedBasketGate>
        <PaymentScene />
      </PricedBasketGate>
    </SignedIn>
  )
  const view = () => screen.queryByTestId('webview-checkout')
  const expectToken = () => expect(reveals(page.source().uri ?? '', 'secret')).toBe(true)
  rerender(gate())
  expect(view()).toBeOnTheScreen()

  act(() => {
    store.dispatch(rootActions.migrateLogin('customer-mia'))
    store.dispatch(rootActions.validateBasket.request())
  })
  await waitFor(() => expect(basket().total).toBe(5))
  expect(view()).toBeNull()
  rerender(gate('secret'))
  expectToken()

  rerender(null)
  rerender(gate())
  expect(view()).toBeNull()
  rerender(gate('secret'))
  expectToken()
})

test('signing in on the tracker hands the token to the site alone', async () => {
  const { rerender } = await openCheckout({ ForgeRockIdentityProvider: true })
  await page.post('tracker')
  rerender(checkout('secret'))

  const [script] = page.injectedScripts()
  expect(runInPage(script, SITE).events).toEqual([
    { type: 'user-login-update', detail: { nativeAppAuthToken: 'secret' } },
  ])
  expect(runInPage(script, OUTSIDE).events).toEqual([])
})

test('addresses that leave the app lose the bridge fragment, and nothing else', async () => {
  await openCheckout()
  const { hash } = new URL(page.source().uri ?? '')
  const hosted = 'https://checkoutshopper-live.adyen.com/checkoutshopper/checkoutPaymentRedirect?a=1#own'

  await page.post('payment')
  expect(await page.requestLoad('https://company.example/about-us')).toBe(true)
  await page.navigate({ url: `${SITE}/about-us?from=app${hash}` })
  expect(paymentStage()).toBeUndefined()
  expect(await page.requestLoad(hosted)).toBe(false)
  await page.navigate({ url: 'BEPGenApp://pay' })
  expect(phone.openedUrls).toEqual([`${SITE}/about-us?from=app`, hosted, 'BEPGenApp://pay'])

  phone.unhandledSchemes = ['bepgenapp']
  await page.post('payment')
  expect(await page.requestLoad('bepgenapp://pay')).toBe(false)
  expect(await screen.findByText(/Install the Payconiq app/)).toBeOnTheScreen()
  expect(paymentStage()).toBeUndefined()
})

test('a bank that the site redirects to loads without the fragment that it inherits', async () => {
  await openCheckout()
  const { hash } = new URL(page.source().uri ?? '')

  expect(await page.requestLoad(`${OUTSIDE}pay?id=7${hash}`)).toBe(false)
  expect(page.source().uri).toBe(`${OUTSIDE}pay?id=7`)
  expect(await page.requestLoad(`${OUTSIDE}pay#step-2`)).toBe(true)
})

test('a payment app returns to the processing page alone, and a menu link ends a placed order', async () => {
  await openCheckout()
  const source = page.source()
  act(() => phone.openLink('vantaros://payment/nativeAppCheckout/processing/../../nativeAppTracker?order=1'))
  expect(page.source()).toEqual(source)
  expectTitle('My Details')

  act(() => phone.openLink(RETURN_LINK))
  expect(page.source().uri).toContain(`${SITE}/nativeAppCheckout/processing?result=ok#`)

  await page.post('tracker')
  const tracker = page.source()
  act(() => phone.openLink(RETURN_LINK))
  expect(page.source()).toEqual(tracker)
  act(() => phone.openLink('vantaros://menu?vc=SAVE20'))
  expect(currentRoute()).toBe('home')
})

test.each([
  [false, 'allowNotification'],
  [true, 'payment'],
])('with the notification prompt answered (%s), the checkout opens on %s', async (wasAnswered, route) => {
  if (wasAnswered) markOneTimeRouteAsShown('allowNotification')
  await openCheckout({ SwrveNotificationsEnabled: true })
  await page.post('details')
  await waitFor(() => expect(currentRoute()).toBe(route))
})
