/*
 * Starts orders in the app and checks which store, service method and time they carry. The step
 * helpers drive the page as far as the menu, and each test ends by reading the variables of the
 * latest menu request that the sandbox recorded. Tests that pick a time slot set the sandbox clock
 * before the first page load, so that the slots on offer are known.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { expect, test } from './support/fixture'
import { choosePickupStore, expectMenu, startDeliveryOrder, startPickupOrder } from './support/orderSteps'

/** A Monday noon in Sydney, far enough ahead that no slot lies in the device's past. */
const STORE_NOON = '2040-03-05T12:00:00+11:00'

/** What the app asked the menu for last, which is the order as it was started. */
const orderedMenu = (sandbox: Sandbox) =>
  expect.poll(() => sandbox.requests('menuTransitional').at(-1)?.variables)

/**
 * Playwright ignores `exact` when the name is a RegExp, so patterns have to anchor themselves:
 * `/^1:30 pm$/i` cannot match "11:30 pm".
 */
async function choose(page: Page, select: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: select }).click()
  await page.getByRole('button', { name: option, exact: true }).click()
}

test.describe('pickup', () => {
  test('for now', async ({ page, sandbox }) => {
    await startPickupOrder(page, 'Harbourside')

    // An order for now carries no time at all, rather than the current one.
    await orderedMenu(sandbox).toMatchObject({ storeNo: 1001, serviceMethod: 'Pickup', time: null })
  })

  test("for later, by the store's clock", async ({ page, sandbox }) => {
    sandbox.setClock(STORE_NOON)
    await page.goto('/')
    await choosePickupStore(page, 'Fernleigh')

    await page.getByRole('button', { name: 'Order Later' }).click()
    await choose(page, 'Choose Time', /^1:30 pm$/i)
    await page.getByRole('button', { name: 'Schedule Order' }).click()

    await expectMenu(page)
    // The offset is part of the compared string, so the same moment written in another zone would
    // fail.
    await orderedMenu(sandbox).toMatchObject({ storeNo: 1002, time: '2040-03-05T13:30:00+11:00' })
  })

  test('from a closed store can only be scheduled', async ({ page, sandbox }) => {
    sandbox.setClock(STORE_NOON)
    await page.goto('/')
    await choosePickupStore(page, 'Millbrook')

    await expect(page.getByText(/^Closed now.*Opens at/)).toBeVisible()
    await expect(page.getByRole('button', { name: 'Order Now' })).toBeHidden()

    // The clock stands at Monday 5 March, so Tuesday is the 6th, as the expected time below shows.
    await choose(page, 'Choose Date', /^Tuesday/)
    await choose(page, 'Choose Time', /^12:00 pm$/i)
    await page.getByRole('button', { name: 'Schedule Order' }).click()

    await expectMenu(page)
    await orderedMenu(sandbox).toMatchObject({ storeNo: 1003, time: '2040-03-06T12:00:00+11:00' })
  })
})

test('a diverted delivery is taken by the other store', async ({ page, sandbox }) => {
  sandbox.setFlags({ ServiceMethodOverrides: true })
  await startDeliveryOrder(page, 'Ferry Road', 'Northgate')

  // The slots are asked of store 1006, the menu of store 1001: the order changes store between
  // those two requests.
  expect(sandbox.requests('orderingTimeSlots')[0]?.variables).toMatchObject({ storeNo: 1006 })
  await orderedMenu(sandbox).toMatchObject({ storeNo: 1001, serviceMethod: 'Delivery' })
})
