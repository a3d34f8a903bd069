/*
 * Follows offers from the place where they are shown into the basket, and a guest from the wallet
 * to being signed in. The first two tests add offers on screen and then read the last pricing
 * request, to see whether an offer was sent as product lines or as a coupon. The third holds the
 * customer lookup open while the vouchers load.
 */
import type { Sandbox } from '../sandbox/createSandbox'
import { loginPage, signInOn } from './support/accountSteps'
import { expect, test } from './support/fixture'
import { openCategory } from './support/menuSteps'
import { startPickupOrder } from './support/orderSteps'

/**
 * The latest pricing request describes the basket as it now stands. It is undefined if none has
 * been sent.
 */
const lastBasketSent = (sandbox: Sandbox) => sandbox.requests('validateBasket').at(-1)?.variables

test('offers are added from their banners', async ({ page, sandbox }) => {
  const banner = (name: string) => page.getByRole('button', { name: `banner offer image for ${name}` })
  const addToOrder = page.getByRole('button', { name: 'Add to Order' })
  await startPickupOrder(page)

  await openCategory(page, 'Drinks')
  // An offer for one plain product goes straight into the order, without the extra press that the
  // next two need.
  await banner('Cloudy Lemonade').click()
  await expect(page.getByText('1 item | $4.00')).toBeVisible()

  await openCategory(page, 'Sides')
  await banner('Wing It').click()
  await page.getByRole('group', { name: 'Chicken Bites' }).getByRole('radio').click()
  await addToOrder.click()
  // The lemonade was $4.00, so the wings and bites together add two items and $17.00.
  await expect(page.getByText('3 items | $21.00')).toBeVisible()

  await openCategory(page, 'Pizzas')
  await banner('Two Large Pizzas').click()
  await addToOrder.click()
  await expect(page.getByText('Voucher added to your order')).toBeVisible()
  await expect(page.getByRole('tab', { name: /My Order/, selected: true })).toBeVisible()

  // The pizza offer has no line here. It travels as a coupon, while the other two banners turned
  // into ordinary products.
  const lines = ['DRINK.LEMONADE', 'SIDE.WINGS', 'SIDE.BITES'].map((productCode) => ({ productCode }))
  expect(lastBasketSent(sandbox)).toMatchObject({
    input: { body: { lines, coupons: [{ code: 'TWOLARGE' }] } },
  })
})

test('a store offer is added from the offers tab, where one that has not begun is locked', async ({
  page,
  sandbox,
}) => {
  // Store offers show from the device's midnight, so both clocks are put in the middle of its day.
  const noon = await page.evaluate(() => new Date().setHours(12, 0, 0, 0))
  await page.clock.install({ time: noon })
  // The same instant as the page's clock. If the two differed, the offer could be running for one
  // side and not for the other.
  sandbox.setClock(new Date(noon).toISOString())
  sandbox.setFlags({ 'saved-vouchers': true, NativeAppStoreOffers: true })
  await startPickupOrder(page)

  await page.getByRole('tab', { name: 'Offers' }).click()
  await expect(page.getByRole('heading', { name: 'Harbourside Offers' })).toBeVisible()
  const later = page.getByTestId('offers-scene-local.offer.111')
  await expect(later).toContainText('Offer available in:')
  await expect(later.getByRole('button', { name: 'Add' })).toBeDisabled()

  const running = page.getByTestId('offers-scene-local.offer.110')
  // The remaining time holds because the clock was fixed at noon; at another hour the text would
  // differ.
  await expect(running).toContainText('Offer Ends: 4 hours')
  await running.getByRole('button', { name: 'Terms & Conditions' }).click()
  await expect(page.getByText('At participating stores, while stocks last.')).toBeVisible()
  // Pressed on the page and not within the offer's card, since the terms have been opened by now.
  await page.getByRole('button', { name: 'Add to Order' }).click()

  await expect(page.getByText('Voucher added to your order')).toBeVisible()
  expect(lastBasketSent(sandbox)).toMatchObject({ input: { body: { coupons: [{ code: 'SAVE20' }] } } })
})

test('a guest who signs in from the wallet stays signed in, however slowly they are looked up', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ customers: true, 'saved-vouchers': true, NativeAppStoreOffers: true })
  await startPickupOrder(page)
  await page.getByRole('tab', { name: 'Offers' }).click()
  // Must be in place before the login starts, or the lookup could be answered too early to count
  // as slow.
  const lookUp = sandbox.hold('customerDetailsQuery')
  await page.getByRole('button', { name: 'Login' }).last().click()
  // Not awaited yet, because the lookup it sets off is being held. Awaiting it after the release
  // lets it finish and brings any failure in it to light.
  const signIn = signInOn(page, loginPage(device))

  // Once to show the vouchers, and once more after they have been marked as seen.
  await expect.poll(() => sandbox.requests('savedVouchers').length).toBe(2)
  lookUp.release()
  await signIn
  await expect(page.getByText('Free Side', { exact: true })).toBeVisible()
})
