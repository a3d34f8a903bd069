/*
 * Restarts the app at awkward moments and with damaged storage, and checks where it comes up. A
 * kill is a page reload: memory is lost, localStorage stays, and killAndRestart first runs the
 * clock on so that the latest state is in there, which needs the clock installed beforehand. The
 * first group follows an order through such kills and counts what the sandbox received. The second
 * takes a copy of healthy storage into sound before each test, spoils an entry of it, and expects
 * home or the menu.
 */
import type { Page } from '@playwright/test'
import mapValues from 'lodash/mapValues'
import omit from 'lodash/omit'
import uniqBy from 'lodash/uniqBy'
import * as v from 'valibot'
import { rememberCustomer } from './support/accountSteps'
import { basketEntry, basketTotal, openBasket, pressCheckout, startWithBasket } from './support/basketSteps'
import { enterDetails, expectOrderPlaced, payWith } from './support/checkoutSteps'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import { choosePickupInSheet, HOME_SHEET_FLAGS, orderNowInSheet } from './support/homeSheetSteps'
import { addFromCard, openCategory, openProduct } from './support/menuSteps'
import { chooseDeliveryAddress, expectMenu, orderNow, startPickupOrder } from './support/orderSteps'

const STORE_KEY = 'persist:vantarosApplication'
const GARLIC_BREAD = { productCode: 'SIDE.GARLICBREAD', sizeCode: 'REGULAR' }

const home = (page: Page) => page.getByRole('button', { name: 'Pick Up', exact: true })
const storedEntries = (page: Page) => page.evaluate<Record<string, string>>(() => ({ ...localStorage }))
/**
 * The stored entry is JSON inside JSON: an object whose values are themselves JSON strings, one
 * for each slice. A missing entry counts as no slices, so storedSlice then gives undefined; a
 * value that is not a string makes the parse throw.
 */
const slicesOf = (entry = '{}') => v.parse(v.record(v.string(), v.string()), JSON.parse(entry))

const storedSlice = async (page: Page, name: string) => slicesOf((await storedEntries(page))[STORE_KEY])[name]

/** The state is written a few timer ticks after it changes; no customer is quicker than that. */
async function killAndRestart(page: Page) {
  await page.clock.runFor(250)
  await page.reload()
}

test.afterEach(({ sandbox }) => expectNoCrash(sandbox))

test.describe('an app that is killed', () => {
  test.beforeEach(({ page }) => page.clock.install())

  test('carries on from each step of an order, and places and counts it once', async ({
    page,
    device,
    sandbox,
  }) => {
    test.slow()
    // Only the first store query is held, so the kill lands while the store is still being looked
    // up and the query after the restart gets its answer.
    sandbox.hold('storeQuery', { times: 1 })
    await page.goto('/')
    await chooseDeliveryAddress(page)
    await expect(page.getByRole('progressbar')).toBeVisible()
    await killAndRestart(page)

    await expect(page.getByRole('button', { name: 'Order Now' })).toBeVisible()
    await killAndRestart(page)

    await orderNow(page)
    await killAndRestart(page)

    await openCategory(page, 'Pizzas')
    await openProduct(page, 'The Whole Shop')
    await expect(page.getByTestId('product-container')).toBeVisible()
    const menu = sandbox.hold('menuTransitional')
    await killAndRestart(page)

    // The menu is not saved. Without it, the product screen gives way to its category.
    await expectMenu(page)
    menu.release()
    await openProduct(page, 'The Whole Shop')
    await page.getByRole('button', { name: 'Add To Order' }).click()
    await openBasket(page)
    await expect(basketTotal(page)).toHaveText('$22.95')
    await killAndRestart(page)

    await expect(basketEntry(page, 'The Whole Shop')).toBeVisible()
    await page.getByRole('tab', { name: 'Menu', exact: true }).click()
    await openCategory(page, 'Sides')
    // This kill comes while the new total is still awaited. The basket stood at $22.95, and $27.95
    // after the restart shows that the added side was kept and counted once.
    sandbox.hold('validateBasket', { times: 1 })
    await addFromCard(page, 'Garlic Bread')
    await page.getByRole('tab', { name: /^My Order/ }).click()
    await expect(page.getByTestId('total-order-details-loading')).toBeVisible()
    await killAndRestart(page)

    await expect(basketTotal(page)).toHaveText('$27.95')
    await pressCheckout(page)
    await enterDetails(device)
    await killAndRestart(page)

    await enterDetails(device)
    await payWith(device, 'Cash')
    await expectOrderPlaced(page, device)
    await killAndRestart(page)

    await expect(home(page)).toBeVisible()
    await expect(device.dialog).toBeHidden()
    // One list with one total rules out a second order as well as a wrong price. The restart just
    // before must not record the purchase again either.
    expect([...sandbox.state.orders.values()].map(({ basket }) => basket.total)).toEqual([27.95])
    expect(sandbox.events('UBO.MOBILE.Flow.Checkout.Purchase')).toHaveLength(1)
    expect(slicesOf((await storedEntries(page))[STORE_KEY]).trackerReducer).toContain('"ordersCount":1')
  })

  test('before it hears that the order was placed finds that order, and no second one', async ({
    page,
    device,
    sandbox,
  }) => {
    await startWithBasket(page, sandbox, { lines: [GARLIC_BREAD] })
    await pressCheckout(page)
    await enterDetails(device)
    // The order exists once payment is through, but the app is kept from hearing so. Waiting for
    // the held request to arrive makes sure the kill falls between the two.
    sandbox.hold('/nativeAppTracker', { times: 1 })
    await payWith(device, 'Cash')
    await expect.poll(() => sandbox.requests('/nativeAppTracker')).toHaveLength(1)
    await killAndRestart(page)

    await expectOrderPlaced(page, device)
    await killAndRestart(page)

    await expect(home(page)).toBeVisible()
    expect(sandbox.state.orders.size).toBe(1)
    expect(sandbox.requests('/api/payments')).toHaveLength(1)
    expect(slicesOf((await storedEntries(page))[STORE_KEY]).trackerReducer).toContain('"ordersCount":1')
  })

  // The first flags make the tab available while it is opened; the second are set just before the
  // restart, when the saved screen can no longer be shown.
  for (const [tab, before, after] of [
    ['Offers', { 'saved-vouchers': true }, { 'saved-vouchers': false }],
    ['My Order', {}, { NativeAppMenuWebView: true }],
  ] as const) {
    test(`on ${tab}, which a flag then takes away, starts on the menu`, async ({ page, sandbox }) => {
      sandbox.setFlags({ customers: true, ...before })
      await startPickupOrder(page)
      await page.getByRole('tab', { name: tab }).click()
      await expect(page.getByRole('tab', { name: tab, selected: true })).toBeVisible()
      sandbox.setFlags(after)
      await killAndRestart(page)

      await expectMenu(page)
      // A guest whom the account turned away would be on the menu only until the login page opens.
      await page.clock.runFor(1000)
      await expect(page.getByTestId('webview-login')).toHaveCount(0)
    })
  }

  test('while another store is being chosen does not return to the last order', async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags({ ...HOME_SHEET_FLAGS, StartUserJourneyOnMenu: true })
    await page.goto('/')
    await choosePickupInSheet(page)
    await orderNowInSheet(page)
    // Until this order has been saved as the last one, there would be nothing to return to
    // wrongly, and the test would prove little.
    await expect.poll(() => storedSlice(page, 'lastOrderDetailsReducer')).toContain('"storeNo":1001')
    await device.openLink('vantaros://?storeNo=1003')
    await expect(page.getByRole('button', { name: 'Schedule Order' })).toBeVisible()
    await killAndRestart(page)

    await expect(page.getByRole('button', { name: 'Schedule Order' })).toBeVisible()
    await page.clock.runFor(250)
    expect(await storedSlice(page, 'currentOrderDetailsReducer')).toContain('"storeNo":1003')
  })

  test('and left for two days starts on home', async ({ page }) => {
    await startPickupOrder(page)
    // The state has to be written before the clock jumps, so the steps of killAndRestart are
    // spelled out here with 48 hours, 172,800,000 ms, put between them.
    await page.clock.runFor(250)
    await page.clock.setSystemTime(Date.now() + 48 * 3_600_000)
    await page.reload()

    await expect(home(page)).toBeVisible()
  })
})

test.describe('the app starts with garbage under', () => {
  const NOT_JSON = '\u0000{"half a": [record'

  /** Keys that the way to the menu does not write. */
  const OTHER_KEYS = [
    'USER_LANGUAGE',
    'homePageQuickStartTooltipSeen',
    'one-time-route/requestLocation',
    'user_blocked_location',
  ]

  // Opens both layers of JSON, spoils each slice and closes them again. A slice {"a":1} becomes
  // null under the first spoiler, and {"a":null} under the one that blanks its fields.
  const withSlices = (spoil: (slice: object) => unknown) => (entry?: string) =>
    JSON.stringify(mapValues(slicesOf(entry), (slice) => JSON.stringify(spoil(JSON.parse(slice) as object))))
  const withRoutes =
    (...routes: object[]) =>
    () =>
      JSON.stringify({ routes })

  /** Sound JSON of the wrong shape, for the two entries that have one. */
  const WRONG_SHAPES = {
    [STORE_KEY]: [
      () => '[1]',
      withSlices(() => null),
      withSlices((slice) => mapValues(slice, () => null)),
      withSlices((slice) => mapValues(slice, () => 'garbage')),
    ],
    NAVIGATION_STATE: [
      withRoutes({ name: 'noSuchScreen' }),
      withRoutes({ name: 'menuTabNavigator', state: 7 }),
      withRoutes({ name: 'menuTabNavigator', state: { index: 9, routes: [null] } }),
      withRoutes({ name: 'menuTabNavigator', params: 'garbage' }),
    ],
  }

  // Puts exactly these entries in storage and launches the app on them. Clearing first keeps what
  // an earlier step left from leaking into the next, and either home or the menu counts as a
  // start.
  async function expectStart(page: Page, entries: Record<string, string>) {
    // On a page without the app, which would write its own state back.
    await page.goto('/config.json')
    await page.evaluate((entries) => {
      localStorage.clear()
      Object.assign(localStorage, entries)
    }, entries)
    await page.goto('/')
    await expect(home(page).or(page.getByTestId('menu-pages-list'))).toBeVisible()
  }

  let sound: Record<string, string>

  test.beforeEach(async ({ page, sandbox }) => {
    test.slow()
    await rememberCustomer(page, sandbox)
    await startPickupOrder(page)
    await expect(page.getByTestId('menu-pages-list')).toBeVisible()
    sound = await storedEntries(page)
  })

  test('each storage key in turn', async ({ page }) => {
    // Entries under simulator: and journey: stay sound. Below, each translations: key is cut down
    // to the same text, so uniqBy keeps the first, and sorting makes that the same one each time.
    const appKeys = Object.keys(sound).filter((key) => !/^(simulator|journey):/.test(key))
    // One of the cached translation files stands for all.
    const keys = uniqBy([...appKeys.sort(), ...OTHER_KEYS], (key) => key.replace(/^translations:.*/, ''))
    for (const key of keys) await test.step(key, () => expectStart(page, { ...sound, [key]: NOT_JSON }))
  })

  test('one slice, which is reported by name', async ({ page, sandbox }) => {
    // A slice that is absent is no damage and must not be reported; one whose field is null must
    // be.
    const slices = { ...slicesOf(sound[STORE_KEY]), trackerReducer: '{"historyOrders":null}' }
    await expectStart(page, { ...sound, [STORE_KEY]: JSON.stringify(omit(slices, 'voucherReducer')) })

    await expect
      .poll(() => sandbox.events('UBO.MOBILE.Flow.Error.Generic').map(({ properties }) => properties))
      .toContainEqual(expect.objectContaining({ slice: 'trackerReducer' }))
    expect(JSON.stringify(sandbox.events())).not.toContain('voucherReducer')
  })

  for (const [key, spoilers] of Object.entries(WRONG_SHAPES)) {
    test(`the fields of ${key}`, async ({ page }) => {
      for (const spoil of spoilers) {
        // Each spoiler starts from the sound entry, so damage does not add up from step to step.
        const garbage = spoil(sound[key])
        await test.step(garbage.slice(0, 80), () => expectStart(page, { ...sound, [key]: garbage }))
      }
    })
  }
})
