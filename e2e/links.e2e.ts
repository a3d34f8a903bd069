/*
 * Opens the app through deep links and checks which screen, basket or saved voucher comes of each.
 * A table pairs links with the element that proves the arrival, and a loop turns each row into two
 * tests, one for a cold start and one for an app already on home. The longer tests after it cover
 * what a single landing can't show: links that arrive in the middle of an order, a day later, or
 * before the customer is known. They steer the backend through `sandbox` and the app through
 * `device`, so holds and flags are set ahead of the step they should affect.
 */
import type { Locator, Page } from '@playwright/test'
import { loginPage, rememberCustomer } from './support/accountSteps'
import { basketEntry, basketTotal, openBasket } from './support/basketSteps'
import { completeCheckout, openCheckout } from './support/checkoutSteps'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { choosePickupStore, expectMenu, startPickupOrder } from './support/orderSteps'

/**
 * The tests take this button as proof that home is on screen. The exact match keeps out longer
 * names that merely contain "Pick Up".
 */
const homeButton = (page: Page) => page.getByRole('button', { name: 'Pick Up', exact: true })

/**
 * `shows` is a function because the table is built while the file loads, before a test has a page
 * to locate anything on.
 */
type Case = { name: string; link: string; shows: (page: Page) => Locator }

const LINKS: Case[] = [
  {
    name: 'tracker',
    link: 'vantaros://tracker?order=1',
    shows: (page) => page.getByTestId('webview-tracker'),
  },
  { name: 'login', link: 'vantaros://login', shows: (page) => page.getByTestId('webview-login') },
  {
    name: 'pickup',
    link: 'https://order.example/store-search',
    shows: (page) => page.getByRole('searchbox'),
  },
  {
    name: 'delivery',
    link: 'vantaros://delivery',
    shows: (page) => page.getByRole('button', { name: 'Add New Address' }),
  },
  {
    name: 'review',
    link: 'vantaros://review',
    shows: (page) => page.getByText('Request InAppReview [non-PROD]'),
  },
  {
    name: 'open store',
    link: 'vantaros://pickup?storeNo=1001',
    shows: (page) => page.getByTestId('menu-pages-list'),
  },
  {
    name: 'closed store',
    link: 'vantaros://?storeNo=1003',
    shows: (page) => page.getByRole('button', { name: 'Schedule Order' }),
  },
  {
    name: 'unknown store',
    link: 'vantaros://?storeNo=77',
    shows: (page) => page.getByText('Something went wrong'),
  },
  {
    name: 'voucher',
    link: 'vantaros://?storeNo=1001&vc=FREESIDE',
    // The same store as in the "open store" row, but with `vc` the arrival is proved by an entry
    // in the basket instead of the menu list.
    shows: (page) => basketEntry(page, 'Free Side'),
  },
  {
    name: 'product',
    link: 'vantaros://?storeNo=1001&pc=PIZZA.MARGHERITA',
    shows: (page) => page.getByTestId('product-container'),
  },
  {
    name: 'half-and-half',
    link: 'vantaros://?storeNo=1001&pc=PIZZA.HALFNHALF',
    shows: (page) => page.getByTestId('half-scroller'),
  },
  {
    name: 'category',
    link: 'vantaros://?storeNo=1001&categoryCode=Menu.Pasta',
    shows: (page) => page.getByRole('tab', { name: 'Pasta', selected: true }),
  },
]

test.beforeEach(({ sandbox }) => sandbox.setFlags({ customers: true }))

for (const { name, link, shows } of LINKS) {
  test(`a link to the ${name} works at a cold start`, async ({ page, device }) => {
    // There is no `page.goto` before this, so the link itself has to start the app.
    await device.launchWithLink(link)
    await expect(shows(page)).toBeVisible()
  })

  test(`a link to the ${name} works while the app runs`, async ({ page, device }) => {
    await page.goto('/')
    // Home has to be up first, or the link could reach an app that is still starting and the test
    // would repeat the cold start.
    await expect(homeButton(page)).toBeVisible()
    await device.openLink(link)
    await expect(shows(page)).toBeVisible()
  })
}

test('home lies beneath a link’s screen, and malformed links leave it alone', async ({
  page,
  device,
  sandbox,
}) => {
  await device.launchWithLink('vantaros://pickup')
  await expect(page.getByRole('searchbox')).toBeVisible()
  await device.pressBack()
  await expect(homeButton(page)).toBeVisible()

  // The links go in one after another with no check in between, because the effect looked for is
  // none at all. Home must still take the click afterwards, and although two of the links carry a
  // `storeNo`, no store may have been requested by the end.
  for (const link of ['http://', 'vantaros://?storeNo=abc&vb=1', '%%%', 'vantaros://payment?storeNo=1001']) {
    await device.openLink(link)
  }
  await homeButton(page).click()
  await expect(page.getByRole('searchbox')).toBeVisible()
  expect(sandbox.requests('store')).toEqual([])
})

test('an order that is cancelled once its tracker has made way for the next one leaves that alone', async ({
  page,
  device,
  sandbox,
}) => {
  const tracker = page.getByTestId('webview-tracker')
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await completeCheckout(page, device)

  const [order] = sandbox.state.orders.values()
  await device.openLink(`vantaros://tracker?order=${order?.input.id}`)
  await expect(tracker).toBeVisible()
  // This starts the next order while the first one's tracker is still open. The first is cancelled
  // in the sandbox after the new basket has a line, so a late reaction to the cancellation would
  // have something to damage.
  await device.openLink('vantaros://?storeNo=1001')
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  if (order) order.status = 'Cancelled'
  await openBasket(page)

  // A count of zero asks for the tracker to be gone from the page, where a hidden check would also
  // accept one that is merely covered. The $5.00 is the second order's one garlic bread.
  await expect(tracker).toHaveCount(0)
  await expect(basketTotal(page)).toHaveText('$5.00')
  await expect(device.dialog).toBeHidden()
})

test('a product waits for a store, and opens only once', async ({ page, device }) => {
  // The link names a product but no store, so the product can't open until a store has been chosen
  // and the order started.
  await device.launchWithLink('vantaros://?pc=SIDE.WINGS')
  await choosePickupStore(page)
  await page.getByRole('button', { name: 'Order Now' }).click()
  await expect(page.getByTestId('product-container')).toBeVisible()

  await device.pressBack()
  await page.getByRole('tab', { name: 'More' }).click()
  await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  // The menu must be up before the product is looked for, otherwise the hidden check could pass
  // before a second opening had its chance.
  await expectMenu(page)
  await expect(page.getByTestId('product-container')).toBeHidden()
})

test('a voucher link that wakes the app a day later is kept for the next order', async ({ page, device }) => {
  // Installed before the app loads, so that the jump below moves the clock the app reads.
  await page.clock.install()
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openBasket(page)
  // The 25 hours are 90,000,000 ms, one hour more than a day. `setSystemTime` moves the date
  // without firing timers, much as if the device had slept.
  await page.clock.setSystemTime(Date.now() + 25 * 3_600_000)
  await device.openLink('vantaros://?vc=WELCOME')

  await expect(homeButton(page)).toBeVisible()
  await choosePickupStore(page)
  await page.getByRole('button', { name: 'Order Now' }).click()
  await expect(basketEntry(page, 'Welcome Gift')).toBeVisible()
})

test('a voucher shows the basket also when that has been left before', async ({ page, device }) => {
  await startPickupOrder(page)
  // The basket is visited and left first, so the link has to bring back a screen that already
  // exists.
  await page.getByRole('tab', { name: /^My Order/ }).click()
  await expect(page.getByRole('textbox', { name: 'Enter Voucher Code' })).toBeVisible()
  await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  await expectMenu(page)

  await device.openLink('vantaros://?vc=FREESIDE')
  await expect(basketEntry(page, 'Free Side')).toBeVisible()
})

test('an empty voucher opens the menu of its first slot, and the choice lands in it', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ VoucherRedirectToSwapset: true })
  await startPickupOrder(page)
  await device.openLink('vantaros://?vc=MEAL')
  // No category is opened by the test, so the card can be found only if the link has led to the
  // right part of the menu.
  await addFromCard(page, 'Just Cheese')

  await expect(basketEntry(page, 'Meal').getByText('Just Cheese')).toBeVisible()
})

test('a signed-in customer’s voucher is saved at a cold start, without a word about signing in', async ({
  page,
  device,
  sandbox,
}) => {
  await rememberCustomer(page, sandbox)
  // Held before the launch, so that home appears while the customer is still being looked up. With
  // `vb=1` the voucher goes to the account rather than the basket, and the app must wait for the
  // answer instead of taking the customer for a guest.
  const customer = sandbox.hold('customer')
  await device.launchWithLink('vantaros://?vc=WELCOME&vb=1')
  await expect(homeButton(page)).toBeVisible()
  customer.release()

  await expect(page.getByText('Voucher saved to your account.')).toBeVisible()
  await expect(homeButton(page)).toBeVisible()
  expect(sandbox.requests('saveVoucher')).toHaveLength(1)
  expect(sandbox.requests('/nativeAppLogin/')).toEqual([])
})

test('a guest’s voucher is saved once they have read that they are signed in', async ({
  page,
  device,
  sandbox,
}) => {
  await device.launchWithLink('vantaros://?vc=WELCOME&vb=1')
  await expect(page.getByText('Log in to save this voucher')).toBeVisible()

  // Placed before the form is sent, so the lookup that follows the login waits. Until `release`,
  // home is back but no voucher may have been saved.
  const customer = sandbox.hold('customer')
  await loginPage(device).getByLabel('Email').fill('mia@example.com')
  await loginPage(device).getByRole('button', { name: 'Log in', exact: true }).click()
  await expect(homeButton(page)).toBeVisible()
  expect(sandbox.requests('saveVoucher')).toEqual([])
  customer.release()
  await expect(page.getByText('Voucher saved to your account.')).toBeVisible()
})
