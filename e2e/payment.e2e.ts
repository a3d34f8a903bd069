import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { replaceToken, untilSignedIn } from './support/accountSteps'
import { basketTotal } from './support/basketSteps'
import { checkoutPage, enterDetails, expectOrderPlaced, openCheckout, payWith } from './support/checkoutSteps'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { startPickupOrder } from './support/orderSteps'

const PROCESSING = '/nativeAppCheckout/processing'

const heading = (page: Page, name: string) => page.getByRole('heading', { name })
const basketIdIn = (sandbox: Sandbox) => [...sandbox.state.contacts.keys()].join()
const returnLink = (basketId: string) => `vantarosmkt://payment${PROCESSING}?basketId=${basketId}`
const stored = (page: Page, key: string) => page.evaluate((key) => localStorage.getItem(key), key)

/** Pays, and keeps the site from placing the order until `release` is called. */
async function startPaying(page: Page, device: Device, sandbox: Sandbox) {
  const placing = sandbox.hold('/api/orders')
  await payWith(device, 'Cash')
  await expect(checkoutPage(device).getByRole('heading', { name: 'Placing your order' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'back' })).toBeHidden()
  return placing
}

/** The customer approves in the bank's own app, of which the web view sees nothing. */
async function approveElsewhere(device: Device, sandbox: Sandbox) {
  await payWith(device, 'Bank')
  await expect(checkoutPage(device).getByRole('link', { name: 'Approve' })).toBeVisible()
  sandbox.state.payments.set(basketIdIn(sandbox), { method: 'Bank', isApproved: true })
}

async function setOutage(page: Page, device: Device, sandbox: Sandbox, isOn: boolean) {
  sandbox.setFlags({ 'oops-app': isOn })
  const flags = page.waitForResponse(/\/flags$/)
  await device.sendToBackground()
  await device.bringToForeground()
  await (await flags).finished()
}

async function expectPaidOnce(page: Page, device: Device, sandbox: Sandbox) {
  await expectOrderPlaced(page, device)
  expect([...sandbox.state.orders.values()]).toMatchObject([
    { input: { id: basketIdIn(sandbox), header: { storeNo: 1001 } }, basket: { total: 5 } },
  ])
  await expect.poll(() => stored(page, 'persist:vantarosApplication')).toContain('\\"ordersCount\\":1')
}

test.beforeEach(async ({ page, device, sandbox }) => {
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
    await device.openLink('vantaros://delivery')
    await expect(page.getByRole('button', { name: 'Add New Address' })).toBeVisible()
  })

  test('an app that is killed and started by a link first learns how it ended', async ({
    page,
    device,
    sandbox,
  }) => {
    await startPaying(page, device, sandbox)
    await expect.poll(() => stored(page, 'NAVIGATION_STATE')).toContain('"paying"')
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
    await replaceToken(page, sandbox.tokenFor('customer-sam'))
    await untilSignedIn(page, () => page.reload())

    await expectPaidOnce(page, device, sandbox)
    await expect(profile).toBeHidden()
    await page.getByRole('button', { name: 'New Order' }).click()
    await expect(profile).toBeVisible()
  })

  test('an outage waits until the customer has seen their order', async ({ page, device, sandbox }) => {
    const placing = await startPaying(page, device, sandbox)
    await setOutage(page, device, sandbox, true)
    placing.release()
    await expectPaidOnce(page, device, sandbox)

    await page.getByRole('button', { name: 'New Order' }).click()
    await expect(heading(page, 'Sorry about this')).toBeVisible()
  })

  test('a server’s error page is a failed load, which can be left', async ({ page, device, sandbox }) => {
    await startPaying(page, device, sandbox)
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

test.describe('a payment return', () => {
  test('that starts the app places the order', async ({ page, device, sandbox }) => {
    sandbox.setFlags({ UniversalAuthentication: true })
    await approveElsewhere(device, sandbox)
    await device.launchWithLink(returnLink(basketIdIn(sandbox)))

    await expectPaidOnce(page, device, sandbox)
  })

  test('for another basket is not taken', async ({ device, sandbox }) => {
    await device.launchWithLink(returnLink('an-earlier-basket'))
    await enterDetails(device)

    expect(sandbox.requests(PROCESSING)).toEqual([])
  })

  test('that arrives during an outage is taken after it', async ({ page, device, sandbox }) => {
    await page.reload()
    await enterDetails(device)
    await approveElsewhere(device, sandbox)
    await setOutage(page, device, sandbox, true)
    await expect(heading(page, 'Sorry about this')).toBeVisible()
    await device.openLink(returnLink(basketIdIn(sandbox)))
    await setOutage(page, device, sandbox, false)

    await expectPaidOnce(page, device, sandbox)
  })

  test('loads over the error page that the bank’s redirect met', async ({ page, device, sandbox }) => {
    sandbox.fail(PROCESSING, { status: 503 })
    await payWith(device, 'Bank')
    await checkoutPage(device).getByRole('link', { name: 'Approve' }).click()
    await expect(page.getByTestId('payment-webview-load-error')).toBeVisible()

    sandbox.restore()
    await device.openLink(returnLink(basketIdIn(sandbox)))
    await expectPaidOnce(page, device, sandbox)
    await expect(page.getByTestId('payment-webview-load-error')).toBeHidden()
  })
})
