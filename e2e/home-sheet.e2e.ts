import type { Page } from '@playwright/test'
import type { CalculateDeliveryOrderingTimesQuery } from '../src/graphql/generated/types'
import { EVENT_PREFIX } from '../src/reporting/senders/eventPrefix'
import { launchSignedIn, storedToken } from './support/accountSteps'
import { basketEntry, openBasket } from './support/basketSteps'
import { checkoutPage, completeCheckout, openCheckout } from './support/checkoutSteps'
import { choosePrediction } from './support/deliverySearchSteps'
import { expect, test } from './support/fixture'
import {
  addressSheet,
  chooseDeliveryInSheet,
  choosePickupInSheet,
  HOME_SHEET_FLAGS,
  orderNowInSheet,
  searchPickupStore,
  sheetButton,
} from './support/homeSheetSteps'
import { addFromCard, openCategory } from './support/menuSteps'
import { expectMenu } from './support/orderSteps'

const orderPill = (page: Page) => page.getByTestId('order-detail-pill').filter({ visible: true })
const editRow = (page: Page, row: string) =>
  page.getByTestId(row).getByRole('button', { name: 'Edit' }).click()

async function addSides(page: Page, ...names: string[]) {
  await openCategory(page, 'Sides')
  for (const name of names) await addFromCard(page, name)
}

/** Tomorrow's last slot, which exists at any time of day. */
async function orderForLater(page: Page) {
  const options = page.getByRole('listitem').getByRole('button')
  const date = page.getByRole('combobox', { name: 'Choose Date' })
  // The store's status arrives above the button, and can move it from under the finger.
  await expect(async () => {
    if (!(await date.isVisible())) await page.getByTestId('order-later-expander-button').click()
    await expect(date).toBeVisible({ timeout: 2000 })
  }).toPass({ timeout: 45_000 })
  await date.click()
  await options.nth(1).click()
  await page.getByRole('combobox', { name: 'Choose Time' }).click()
  await options.last().click()
  await page.getByTestId('start-order-later-button').click()
}

test.beforeEach(async ({ sandbox, device }) => {
  sandbox.setFlags({ ...HOME_SHEET_FLAGS, StartUserJourneyOnMenu: true })
  await device.set({ settings: { PERSIST_LAST_ROUTE: 'false' } })
})

test('a pickup order from the sheet, which the next visit can track', async ({ page, device, sandbox }) => {
  await page.goto('/')
  await choosePickupInSheet(page)
  await expect(page.getByTestId('order-time-info-component')).toContainText("Vantaro's Harbourside")
  await orderNowInSheet(page)
  await addSides(page, 'Garlic Bread')
  await openCheckout(page)
  await completeCheckout(page, device)

  sandbox.setFlags({ StartUserJourneyOnMenu: false })
  await page.reload()
  await sheetButton(page, 'Track My Order').click()
  await expect(addressSheet(page)).toBeHidden()
  const [orderId = ''] = sandbox.state.orders.keys()
  await expect.poll(() => page.frames().some((frame) => frame.url().includes(orderId))).toBe(true)
})

test('a delivery order from the sheet, by another store', async ({ page, device, sandbox }) => {
  sandbox.setFlags({ ShowAlternativeDeliveryStores: true })
  sandbox.setClock('2026-03-04T18:00:00+11:00')
  await page.clock.setSystemTime('2026-03-04T18:00:00+11:00')
  await page.goto('/')
  await chooseDeliveryInSheet(page)
  await sheetButton(page, 'Now').click()
  await expect(page.getByRole('heading', { name: 'Change Store' })).toBeVisible()
  await sheetButton(page, 'Edit').click()
  await page.getByRole('radio', { name: /Fernleigh/i }).click()
  await sheetButton(page, 'Continue').click()

  await expect(orderPill(page)).toContainText('12 Wattle Street')
  await addSides(page, ...Array<string>(5).fill('Garlic Bread'))
  await openCheckout(page)
  await completeCheckout(page, device)
  await expect(checkoutPage(device).locator('body')).toContainText(/Fernleigh/i)
})

test('a later slot starts the order at the store that serves it', async ({ page, sandbox }) => {
  sandbox.setFlags({ DynamicTerritories: true })
  sandbox.edit<CalculateDeliveryOrderingTimesQuery>('calculateDeliveryOrderingTimes', (data) => {
    for (const slot of data.calculateDeliveryOrderingTimes?.dates[1]?.times ?? []) slot.storeNo = 1006
  })
  await page.goto('/')
  await chooseDeliveryInSheet(page)
  await orderForLater(page)

  await expect(page.getByTestId('menu-pages-list')).toBeVisible()
  expect(sandbox.requests('menuTransitional').at(-1)?.variables).toMatchObject({ storeNo: 1006 })
})

test('a returning customer starts on the menu and confirms', async ({ page, sandbox }) => {
  await page.goto('/')
  await chooseDeliveryInSheet(page)
  await orderNowInSheet(page)
  await expect(page.getByTestId('menu-pages-list')).toBeVisible()

  await page.reload()
  await expect(page.getByTestId('confirm-order-details-content')).toContainText(
    /Delivery ASAP to.*12 Wattle Street/,
  )
  await sheetButton(page, 'Confirm').click()
  await expect(addressSheet(page)).toBeHidden()
  await expectMenu(page)
  await expect(orderPill(page)).toContainText('12 Wattle Street')
  await expect
    .poll(() => sandbox.events(`${EVENT_PREFIX}Flow.StartUserJourneyOnMenu.Followed`))
    .toHaveLength(1)
})

test("a returning customer's search link starts the order if it can, and opens the search if not", async ({
  page,
  device,
}) => {
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await expect(page.getByTestId('menu-pages-list')).toBeVisible()

  await device.launchWithLink('https://example.com/pickup/autocomplete')
  await expect(page.getByTestId('confirm-order-details-content')).toContainText(
    /Pick Up ASAP from.*Harbourside/,
  )
  await sheetButton(page, 'Confirm').click()
  await expectMenu(page)

  await device.launchWithLink('https://example.com/delivery/autocomplete')
  await expect(addressSheet(page).getByTestId('delivery-address-search')).toBeVisible()
})

test('the sheet signs the customer out', async ({ page, sandbox }) => {
  await launchSignedIn(page, sandbox)
  await page.getByTestId('customer-account.title').click()
  await page.getByTestId('customer-account.title.logout.button').click()
  await expect(page.getByTestId('authentication-buttons')).toBeVisible()
  await expect.poll(() => storedToken(page)).toBeNull()
})

test('changed details count only once they are confirmed', async ({ page }) => {
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await addSides(page, 'Garlic Bread')
  const openDetails = () =>
    orderPill(page)
      .getByRole('button', { name: /Harbourside/i })
      .click()

  await test.step('abandoned', async () => {
    await openDetails()
    await editRow(page, 'change-pickup-store')
    await searchPickupStore(page, 'Northgate')
    await expect(page.getByTestId('change-pickup-store')).toContainText('Northgate')
    await sheetButton(page, 'Confirm').click()
    await page.getByRole('button', { name: 'Keep My Order' }).click()

    await openBasket(page)
    await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
    await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  })

  await test.step('confirmed', async () => {
    await openDetails()
    await page.getByTestId('service-method-toggle').getByText('Delivery').click()
    await expect(sheetButton(page, 'Confirm')).toBeDisabled()
    await editRow(page, 'change-delivery-address')
    await choosePrediction(page, '12 Wattle Street')
    await editRow(page, 'change-order-time')
    await orderForLater(page)
    await expect(page.getByTestId('change-order-time')).toContainText(/Delivery \d+:\d\d/)
    await sheetButton(page, 'Confirm').click()
    await page.getByRole('button', { name: 'Yes, Change Method' }).click()

    await expect(addressSheet(page)).toBeHidden()
    await expect(orderPill(page)).toContainText('12 Wattle Street')
    await expect(orderPill(page)).toContainText(/\d+:\d\d/)
    await expect(page.getByRole('tab', { name: 'My Order', exact: true })).toBeVisible()
  })
})

test('the app gets past the splash when the last order cannot be looked up', async ({ page, sandbox }) => {
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await expect(page.getByTestId('menu-pages-list')).toBeVisible()

  sandbox.fail('orderingTimeSlots', { status: 500 })
  await page.reload()
  await expect(sheetButton(page, 'Pick Up')).toBeVisible()
  await expect
    .poll(() =>
      sandbox
        .events(`${EVENT_PREFIX}Flow.StartUserJourneyOnMenu.Ignored`)
        .map(({ properties }) => properties),
    )
    .toContainEqual(expect.objectContaining({ FailedReason: 'Error occurred' }))
})

test('the sheet changes the language', async ({ page, device }) => {
  await device.set({ country: 'JP', language: 'en-JP' })
  await page.goto('/')
  await sheetButton(page, 'English').click()
  await page.getByTestId('home-scene.language.options.option.ja-JP').click()
  await expect(page.getByTestId('home-scene.language.button')).toHaveText('日本語')
})
