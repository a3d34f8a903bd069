/*
 * Interrupts payments with links, outages, failed loads, lost answers and restarts, and checks
 * that the customer still ends up with one order or with a way back. The hook before each test
 * brings the app to the choice of payment with a $5.00 basket. From there the helpers pay, while
 * the sandbox holds, fails or drops requests by path. The basket id ties the steps together: the
 * sandbox keys contacts and payments by it, the return link carries it and the finished order has
 * it as its id. The usual ending is `expectPaidOnce`.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { ORIGINS } from '../sandbox/origins'
import { SCRIPTS } from '../sandbox/site/page'
import { replaceToken, untilSignedIn } from './support/accountSteps'
import { basketTotal, pressCheckout } from './support/basketSteps'
import { checkoutPage, enterDetails, expectOrderPlaced, openCheckout, payWith } from './support/checkoutSteps'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { startPickupOrder } from './support/orderSteps'

const PROCESSING = '/nativeAppCheckout/processing'
const TRACKER = '/nativeAppTracker'

const heading = (page: Page, name: string) => page.getByRole('heading', { name })
/**
 * Works only while the sandbox knows a single contact, because several ids would be joined with
 * commas. The details must have been entered first, which the hook before each test sees to.
 */
const basketIdIn = (sandbox: Sandbox) => [...sandbox.state.contacts.keys()].join()
const returnLink = (basketId: string) => `vantarosmkt://payment${PROCESSING}?basketId=${basketId}`
const stored = (page: Page, key: string) => page.evaluate((key) => localStorage.getItem(key), key)

/** Pays, and keeps the site from placing the order until `release` is called. */
async function startPaying(page: Page, device: Device, sandbox: Sandbox) {
  // Held before paying, so that the request cannot slip through. The caller either releases it or
  // places the order in the sandbox directly, as if the answer had never reached the app.
  const placing = sandbox.hold('/api/orders')
  await payWith(device, 'Cash')
  await expect(checkoutPage(device).getByRole('heading', { name: 'Placing your order' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'back' })).toBeHidden()
  return placing
}

/**
 * Without a number the field is left as the sheet presents it. The button's name includes the
 * total, so this works only with the $5.00 basket.
 */
async function submitCard(page: Page, device: Device, number?: string) {
  await payWith(device, 'Card')
  if (number) await page.getByLabel('Card number').fill(number)
  await page.getByRole('button', { name: 'Pay $5.00' }).click()
}

async function goToBank(device: Device) {
  await payWith(device, 'Bank')
  await expect(checkoutPage(device).getByRole('link', { name: 'Approve' })).toBeVisible()
}

/** The customer answers in the bank's own app, of which the web view sees nothing. */
async function answerElsewhere(device: Device, sandbox: Sandbox, isApproved = true) {
  await goToBank(device)
  // Writes the answer straight into the sandbox under the basket's id. The web view stays on the
  // bank's page, so the app can learn of it only by a return link.
  sandbox.state.payments.set(basketIdIn(sandbox), { method: 'Bank', isApproved })
}

async function setOutage(page: Page, device: Device, sandbox: Sandbox, isOn: boolean) {
  sandbox.setFlags({ 'oops-app': isOn })
  // The wait is registered before the app goes to the background. Registered after the return to
  // the foreground, it could miss the response that this return causes. `finished()` then waits
  // for the body as well.
  const flags = page.waitForResponse(/\/flags$/)
  await device.sendToBackground()
  await device.bringToForeground()
  await (await flags).finished()
}

async function expectPaidOnce(page: Page, device: Device, sandbox: Sandbox) {
  await expectOrderPlaced(page, device)
  // The list must have exactly one entry, so a second order fails here. Store 1001 shows that no
  // link has moved the order to another store.
  expect([...sandbox.state.orders.values()]).toMatchObject([
    { input: { id: basketIdIn(sandbox), header: { storeNo: 1001 } }, basket: { total: 5 } },
  ])
  // The quotes are escaped because the value is JSON kept as a string inside other JSON. The app
  // must have counted the order itself, not just shown the tracker.
  await expect.poll(() => stored(page, 'persist:vantarosApplication')).toContain('\\"ordersCount\\":1')
}

test.beforeEach(async ({ page, device, sandbox }) => {
  // Flags are set before the app is first opened, so that it starts with them.
  sandbox.setFlags({ customers: true })
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await enterDetails(device)
})

test.describe('while the payment is processed', () => {
  test('no link leaves the checkout or changes the order, then or afterwards', async ({
    page,
    device,
    sandbox,
  }) => {
    // Keeps the first link's store lookup open until paying has begun. Its answer then arrives in
    // the middle of the payment, when it may no longer change the order.
    const store = sandbox.hold('store')
    await device.openLink('vantaros://?storeNo=1002')
    const placing = await startPaying(page, device, sandbox)
    store.release()

    const paths = ['delivery', 'pickup', 'login', 'tracker?order=1', '?storeNo=1003', '?vc=FREESIDE']
    for (const path of [...paths, '?vc=WELCOME&vb=1', '?pc=SIDE.WINGS', '?categoryCode=Menu.Pasta']) {
      await device.openLink(`vantaros://${path}`)
    }
    await device.pressBack()
    placing.release()

    await expectPaidOnce(page, device, sandbox)
    // The same link that was ignored during the payment works once the order is placed, so links
    // are blocked for a time and not for good.
    await device.openLink('vantaros://delivery')
    await expect(page.getByRole('button', { name: 'Add New Address' })).toBeVisible()
  })

  test('an app that is killed and started by a link first learns how it ended', async ({
    page,
    device,
    sandbox,
  }) => {
    await startPaying(page, device, sandbox)
    // The next launch knows of the payment only from what was saved. Killing the app before
    // "paying" is in storage would test an ordinary start instead.
    await expect.poll(() => stored(page, 'NAVIGATION_STATE')).toContain('"paying"')
    // The held request is never released. The order exists in the sandbox, but the app has not
    // heard of it and must find out after the launch.
    sandbox.placeOrder(basketIdIn(sandbox))
    await device.launchWithLink('vantaros://pickup?storeNo=1002')

    await expectPaidOnce(page, device, sandbox)
  })

  test('an incomplete profile waits until the customer has left their order', async ({
    page,
    device,
    sandbox,
  }) => {
    const profile = page.getByTestId('webview-profile-completion')
    sandbox.setFlags({ CustomerProfileCompletionScreen: true })
    await startPaying(page, device, sandbox)
    await expect.poll(() => stored(page, 'NAVIGATION_STATE')).toContain('"paying"')
    sandbox.placeOrder(basketIdIn(sandbox))
    // Changes who is signed in while the payment is still open. The reload then makes the app
    // start with the new customer and the saved payment together.
    await replaceToken(page, sandbox.tokenFor('customer-sam'))
    await untilSignedIn(page, () => page.reload())

    await expectPaidOnce(page, device, sandbox)
    // The profile screen is checked twice: hidden while the order is shown, and visible after New
    // Order. The first check alone would also pass if the screen never came.
    await expect(profile).toBeHidden()
    await page.getByRole('button', { name: 'New Order' }).click()
    await expect(profile).toBeVisible()
  })

  test('an outage waits until the customer has seen their order', async ({ page, device, sandbox }) => {
    const placing = await startPaying(page, device, sandbox)
    // The outage reaches the app while the order request is still held, so the app knows of it
    // before the payment has ended.
    await setOutage(page, device, sandbox, true)
    placing.release()
    await expectPaidOnce(page, device, sandbox)

    await page.getByRole('button', { name: 'New Order' }).click()
    await expect(heading(page, 'Sorry about this')).toBeVisible()
  })

  test('a server’s error page is a failed load, which can be left', async ({ page, device, sandbox }) => {
    await startPaying(page, device, sandbox)
    // The processing page has already loaded by now. Ending the web content forces another load,
    // and that one meets the 502.
    sandbox.fail(PROCESSING, { status: 502 })
    await device.endWebContent()

    await expect(page.getByTestId('payment-webview-load-error')).toBeVisible()
    await expect
      .poll(() => sandbox.events('UBO.MOBILE.Flow.Error.Generic').at(-1)?.properties)
      .toMatchObject({ operationName: 'FailToOpenWebView.Checkout' })
    await page.getByRole('button', { name: 'back' }).click()
    await expect(basketTotal(page)).toHaveText('$5.00')
  })
})

test.describe('a submitted card', () => {
  test('cannot be left for another try until the site has answered', async ({ page, device, sandbox }) => {
    const paying = sandbox.hold('/api/payments')
    await submitCard(page, device)
    // Waits until the payment request has arrived, so that the back press and the link come after
    // submission and before the answer.
    await expect.poll(() => sandbox.requests('/api/payments')).toHaveLength(1)
    await expect(page.getByRole('button', { name: 'back' })).toBeHidden()
    await device.pressBack()
    await device.openLink('vantaros://delivery')
    paying.release()

    await expectPaidOnce(page, device, sandbox)
    // One request in total shows that neither the back press nor the link led to a second payment.
    expect(sandbox.requests('/api/payments')).toHaveLength(1)
  })

  // Each entry spoils only the first payment request, by `times: 1`, so the second attempt goes
  // through. The hold in the last entry is never released, which leaves its request without an
  // answer.
  for (const [name, misbehave] of [
    ['meets an error', (sandbox) => sandbox.fail('/api/payments', { status: 503 }, { times: 1 })],
    ['loses its connection', (sandbox) => sandbox.drop('/api/payments', { times: 1 })],
    ['is never answered', (sandbox) => void sandbox.hold('/api/payments', { times: 1 })],
  ] satisfies [string, (sandbox: Sandbox) => void][]) {
    test(`that ${name} can be tried again, or left`, async ({ page, device, sandbox }) => {
      // Installed before the card is submitted, so that timers started by the payment run on this
      // clock and the 30 seconds below pass at once.
      await page.clock.install()
      misbehave(sandbox)
      await submitCard(page, device)
      await expect.poll(() => sandbox.requests('/api/payments')).toHaveLength(1)
      await page.clock.fastForward(30_000)
      await expect(checkoutPage(device).getByRole('alert')).toContainText('could not take your payment')
      await page.getByRole('button', { name: 'back' }).click()
      await enterDetails(device)

      await submitCard(page, device)
      await expectPaidOnce(page, device, sandbox)
    })
  }
})

const HOSTED_PAGE = 'https://checkoutshopper-test.adyen.com/checkoutshopper/checkoutPaymentRedirect'

test.describe('a card whose bank asks for a code', () => {
  test('pays once the code is right', async ({ page, device, sandbox }) => {
    const bank = checkoutPage(device)
    await submitCard(page, device, '4000 0000 0000 3220')
    await bank.getByLabel('Code').fill('1')
    await bank.getByRole('button', { name: 'Confirm' }).click()
    await expect(bank.getByRole('alert')).toContainText('wrong')
    // A wrong code leaves the customer on the bank's page with an alert, and cancelling is what
    // ends the attempt as refused. The card is therefore submitted afresh before the right code is
    // given.
    await bank.getByRole('button', { name: 'Cancel' }).click()
    await expect(bank.getByRole('alert')).toContainText('refused')

    await submitCard(page, device, '4000 0000 0000 3220')
    await bank.getByLabel('Code').fill('1234')
    await bank.getByRole('button', { name: 'Confirm' }).click()
    await expectPaidOnce(page, device, sandbox)
  })

  test('can be given up for another way to pay, with the details kept', async ({ page, device, sandbox }) => {
    const bank = checkoutPage(device)
    await submitCard(page, device, '4000 0000 0000 3220')
    await expect(bank.getByLabel('Code')).toBeVisible()
    await page.getByRole('button', { name: 'back' }).click()

    // Paying follows directly on the back press, without `enterDetails`. This is what shows that
    // the details were kept.
    await payWith(device, 'Cash')
    await expectPaidOnce(page, device, sandbox)
  })

  // The two cases differ in which request answers with a redirect. `/api/orders` does so after the
  // processing page has opened, `/api/payments` before it. The first target opens inside the web
  // view, the second is handed to the device.
  for (const [place, step, redirect] of [
    ['on a page after the processing page', '/api/orders', `${ORIGINS.outside}/code`],
    ['outside the app', '/api/payments', HOSTED_PAGE],
  ] as const) {
    test(`${place} can be left unanswered, to pay otherwise`, async ({ page, device, sandbox }) => {
      sandbox.fail(step, { body: JSON.stringify({ redirect }) }, { times: 1 })
      await submitCard(page, device)
      if (redirect === HOSTED_PAGE) await expect.poll(() => device.openedUrls()).toEqual([HOSTED_PAGE])
      else await expect(checkoutPage(device).getByLabel('Code')).toBeVisible()
      await page.getByRole('button', { name: 'back' }).click()
      // Back closes the whole checkout here, not just the bank's page. That is why the checkout is
      // opened again and the details are entered anew.
      await expect(page.getByTestId('webview-checkout')).toHaveCount(0)

      await pressCheckout(page)
      await enterDetails(device)
      await payWith(device, 'Cash')
      await expectPaidOnce(page, device, sandbox)
    })
  }
})

test.describe('at the bank', () => {
  test('an outage and links wait for the customer’s answer', async ({ page, device, sandbox }) => {
    await goToBank(device)
    // The outage and the link both come while the bank's page is open. If either took over the
    // screen, the Approve link would be gone before it could be clicked.
    await setOutage(page, device, sandbox, true)
    await device.openLink('vantaros://delivery')
    await checkoutPage(device).getByRole('link', { name: 'Approve' }).click()

    await expectPaidOnce(page, device, sandbox)
  })

  test('a page that has failed outlasts an outage and links, and shows once it comes', async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.fail('/bank', { status: 503 })
    await payWith(device, 'Bank')
    const tryAgain = page.getByRole('button', { name: 'Try Again' })
    await expect(tryAgain).toBeVisible()
    await setOutage(page, device, sandbox, true)
    await device.openLink('vantaros://delivery')
    // Ends the failure before Try Again is clicked, so the bank's page can load. The outage flag
    // stays on, as the page must show in spite of it.
    sandbox.restore()
    await tryAgain.click()
    await checkoutPage(device).getByRole('link', { name: 'Approve' }).click()

    await expectPaidOnce(page, device, sandbox)
  })

  test('back leads to another way to pay, unless an outage has begun', async ({ page, device, sandbox }) => {
    await goToBank(device)
    await page.getByRole('button', { name: 'back' }).click()
    await expect(checkoutPage(device).getByRole('heading', { name: 'How will you pay?' })).toBeVisible()

    await goToBank(device)
    await setOutage(page, device, sandbox, true)
    // The same step that led to the choice of payment above now leads to the outage screen. The
    // outage waits only as long as the customer stays at the bank.
    await device.pressBack()
    await expect(heading(page, 'Sorry about this')).toBeVisible()
  })
})

test.describe('a payment return', () => {
  test('that starts the app places the order', async ({ page, device, sandbox }) => {
    sandbox.setFlags({ UniversalAuthentication: true })
    await answerElsewhere(device, sandbox)
    await device.launchWithLink(returnLink(basketIdIn(sandbox)))

    await expectPaidOnce(page, device, sandbox)
  })

  test('that starts the app after a refusal can be left for the basket', async ({
    page,
    device,
    sandbox,
  }) => {
    // The refusal is recorded before the launch, so the site finds it when the return link opens
    // the processing page.
    await answerElsewhere(device, sandbox, false)
    await device.launchWithLink(returnLink(basketIdIn(sandbox)))

    await expect(checkoutPage(device).getByRole('alert')).toContainText('refused')
    await device.pressBack()
    await expect(page.getByTestId('webview-checkout')).toHaveCount(0)
    await expect(basketTotal(page)).toHaveText('$5.00')
  })

  test('finds its order after the customer has left the checkout', async ({ page, device, sandbox }) => {
    await answerElsewhere(device, sandbox)
    // Three back presses undo the checkout one step at a time: from the bank to the choice of
    // payment, then to the details, then out of the checkout. Each step is awaited, since a press
    // sent too early would act on the previous page.
    await device.pressBack()
    await expect(checkoutPage(device).getByRole('heading', { name: 'How will you pay?' })).toBeVisible()
    await device.pressBack()
    await expect(heading(page, 'My Details')).toBeVisible()
    await device.pressBack()
    await expect(page.getByTestId('webview-checkout')).toHaveCount(0)
    await device.openLink(returnLink(basketIdIn(sandbox)))

    await expectPaidOnce(page, device, sandbox)
  })

  test('finds its order, though the phone has ended the page and an outage has begun meanwhile', async ({
    page,
    device,
    sandbox,
  }) => {
    const paymentStep = '/nativeAppCheckout/payment'
    sandbox.fail('/api/payments', { body: JSON.stringify({ redirect: HOSTED_PAGE }) }, { times: 1 })
    await submitCard(page, device)
    await expect.poll(() => device.openedUrls()).toEqual([HOSTED_PAGE])
    // Counted before the page is ended, so that the poll below can tell a new load of the payment
    // step from the earlier ones.
    const loads = sandbox.requests(paymentStep).length
    await device.endWebContent()
    await expect.poll(() => sandbox.requests(paymentStep).length).toBeGreaterThan(loads)
    await expect(page.getByRole('button', { name: 'back' })).toBeVisible()
    // Starts only after the page has come back with its back button. The app then holds a reloaded
    // page that knows nothing of the bank visit, and an outage as well.
    await setOutage(page, device, sandbox, true)

    sandbox.state.payments.set(basketIdIn(sandbox), { method: 'Card', isApproved: true })
    await device.openLink(returnLink(basketIdIn(sandbox)))
    await expectPaidOnce(page, device, sandbox)
  })

  test('for another basket is not taken', async ({ device, sandbox }) => {
    await device.launchWithLink(returnLink('an-earlier-basket'))
    // Entering the details proves that the checkout is usable and still at its first step. It also
    // gives the app time to act on the link before the requests are counted.
    await enterDetails(device)

    expect(sandbox.requests(PROCESSING)).toEqual([])
  })

  test('that arrives during an outage is taken after it', async ({ page, device, sandbox }) => {
    await answerElsewhere(device, sandbox)
    sandbox.setFlags({ 'oops-app': true })
    // The reload makes the app start during the outage, with no checkout on screen. The link that
    // follows must be kept until the flag is turned off again.
    await page.reload()
    await expect(heading(page, 'Sorry about this')).toBeVisible()
    await device.openLink(returnLink(basketIdIn(sandbox)))
    await setOutage(page, device, sandbox, false)

    await expectPaidOnce(page, device, sandbox)
  })

  test('loads over the error page that the bank’s redirect met', async ({ page, device, sandbox }) => {
    sandbox.fail(PROCESSING, { status: 503 })
    await goToBank(device)
    await checkoutPage(device).getByRole('link', { name: 'Approve' }).click()
    await expect(page.getByTestId('payment-webview-load-error')).toBeVisible()

    // Restored before the link is opened. The link itself must replace the error page, as Try
    // Again is not clicked here.
    sandbox.restore()
    await device.openLink(returnLink(basketIdIn(sandbox)))
    await expectPaidOnce(page, device, sandbox)
    await expect(page.getByTestId('payment-webview-load-error')).toBeHidden()
  })
})

// Covers a page that gets no answer and a page that loads but whose script gets none. Both must
// end in the same offer to try again.
for (const [name, path] of [
  ['processing page that is', PROCESSING],
  ['tracker that is', TRACKER],
  ['processing page whose script is', SCRIPTS + PROCESSING],
  ['tracker whose script is', SCRIPTS + TRACKER],
] as const) {
  test(`a ${name} never answered can be asked for again, and not left before`, async ({
    page,
    device,
    sandbox,
  }) => {
    await page.clock.install()
    sandbox.hold(path, { times: 1 })
    await payWith(device, 'Cash')
    await expect.poll(() => sandbox.requests(path)).toHaveLength(1)
    await expect(page.getByRole('button', { name: 'back' })).toBeHidden()
    // The limit is 30 seconds. After 29 a back press must still leave the checkout in place, and
    // one second more brings the back button and Try Again.
    await page.clock.fastForward(29_000)
    await device.pressBack()
    await expect(page.getByTestId('webview-checkout')).toBeAttached()
    await page.clock.fastForward(1_000)

    await expect(page.getByRole('button', { name: 'back' })).toBeVisible()
    await page.getByRole('button', { name: 'Try Again' }).click()
    await expectPaidOnce(page, device, sandbox)
    // Trying again loads the page once more but does not submit the payment a second time.
    expect(sandbox.requests('/api/payments')).toHaveLength(1)
  })
}

// Two ways to reach the failing processing page: from within the site after paying cash, and by a
// return link after the bank was answered elsewhere.
for (const [road, pay] of [
  ['paying', ({ device }) => payWith(device, 'Cash')],
  [
    'the bank’s app',
    async ({ device, sandbox }) => {
      await answerElsewhere(device, sandbox)
      await device.openLink(returnLink(basketIdIn(sandbox)))
    },
  ],
] satisfies [string, (app: { device: Device; sandbox: Sandbox }) => Promise<void>][]) {
  test(`an order whose page fails after ${road} is placed by trying again`, async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.fail(PROCESSING, { status: 503 })
    await pay({ device, sandbox })
    await page.getByRole('button', { name: 'Try Again' }).click()
    // Waits until at least three requests for the page have reached the sandbox, so the retry is
    // known to have been sent before the device goes offline. The next attempt then fails for lack
    // of a connection, not because of the 503.
    await expect.poll(() => sandbox.requests(PROCESSING).length).toBeGreaterThan(2)
    await device.goOffline()
    await page.getByRole('button', { name: 'Try Again' }).click()
    await expect(page.getByTestId('payment-webview-load-error')).toBeVisible()

    await device.goOnline()
    // Both causes of failure are gone before the last attempt: the connection is back and the page
    // answers again.
    sandbox.restore()
    await page.getByRole('button', { name: 'Try Again' }).click()
    await expectPaidOnce(page, device, sandbox)
    // Only an upper limit is checked, as the two roads need not send the same number of payment
    // requests. However often the page is retried, the customer must not be charged twice.
    expect(sandbox.requests('/api/payments').length).toBeLessThanOrEqual(1)
  })
}
