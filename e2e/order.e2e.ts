/*
 * Follows whole orders from the first screen to the tracker: pickup and delivery, paid by cash,
 * card or bank, including refusals and a restart in the middle of checkout. The native parts are
 * reached through `page`, the checkout site through `checkoutPage(device)`, and the outcome is
 * read from the orders and events that the sandbox keeps. Flags and the device's system are set
 * before the order is started.
 */
import type { Page } from '@playwright/test'
import { basketTotal, openBasket, pressCheckout, startWithBasket } from './support/basketSteps'
import {
  checkoutPage,
  completeCheckout,
  enterDetails,
  expectOrderPlaced,
  openCheckout,
  payWith,
} from './support/checkoutSteps'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { choosePickupStore, orderNow, startDeliveryOrder, startPickupOrder } from './support/orderSteps'

/**
 * Expects the menu to be open already. The products are added one after another, and naming one
 * twice adds it twice, which is how a test gets a quantity above one.
 */
async function checkOutWith(page: Page, category: string, ...products: string[]) {
  await openCategory(page, category)
  for (const product of products) await addFromCard(page, product)
  await openCheckout(page)
}

test('a pickup order goes from a first launch to the tracker, and a second one follows it', async ({
  page,
  device,
  sandbox,
}) => {
  const site = checkoutPage(device)
  await startPickupOrder(page)
  await checkOutWith(page, 'Pizzas', 'Just Cheese')

  await expect(site.getByRole('region', { name: 'Your order' })).toContainText('1 × Just Cheese')
  await expect(site.locator('#total')).toHaveText('$10.00')
  await enterDetails(device, 'Noor Haddad')
  await payWith(device, 'Cash')
  await expectOrderPlaced(page, device)

  // The orders come out in the order they were placed, so the first value belongs to this
  // checkout.
  const [first] = sandbox.state.orders.values()
  expect(first).toMatchObject({
    paymentMethod: 'Cash',
    input: { header: { storeNo: 1001, serviceMethod: 'Pickup' } },
    basket: { total: 10, lines: [{ productCode: 'PIZZA.CHEESE', quantity: 1 }] },
  })
  await expect(site.getByRole('heading', { name: 'Thank you, Noor Haddad!' })).toBeVisible()
  // This changes the sandbox's own record, not a copy. The tracker has to pick up the new status
  // by itself, and the expectation below retries until it does.
  if (first) first.status = 'Cooking'
  await expect(site.locator('[aria-current]')).toHaveText('In the oven')

  await page.getByRole('button', { name: 'New Order' }).click()
  await choosePickupStore(page)
  await orderNow(page)
  await checkOutWith(page, 'Sides', 'Garlic Bread')
  await completeCheckout(page, device)

  // Had the first basket been carried over, the second total would be 15 instead of 5.
  expect([...sandbox.state.orders.values()].map(({ basket }) => basket.total)).toEqual([10, 5])
  // Polled, because nothing before this waits for the purchase events to be reported.
  await expect.poll(() => sandbox.events('UBO.MOBILE.Flow.Checkout.Purchase')).toHaveLength(2)
})

test('whoever looks at their last order keeps the next one', async ({ page, device, sandbox }) => {
  const tracker = page.getByTestId('webview-tracker')
  sandbox.setFlags({ EnableViewMyOrderOnHomeScreen: true })
  await startPickupOrder(page)
  await checkOutWith(page, 'Pizzas', 'Just Cheese')
  await completeCheckout(page, device)
  await page.getByRole('button', { name: 'New Order' }).click()
  await choosePickupStore(page)
  await orderNow(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')

  // The garlic bread is still in the basket and has not been ordered, so the only key is that of
  // the pizza order.
  const [orderId] = sandbox.state.orders.keys()
  await device.openLink(`vantaros://tracker?order=${orderId}`)
  await expect(tracker).toBeVisible()
  // The tracker is opened twice, first by a link and then by the button, since either way of
  // looking could disturb the basket that is being filled.
  await page.getByRole('button', { name: 'New Order' }).click()
  await page.getByRole('button', { name: 'View Last Order' }).click()
  await expect(tracker).toBeVisible()
  await page.getByRole('button', { name: 'back' }).click()

  await choosePickupStore(page)
  await orderNow(page)
  await openBasket(page)
  // $5.00 is the garlic bread added before the visits to the tracker. A basket that was emptied or
  // mixed with the old order would show another total.
  await expect(basketTotal(page)).toHaveText('$5.00')
})

test('a delivery order is paid in the native sheet, after a refused card', async ({
  page,
  device,
  sandbox,
}) => {
  const site = checkoutPage(device)
  const sheet = page.getByRole('dialog', { name: 'Card' })
  await startDeliveryOrder(page)
  // Three pizzas at $10.00 make $30.00, so $4.95 of the $34.95 in the sheet comes on top of them.
  await checkOutWith(page, 'Pizzas', 'Just Cheese', 'Just Cheese', 'Just Cheese')
  await expect(site.getByText(/^Delivery to 12 Wattle Street/)).toBeVisible()
  await enterDetails(device)

  await payWith(device, 'Card')
  await sheet.getByLabel('Card number').fill('4000 0000 0000 0002')
  await sheet.getByRole('button', { name: 'Pay $34.95' }).click()
  await expect(site.getByRole('alert')).toContainText('refused')
  // Checked once the refusal is on screen, so a refused card is known to have left no order
  // behind.
  expect(sandbox.state.orders.size).toBe(0)

  // The sheet is opened anew from the site, and this time the number field is left as the sheet
  // presents it. The details are not entered again either, so they must have survived the refusal.
  await payWith(device, 'Card')
  await sheet.getByRole('button', { name: 'Pay $34.95' }).click()
  await expectOrderPlaced(page, device)

  expect([...sandbox.state.orders.values()]).toMatchObject([
    {
      paymentMethod: 'Card',
      input: { header: { serviceMethod: 'Delivery' } },
      basket: { total: 34.95 },
    },
  ])
})

test('the bank sends the customer back, also on a second try, and an iPhone starts its live activity', async ({
  page,
  device,
  sandbox,
}) => {
  const site = checkoutPage(device)
  sandbox.setFlags({ NativeAppLiveActivities: true })
  await device.set({ os: 'ios' })
  await startPickupOrder(page)
  await checkOutWith(page, 'Sides', 'Garlic Bread')
  await enterDetails(device)

  await payWith(device, 'Bank')
  await site.getByRole('link', { name: 'Decline' }).click()
  await expect(site.getByRole('alert')).toContainText('refused')

  // The hold has to be in place before paying. Otherwise the order could be placed before the
  // heading and the hidden back button have been looked at.
  const placing = sandbox.hold('/api/orders')
  await payWith(device, 'Bank')
  await site.getByRole('link', { name: 'Approve' }).click()
  await expect(site.getByRole('heading', { name: 'Placing your order' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'back' })).toBeHidden()
  placing.release()
  await expectOrderPlaced(page, device)

  const [orderId] = sandbox.state.orders.keys()
  // An array in `toMatchObject` must match in length too, so exactly one start is expected,
  // although the customer went to the bank twice.
  await expect
    .poll(() => sandbox.events('start'))
    .toMatchObject([{ service: 'live-activity', properties: { orderId, storeName: 'Harbourside' } }])
})

test('a checkout restored at launch keeps the back button to itself', async ({ page, sandbox, device }) => {
  await startWithBasket(page, sandbox, { lines: [{ productCode: 'SIDE.GARLICBREAD' }] })
  await pressCheckout(page)
  // The reload restores whatever was last saved. Without this wait it could come before the
  // payment screen is written to storage, and the app would start somewhere else.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('NAVIGATION_STATE')))
    .toContain('"name":"payment"')
  await page.reload()

  await enterDetails(device)
  await expect(page.getByRole('heading', { name: 'Payment' })).toBeVisible()
  // The first back press must be handled by the restored site, which goes from its payment step to
  // its details. If the app took it, the checkout would close and the name field would be gone.
  await device.pressBack()
  await expect(checkoutPage(device).getByLabel('Name')).toBeVisible()
})
