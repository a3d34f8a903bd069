import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { POINTS_PER_PIZZA } from '../sandbox/data/customers'
import type { ValidateBasketMutation } from '../src/graphql/generated/types'
import { customerTokenExpiringIn } from '../test/customerTokenExpiringIn'
import {
  IDENTITY_PROVIDER_FLAGS,
  identityProviderPage,
  launchSignedIn,
  loginPage,
  replaceToken,
  signInOn,
} from './support/accountSteps'
import { applyVoucher, basketTotal, openBasket, pressCheckout } from './support/basketSteps'
import { checkoutPage, enterDetails, expectOrderPlaced, openCheckout, payWith } from './support/checkoutSteps'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { addFromCard, choose, openCategory, openProduct } from './support/menuSteps'
import { choosePickupStore, orderNow, startPickupOrder } from './support/orderSteps'

const EVENING = Date.parse('2026-03-04T19:00:00+11:00')
const HOUR = 3_600_000

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const voucherField = (page: Page) => page.getByRole('textbox', { name: 'Enter Voucher Code' })

/** The state is written a few timer ticks after it changes; no customer is quicker than that. */
async function relaunch(page: Page) {
  await page.clock.runFor(250)
  await page.reload()
}

async function leaveAndReturn(device: Device) {
  await device.sendToBackground()
  await device.bringToForeground()
}

/** The backend prices everything but a basket with this in it. */
function failOn(sandbox: Sandbox, part: string) {
  sandbox.edit<ValidateBasketMutation>('validateBasket', (data) => {
    if (sandbox.requests('validateBasket').at(-1)?.body.includes(part)) data.validateBasket = null
  })
}

function raisePrices({ state }: Sandbox) {
  for (const size of state.data.products.flatMap(({ sizes }) => sizes)) size.price += 150
}

async function addGarlicBread(page: Page) {
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
}

/** With two garlic breads, while the backend has yet to receive the basket that held one. */
async function openCheckoutBeforeOlderPrice(page: Page, sandbox: Sandbox) {
  await startPickupOrder(page)
  // The empty basket is priced too.
  await expect.poll(() => sandbox.requests('validateBasket')).toHaveLength(1)
  const olderPrice = sandbox.hold('validateBasket', { times: 1 })
  await addGarlicBread(page)
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  return olderPrice
}

/** As a customer who has the points for one free pizza. */
async function startWithReward(page: Page, sandbox: Sandbox) {
  sandbox.setFlags({ 'loyalty-backend': true })
  for (const customer of sandbox.state.data.customers) customer.points = POINTS_PER_PIZZA
  await launchSignedIn(page, sandbox)
  await choosePickupStore(page)
  await orderNow(page)
}

test.beforeEach(({ page }) => page.clock.install())

test('a voucher that the backend fails on can be taken out, also after a relaunch', async ({
  page,
  sandbox,
}) => {
  failOn(sandbox, 'SAVE20')
  await startPickupOrder(page)
  await addGarlicBread(page)
  await openBasket(page)
  await applyVoucher(page, 'SAVE20')
  await expect(basketTotal(page)).toHaveText('Unavailable')
  await voucherField(page).fill('')
  await expect(basketTotal(page)).toHaveText('$5.00')

  await applyVoucher(page, 'SAVE20')
  await expect(basketTotal(page)).toHaveText('Unavailable')
  await relaunch(page)
  await expect(voucherField(page)).toHaveValue('SAVE20')
  await applyVoucher(page, 'WELCOME')
  await expect(basketTotal(page)).toHaveText('$0.00')
})

test('after a failed voucher, a basket that is priced anew stays usable and takes another', async ({
  page,
  sandbox,
}) => {
  failOn(sandbox, 'SAVE20')
  await startPickupOrder(page)
  await addGarlicBread(page)
  await addFromCard(page, 'Oven Chips')
  await openBasket(page)
  await applyVoucher(page, 'SAVE20')
  await expect(basketTotal(page)).toHaveText('Unavailable')

  const price = sandbox.hold('validateBasket')
  await button(page, 'Remove Oven Chips').click()
  await page.clock.runFor(1000)
  await button(page, 'Remove Garlic Bread').click({ trial: true })
  await applyVoucher(page, 'WELCOME')
  price.release()
  await expect(basketTotal(page)).toHaveText('$0.00')
})

test('a reward that the backend fails on is given up after another try', async ({ page, sandbox }) => {
  await startWithReward(page, sandbox)
  await addGarlicBread(page)
  await openBasket(page)
  failOn(sandbox, '"isLoyaltyRedemption":true')
  await button(page, 'Redeem').click()
  await expect(basketTotal(page)).toHaveText('Unavailable')

  for (let tries = 1; tries <= 2; tries++) {
    await button(page, /^Try again/).click()
    await page.clock.runFor(1000)
  }
  await expect(basketTotal(page)).toHaveText('$5.00')
})

test('a reward that is redeemed in a tunnel arrives after it', async ({ page, sandbox }) => {
  await startWithReward(page, sandbox)
  await addGarlicBread(page)
  await openBasket(page)
  sandbox.drop('validateBasket')
  await button(page, 'Redeem').click()
  await expect(basketTotal(page)).toHaveText('Unavailable')
  const tries = sandbox.requests('validateBasket').length
  await button(page, /^Try again/).click()
  await expect.poll(() => sandbox.requests('validateBasket').length).toBeGreaterThan(tries)
  await expect(basketTotal(page)).toHaveText('Unavailable')

  sandbox.restore()
  await button(page, /^Try again/).click()
  await expect(page.getByText('Free Pizza Reward')).toBeVisible()
})

for (const [road, comeBack] of Object.entries({
  memory: (_: Page, device: Device) => leaveAndReturn(device),
  'a relaunch': relaunch,
})) {
  test(`a basket from ${road} has the price of the new menu, but not at an open checkout`, async ({
    page,
    device,
    sandbox,
  }) => {
    async function raisePricesAt(time: number) {
      sandbox.setClock(time)
      await page.clock.setSystemTime(time)
      raisePrices(sandbox)
    }

    await raisePricesAt(EVENING)
    await startPickupOrder(page)
    await addGarlicBread(page)
    await openBasket(page)
    await expect(basketTotal(page)).toHaveText('$6.50')
    await raisePricesAt(EVENING + 16 * HOUR)
    await comeBack(page, device)
    await expect(basketTotal(page)).toHaveText('$8.00')

    await pressCheckout(page)
    await expect(page.getByRole('heading', { name: 'My Details' })).toBeVisible()
    await raisePricesAt(EVENING + 18 * HOUR)
    const menus = sandbox.requests('menuTransitional').length
    await comeBack(page, device)
    await expect.poll(() => sandbox.requests('menuTransitional').length).toBeGreaterThan(menus)
    await page.clock.runFor(1000)
    expect([...sandbox.state.baskets.values()].at(-1)?.basket.total).toBe(8)
    await device.pressBack()
    await expect(basketTotal(page)).toHaveText('$9.50')
  })
}

test('nobody pays more than the payment page shows, though their session has run out beneath it', async ({
  page,
  device,
  sandbox,
}) => {
  await startWithReward(page, sandbox)
  await addGarlicBread(page)
  await openCategory(page, 'Pizzas')
  await openProduct(page, 'Margherita')
  await choose(page, 'Size', 'Medium')
  await button(page, 'Add To Order').click()
  await openBasket(page)
  await button(page, 'Redeem').click()
  await expect(basketTotal(page)).toHaveText('$5.00')
  await pressCheckout(page)
  await enterDetails(device)

  await replaceToken(page, customerTokenExpiringIn(-60))
  await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 2 * HOUR)
  await leaveAndReturn(device)
  await page.clock.runFor(2000)
  await expect(checkoutPage(device).getByRole('button', { name: 'Place order · $5.00' })).toBeVisible()
  await payWith(device, 'Cash')
  await expectOrderPlaced(page, device)
  expect([...sandbox.state.orders.values()]).toMatchObject([{ basket: { total: 5 } }])
})

for (const [place, flags, signInPage] of [
  ['the site', { customers: true, UniversalAuthentication: true }, loginPage],
  [
    'the identity provider',
    { ...IDENTITY_PROVIDER_FLAGS, UniversalAuthentication: true },
    identityProviderPage,
  ],
] as const) {
  test(`whoever signs in at the checkout, on ${place}, goes on as themselves once they have seen what it costs`, async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags(flags)
    await startPickupOrder(page)
    await addGarlicBread(page)
    await openCheckout(page)
    raisePrices(sandbox)
    const price = sandbox.hold('validateBasket')
    const requests = sandbox.requests('validateBasket').length
    await checkoutPage(device).getByRole('button', { name: 'Log in' }).click()
    await signInOn(page, signInPage(device))
    await expect.poll(() => sandbox.requests('validateBasket').length).toBeGreaterThan(requests)
    await expect(checkoutPage(device).getByRole('button', { name: 'Continue to payment' })).toBeHidden()

    price.release()
    await expect(checkoutPage(device).getByLabel('Name')).toHaveValue('Mia Rossi')
    await expect(checkoutPage(device).getByRole('button', { name: 'Log in' })).toBeHidden()
    await enterDetails(device)
    await payWith(device, 'Cash')
    await expectOrderPlaced(page, device)
    expect([...sandbox.state.orders.values()]).toMatchObject([{ basket: { total: 6.5 } }])
  })
}

for (const customer of ['a guest', 'a customer']) {
  test(`an older price that comes late leaves the payment page of ${customer} as it is`, async ({
    page,
    device,
    sandbox,
  }) => {
    const totalAtBackend = () => [...sandbox.state.baskets.values()].at(-1)?.basket.total
    sandbox.setFlags({ customers: true })
    if (customer === 'a customer') await launchSignedIn(page, sandbox)
    const olderPrice = await openCheckoutBeforeOlderPrice(page, sandbox)
    await enterDetails(device)
    await checkoutPage(device).getByRole('radio', { name: /^Card/ }).check()

    sandbox.fail('validateBasket', { status: 503 })
    olderPrice.release()
    await expect.poll(totalAtBackend).toBe(5)
    await page.clock.runFor(10_000)
    sandbox.restore()
    await page.clock.runFor(10_000)
    await expect.poll(totalAtBackend).toBe(10)

    await expect(checkoutPage(device).getByRole('radio', { name: /^Card/ })).toBeChecked()
    await checkoutPage(device).getByRole('button', { name: 'Place order · $10.00' }).click()
    await page.getByRole('button', { name: 'Pay $10.00' }).click()
    await expectOrderPlaced(page, device)
    expect([...sandbox.state.orders.values()]).toMatchObject([{ basket: { total: 10 } }])
  })
}

test('the payment page asks for the basket on screen, though an older one reached the backend last', async ({
  page,
  device,
  sandbox,
}) => {
  const requests = () => sandbox.requests('validateBasket').length
  await startPickupOrder(page)
  await expect.poll(requests).toBe(1)
  const olderRequest = sandbox.hold('validateBasket', { times: 1 })
  await addGarlicBread(page)
  await expect.poll(requests).toBe(2)
  const newestAnswer = sandbox.hold('validateBasket', { times: 1, way: 'back' })
  await addFromCard(page, 'Garlic Bread')
  await expect.poll(requests).toBe(3)

  const olderAnswer = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('validateBasket')),
  )
  olderRequest.release()
  await (await olderAnswer).finished()
  newestAnswer.release()
  await openCheckout(page)
  await enterDetails(device)
  await expect(checkoutPage(device).getByRole('button', { name: 'Place order · $10.00' })).toBeVisible()
})

test('a lost price request is not sent again beneath the payment page of a newer basket', async ({
  page,
  device,
  sandbox,
}) => {
  await openCheckoutBeforeOlderPrice(page, sandbox)
  const requests = sandbox.requests('validateBasket').length
  await page.clock.runFor(20_000)
  await enterDetails(device)
  await expect(checkoutPage(device).getByRole('button', { name: 'Place order · $10.00' })).toBeVisible()
  expect(sandbox.requests('validateBasket')).toHaveLength(requests)
})

test('a payment step waits for a price that is on its way, so that it shows what is paid', async ({
  page,
  device,
  sandbox,
}) => {
  const olderPrice = await openCheckoutBeforeOlderPrice(page, sandbox)
  const price = sandbox.hold('validateBasket')
  olderPrice.release()
  await expect.poll(() => [...sandbox.state.baskets.values()].at(-1)?.basket.total).toBe(5)
  await checkoutPage(device).getByRole('button', { name: 'Continue to payment' }).click()
  await expect(page.getByRole('progressbar')).toBeVisible()

  price.release()
  await expect(checkoutPage(device).getByRole('button', { name: 'Place order · $10.00' })).toBeVisible()
  await payWith(device, 'Cash')
  await expectOrderPlaced(page, device)
  expect([...sandbox.state.orders.values()]).toMatchObject([{ basket: { total: 10 } }])
})

test('back from the bank still leaves a checkout that was priced again beneath', async ({
  page,
  device,
  sandbox,
}) => {
  const olderPrice = await openCheckoutBeforeOlderPrice(page, sandbox)
  await enterDetails(device)
  const requests = sandbox.requests('validateBasket').length
  olderPrice.release()
  await expect.poll(() => sandbox.requests('validateBasket').length).toBeGreaterThan(requests)
  await page.clock.runFor(1000)

  await payWith(device, 'Bank')
  await expect(checkoutPage(device).getByRole('link', { name: 'Approve' })).toBeVisible()
  await device.pressBack()
  await expect(checkoutPage(device).getByRole('heading', { name: 'How will you pay?' })).toBeVisible()
  // The payment step comes once more, with the data of the new price.
  await expect(async () => {
    await device.pressBack()
    await expect(page.getByTestId('webview-checkout')).toHaveCount(0, { timeout: 2000 })
  }).toPass({ timeout: 45_000 })
})

test('a price that is asked for at the checkout is seen before paying, though its customer has signed out again', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ customers: true, UniversalAuthentication: true, CustomerProfileCompletionScreen: true })
  await startPickupOrder(page)
  await addGarlicBread(page)
  await openCheckout(page)
  raisePrices(sandbox)
  const price = sandbox.hold('validateBasket')
  await checkoutPage(device).getByRole('button', { name: 'Log in' }).click()
  await signInOn(page, loginPage(device), 'sam@example.com')
  await expect(page.getByTestId('webview-profile-completion')).toBeVisible()
  await device.pressBack()
  await expect(page.getByText('You’ve been signed out.')).toBeVisible()
  await page.clock.runFor(1000)

  price.release()
  await expect(basketTotal(page)).toHaveText('$6.50')
})

test('a linked voucher that the backend fails on can be taken out in front of the web menu', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ NativeAppMenuWebView: true })
  failOn(sandbox, 'WELCOME')
  await startPickupOrder(page)
  const menu = device.webView('menu-web-scene')
  await expect(menu.getByRole('heading', { name: 'Pizzas' })).toBeVisible()

  await device.openLink('vantaros://?vc=WELCOME')
  await expect(voucherField(page)).toHaveValue('WELCOME')
  await voucherField(page).fill('')
  await expect(menu.getByRole('heading').first()).toBeVisible()
})
