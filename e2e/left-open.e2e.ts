/*
 * Checks what the app does when time passes while it is open, in the background or waiting at the
 * bank. Each test moves two clocks together, the sandbox's and the browser's, and returnAt does so
 * between sending the app away and bringing it back. The tests then look for stale offers: open or
 * closed stores, passed time slots, leftover steps and old prices. The clock has to be installed
 * before the first page load, which the beforeEach at the top takes care of.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { checkoutPage, enterDetails, expectOrderPlaced, openCheckout, payWith } from './support/checkoutSteps'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { choosePickupInSheet, HOME_SHEET_FLAGS, orderNowInSheet, sheetButton } from './support/homeSheetSteps'
import { addFromCard, openCategory } from './support/menuSteps'
import { choosePickupStore, orderNow, startPickupOrder } from './support/orderSteps'

type App = { page: Page; device: Device; sandbox: Sandbox }

/** A day in March in Sydney, where the stores are. */
const at = (dayAndTime: string) => `2026-03-${dayAndTime}:00+11:00`

/**
 * Both clocks move to the same moment. If only one did, the app and the answers it gets would
 * disagree about what is past.
 */
async function setTime({ page, sandbox }: Pick<App, 'page' | 'sandbox'>, dayAndTime: string) {
  sandbox.setClock(at(dayAndTime))
  await page.clock.setSystemTime(at(dayAndTime))
}

/** The app stays in memory while the customer is away. */
async function returnAt(app: App, dayAndTime: string) {
  // The order matters: the time changes only while the app is away, so the app has to notice the
  // jump when it returns.
  await app.device.sendToBackground()
  await setTime(app, dayAndTime)
  await app.device.bringToForeground()
}

/**
 * Matches both Now and Order Now but nothing longer, so one check serves the screen and the sheet.
 */
const now = (page: Page) => page.getByRole('button', { name: /^(Order )?Now$/ })
const closed = (page: Page) => page.getByText(/^Closed now/)

const openOrderDetails = (page: Page) =>
  page
    .getByTestId('order-detail-pill')
    .getByRole('button', { name: /Harbourside/i })
    .click()

test.beforeEach(({ page }) => page.clock.install())

/**
 * One entry for each way to choose a store. The test below runs once for each, with its flags and
 * its own function for the choice.
 */
const STEPS: Record<string, { flags: Record<string, boolean>; choose: typeof choosePickupStore }> = {
  'on the screen': { flags: {}, choose: choosePickupStore },
  'in the sheet': { flags: HOME_SHEET_FLAGS, choose: choosePickupInSheet },
  'in the sheet, calculated': {
    flags: { ...HOME_SHEET_FLAGS, DynamicTerritories: true },
    choose: choosePickupInSheet,
  },
}

for (const [step, { flags, choose }] of Object.entries(STEPS)) {
  test(`a store ${step} is open or closed as of the customer's return`, async ({ page, device, sandbox }) => {
    const app = { page, device, sandbox }
    sandbox.setFlags(flags)
    // The store is closed at 22:30, open at 13:30 the next day and closed again at 22:20. Each
    // return must replace what the screen showed before, in both directions.
    await setTime(app, '04T22:30')
    await page.goto('/')
    await choose(page, 'Fernleigh')
    await expect(closed(page)).toBeVisible()

    await returnAt(app, '05T13:30')
    await expect(now(page)).toBeVisible()
    await expect(closed(page)).toBeHidden()

    await returnAt(app, '05T22:20')
    await expect(closed(page)).toBeVisible()
    await expect(now(page)).toBeHidden()
  })
}

test('whoever goes back from the menu is offered no time that has passed', async ({
  page,
  device,
  sandbox,
}) => {
  const app = { page, device, sandbox }
  await setTime(app, '04T17:00')
  await page.goto('/')
  await choosePickupStore(page)
  await orderNow(page)

  // The clock moves on while the menu is open, without a trip to the background, so going back is
  // the only occasion to refresh the times.
  await setTime(app, '04T17:40')
  await device.pressBack()
  await page.getByRole('button', { name: 'Order Later' }).click()
  await page.getByRole('combobox', { name: 'Choose Time' }).click()
  // At 17:40 the entry at index 1 must be 6:00 pm. Times from the first visit at 17:00 would still
  // include slots before that.
  await expect(page.getByRole('listitem').getByRole('button').nth(1)).toHaveText(/^6:00 pm$/i)
})

test('an order that expires leaves none of its steps in the home sheet', async ({
  page,
  device,
  sandbox,
}) => {
  const app = { page, device, sandbox }
  sandbox.setFlags(HOME_SHEET_FLAGS)
  await setTime(app, '04T17:00')
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  // Going back and choosing a store again leaves steps of a second order in the sheet before the
  // first one expires.
  await device.pressBack()
  await choosePickupInSheet(page)
  await expect(now(page)).toBeEnabled()
  // Twenty-five hours later the sheet must start from its first step, or choosing pickup there
  // would fail.
  await returnAt(app, '05T18:00')

  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await openOrderDetails(page)
  await page.getByTestId('change-pickup-store').getByRole('button', { name: 'Edit' }).click()
  await expect(page.getByRole('searchbox')).toBeVisible()
  // The same lapse again, this time in the middle of editing a running order, where the store
  // search must give way to the first step.
  await returnAt(app, '06T19:00')
  await expect(sheetButton(page, 'Pick Up')).toBeVisible()
})

test('a running order cannot be moved to a time that has passed', async ({ page, device, sandbox }) => {
  const app = { page, device, sandbox }
  const editTime = () => page.getByTestId('change-order-time').getByRole('button', { name: 'Edit' }).click()
  const openTimes = () => page.getByRole('combobox', { name: 'Choose Time' }).click()
  sandbox.setFlags(HOME_SHEET_FLAGS)
  await setTime(app, '04T17:00')
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await openOrderDetails(page)
  await editTime()
  await page.getByTestId('order-later-expander-button').click()
  await openTimes()
  // Still ahead at 17:00, but 55 minutes past when the customer returns at 18:10.
  await page.getByRole('button', { name: /^5:15 pm$/i }).click()
  await page.getByTestId('start-order-later-button').click()
  await expect(sheetButton(page, 'Confirm')).toBeEnabled()

  await returnAt(app, '04T18:10')
  await expect(page.getByText('Timeslot Unavailable')).toBeVisible()
  // The chosen slot has been valid before, so Confirm must be disabled again and not merely stay
  // as it was.
  await expect(sheetButton(page, 'Confirm')).toBeDisabled()
  await editTime()
  await page.getByTestId('order-later-expander-button').click()
  await openTimes()
  // With 18:10 on the clock the entry at index 1 is 6:30 pm, so the list was drawn up anew.
  await expect(page.getByRole('listitem').getByRole('button').nth(1)).toHaveText(/^6:30 pm$/i)
})

/** From the menu of a started order. */
async function goToBank({ page, device }: Pick<App, 'page' | 'device'>) {
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await enterDetails(device)
  await payWith(device, 'Bank')
  // Stops with the payment undecided, so each test can let time pass before it approves, declines
  // or leaves.
  await expect(checkoutPage(device).getByRole('link', { name: 'Approve' })).toBeVisible()
}

test.describe('an order whose time passes at the bank', () => {
  test.beforeEach(async ({ page, device, sandbox }) => {
    // Ordered at 17:00 for 6:00 pm, which gives the tests an hour that can run out while the
    // bank's page is open.
    await setTime({ page, sandbox }, '04T17:00')
    await page.goto('/')
    await choosePickupStore(page)
    await page.getByRole('button', { name: 'Order Later' }).click()
    await page.getByRole('combobox', { name: 'Choose Time' }).click()
    await page.getByRole('button', { name: /^6:00 pm$/i }).click()
    await page.getByRole('button', { name: 'Schedule Order' }).click()
    await goToBank({ page, device })
  })

  // Each pair holds the words for the title and the action to carry out. The satisfies clause
  // checks the pairs and gives the actions their parameter types.
  for (const [event, happen] of [
    ['the phone has ended the app', ({ page }) => page.reload()],
    [
      'the payment is refused',
      ({ device }) => checkoutPage(device).getByRole('link', { name: 'Decline' }).click(),
    ],
    ['the customer goes back', ({ device }) => device.pressBack()],
  ] satisfies [string, (app: App) => Promise<unknown>][]) {
    test(`gives way to a new one when ${event}`, async ({ page, device, sandbox }) => {
      const app = { page, device, sandbox }
      // Ninety minutes after the slot of 6:00 pm, so the order can no longer be made for its time,
      // whichever way the customer leaves the bank.
      await returnAt(app, '04T19:30')
      await happen(app)
      await expect(page.getByRole('button', { name: 'Pick Up', exact: true })).toBeVisible()
    })
  }

  test('is recorded though its price has turned a day old', async ({ page, device, sandbox }) => {
    // More than 24 hours after the order was begun. A payment that the bank approves must still
    // end in a placed order, however old the price.
    await returnAt({ page, device, sandbox }, '05T17:30')
    await checkoutPage(device).getByRole('link', { name: 'Approve' }).click()
    await expectOrderPlaced(page, device)
  })

  test('reaches its tracker if it was placed meanwhile', async ({ page, device, sandbox }) => {
    await returnAt({ page, device, sandbox }, '04T19:30')
    // Places the order directly in the sandbox, without the Approve link, so the app first learns
    // of it after the reload. With a single contact, the join gives just its key.
    sandbox.placeOrder([...sandbox.state.contacts.keys()].join())
    await page.reload()
    await expectOrderPlaced(page, device)
  })
})

test("a basket of yesterday's is not sold at its price once its payment is refused", async ({
  page,
  device,
  sandbox,
}) => {
  await setTime({ page, sandbox }, '04T17:00')
  await startPickupOrder(page)
  await goToBank({ page, device })

  // Twenty-four and a half hours later the basket's price is out of date. Once the payment is
  // refused, the customer must begin again from the choice of method.
  await returnAt({ page, device, sandbox }, '05T17:30')
  await checkoutPage(device).getByRole('link', { name: 'Decline' }).click()
  await expect(page.getByRole('button', { name: 'Pick Up', exact: true })).toBeVisible()
})
