/*
 * Checks that an order survives whatever the customer didn't do to it: outages, relaunches, lost
 * sessions, late answers and the passing of time. The first group compares the order in the app's
 * stored state before and after such events, the second makes sure that checkout waits for a
 * current price, and the third that a paid basket is emptied. Helpers near the top read that
 * state, relaunch the app, stage an outage and pay without the app hearing of it. They rely on the
 * page clock that `beforeEach` installs, and each test ends with a check for crashes.
 */
import type { Page } from '@playwright/test'
import mapValues from 'lodash/mapValues'
import type { Sandbox } from '../sandbox/createSandbox'
import { POINTS_PER_PIZZA } from '../sandbox/data/customers'
import type { RootState } from '../src/state/rootReducer'
import { rememberCustomer, untilSignedIn } from './support/accountSteps'
import { applyVoucher, basketEntry, basketTotal, openBasket, pressCheckout } from './support/basketSteps'
import {
  completeCheckout,
  enterDetails,
  expectOrderPlaced,
  openCheckout,
  payWith,
} from './support/checkoutSteps'
import { choosePrediction } from './support/deliverySearchSteps'
import type { Device } from './support/Device'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import {
  addressSheet,
  choosePickupInSheet,
  HOME_SHEET_FLAGS,
  orderNowInSheet,
  sheetButton,
} from './support/homeSheetSteps'
import { addFromCard, openCategory, openProduct } from './support/menuSteps'
import {
  chooseDeliveryAddress,
  choosePickupStore,
  orderNow,
  startDeliveryOrder,
  startPickupOrder,
} from './support/orderSteps'

type App = { page: Page; device: Device; sandbox: Sandbox }

const MINUTE = 60_000
const HOUR = 60 * MINUTE
/**
 * Adds the start on the menu to the flags of the home sheet, for the tests that set out from
 * there.
 */
const RETURNING_CUSTOMER_FLAGS = { ...HOME_SHEET_FLAGS, StartUserJourneyOnMenu: true }

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * Screens beneath the current one can stay mounted with a pill of their own, so the hidden ones
 * are filtered out.
 */
const orderPill = (page: Page) => page.getByTestId('order-detail-pill').filter({ visible: true })
/**
 * Stands for an open checkout in the tests below, both when it should be there and when it
 * shouldn't.
 */
const myDetails = (page: Page) => page.getByRole('heading', { name: 'My Details' })
const webMenu = (device: Device) => device.webView('menu-web-scene')
const placedOrders = (sandbox: Sandbox) => [...sandbox.state.orders.values()]

/** The state is written a few timer ticks after it changes; no customer is quicker than that. */
const untilSaved = (page: Page) => page.clock.runFor(250)

/**
 * Reads the order as a relaunch would find it, not as the screen shows it. The state is encoded
 * twice: the entry is an object whose values are JSON strings, one for each slice, so each has to
 * be parsed again. What is returned is the part that tests compare as a whole.
 */
async function storedOrder(page: Page) {
  await untilSaved(page)
  const entry = await page.evaluate(() => localStorage.getItem('persist:vantarosApplication'))
  const slices = JSON.parse(entry ?? '{}') as Record<string, string>
  const state = mapValues(slices, (slice) => JSON.parse(slice) as unknown) as RootState
  const { orderId, basketHeaderData } = state.currentOrderDetailsReducer
  const { basket, selectedDeliveryAddress } = state.basketReducer
  return { orderId, basketHeaderData, selectedDeliveryAddress, basket }
}

/**
 * Saves first, since a reload would drop changes that are still waiting to be written. The time
 * jump comes before the reload, so the app starts at the later hour.
 */
async function relaunch(page: Page, { after = 0 } = {}) {
  await untilSaved(page)
  // Counts from the page's own clock, not the test runner's, so that several jumps add up.
  if (after) await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + after)
  await page.reload()
}

async function leaveAndReturn(device: Device) {
  await device.sendToBackground()
  await device.bringToForeground()
}

/**
 * Goes through the outage and its end. After each change of the flag the app is sent away and
 * brought back, and the apology must then be there in the first round and gone in the second.
 */
async function sitOutAnOutage({ page, device, sandbox }: App) {
  for (const isOut of [true, false]) {
    sandbox.setFlags({ 'oops-all': isOut })
    await leaveAndReturn(device)
    await expect(page.getByRole('heading', { name: 'Sorry about this' })).toBeVisible({ visible: isOut })
  }
}

/** Pays from the basket; the page that would tell the app so never comes. */
async function payUnheard({ page, device, sandbox }: App) {
  await pressCheckout(page)
  await enterDetails(device)
  // One tracker page is held and never released. A later request for it, as after a relaunch, is
  // let through, so the app can still learn of the order then.
  sandbox.hold('/nativeAppTracker', { times: 1 })
  await payWith(device, 'Cash')
  // Once the tracker page has been asked for, the payment is through. Going on sooner could
  // interrupt the payment itself.
  await expect.poll(() => sandbox.requests('/nativeAppTracker')).toHaveLength(1)
}

/**
 * Works from any screen, because it reads the stored total, a number in dollars. Each attempt also
 * runs the page clock a little, which gives pending writes their chance.
 */
async function expectPriced(page: Page, total: number) {
  await expect.poll(async () => (await storedOrder(page)).basket.total).toBe(total)
}

/**
 * Waits for the count on the tab after each press, so that no press is lost. The count starts at
 * one, so the basket has to be empty beforehand.
 */
async function addGarlicBread(page: Page, count = 1) {
  await openCategory(page, 'Sides')
  for (let added = 1; added <= count; added++) {
    await addFromCard(page, 'Garlic Bread')
    await expect(page.getByRole('tab', { name: /^My Order/ })).toContainText(String(added))
  }
}

async function addInWebMenu(device: Device, product: RegExp) {
  await webMenu(device).getByRole('button', { name: product }).click()
  await webMenu(device).getByRole('button', { name: 'Add to order' }).click()
  // The total appears once the product is in the web basket, so callers can move on or reload
  // after this.
  await expect(webMenu(device).locator('#total')).toBeVisible()
}

const openOrderDetails = (page: Page) =>
  orderPill(page)
    .getByRole('button', { name: /Harbourside/i })
    .click()

async function changeOrderDetails(page: Page) {
  await openOrderDetails(page)
  await button(page, 'Change Order Details').click()
}

test.beforeEach(async ({ page, device }) => {
  // Installed before a test loads the app. `untilSaved` and the time jumps work on this clock.
  await page.clock.install()
  // A request that the sandbox refuses should fail once and stay failed, since several tests count
  // requests or wait for the failure to show.
  await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
})
test.afterEach(({ sandbox }) => expectNoCrash(sandbox))

test.describe('only the customer changes the order', () => {
  // Ways to begin an order, each ending on a started order with its menu. Some later tests borrow
  // "the sheet" as their own beginning.
  const ROADS: Record<string, (app: App) => Promise<unknown>> = {
    'the store search': ({ page }) => startPickupOrder(page),
    'the address form': ({ page }) => startDeliveryOrder(page),
    'a store link over a delivery': async ({ page, device }) => {
      await startDeliveryOrder(page)
      await device.openLink('vantaros://?storeNo=1001')
      // Waits until the delivery's street has left the pill. Otherwise the next steps could still
      // act on the order that the link replaces.
      await expect(orderPill(page)).not.toContainText('Wattle Street')
    },
    'the autocomplete': async ({ page, sandbox }) => {
      sandbox.setFlags({ AutoCompleteDeliveryAddress: true })
      await page.goto('/')
      await button(page, 'Delivery').click()
      await choosePrediction(page, '12 Wattle')
      await expect(page.getByTestId('confirm-address.info')).toBeVisible()
      // Relaunches between confirming the address and starting the order, so the half-finished
      // choice has to survive as well.
      await relaunch(page)
      await button(page, 'Continue').click()
      await orderNow(page)
    },
    'the sheet': async ({ page, sandbox }) => {
      sandbox.setFlags(RETURNING_CUSTOMER_FLAGS)
      await page.goto('/')
      await choosePickupInSheet(page)
      await orderNowInSheet(page)
    },
  }

  for (const [road, start] of Object.entries(ROADS)) {
    test(`one started by ${road} outlasts an outage and a relaunch`, async ({ page, device, sandbox }) => {
      // A function, because it is called once before the interruptions and once after. It picks
      // out the events that report a chosen order type or a started order.
      const starts = () => sandbox.events().filter(({ name }) => /OrderType|has_started_order/.test(name))
      await start({ page, device, sandbox })
      await addGarlicBread(page)
      await openBasket(page)
      // The price arrives after the line does. A snapshot taken before it would differ from the
      // later ones for no reason but timing.
      await expect.poll(async () => (await storedOrder(page)).basket.total).toBeGreaterThan(0)
      const order = await storedOrder(page)
      const startCount = starts().length

      // Functions, not calls, so that the outage is over before the relaunch begins. The same
      // order is expected after each, including its id, price and address.
      for (const interrupt of [() => sitOutAnOutage({ page, device, sandbox }), () => relaunch(page)]) {
        await interrupt()
        await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
        await leaveAndReturn(device)
        expect(await storedOrder(page)).toEqual(order)
      }
      // An app that silently started the order anew could show the same basket, but it would
      // report another start.
      expect(starts()).toHaveLength(startCount)
    })
  }

  test('a search restored beneath the menu does not ask for the location', async ({ page, sandbox }) => {
    await startPickupOrder(page)
    // Switched on after the order was started, so the one search that could ask is the one
    // restored beneath the menu.
    sandbox.setFlags({ 'location-services': true })
    await relaunch(page)
    await expect(page.getByTestId('menu-pages-list')).toBeVisible()
    // Gives a delayed request for the location two seconds to appear. The category can be opened
    // afterwards only if nothing has come to lie over the menu.
    await page.clock.runFor(2000)
    await openCategory(page, 'Sides')
  })

  // Both stop with a store chosen and "Order Now" not yet pressed, the state that the next test
  // lets expire.
  const STORE_SEARCHES: Record<string, (page: Page, sandbox: Sandbox) => Promise<void>> = {
    'the store search': async (page) => {
      await page.goto('/')
      await choosePickupStore(page)
    },
    'the autocomplete': async (page, sandbox) => {
      sandbox.setFlags({ AutoCompletePickupAddress: true })
      await page.goto('/')
      await button(page, 'Pick Up').click()
      await choosePrediction(page, 'Harbourside')
      await button(page, /Vantaro's Harbourside/).click()
    },
  }

  for (const [search, choose] of Object.entries(STORE_SEARCHES)) {
    test(`one that expires before its start, in ${search}, begins again on home`, async ({
      page,
      sandbox,
    }) => {
      await choose(page, sandbox)
      await expect(button(page, 'Order Now')).toBeVisible()
      await relaunch(page, { after: 25 * HOUR })
      await expect(button(page, 'Pick Up')).toBeVisible()
    })
  }

  test("an order's day begins when it is started", async ({ page }) => {
    await page.goto('/')
    await button(page, 'Pick Up').click()
    await expect(page.getByRole('searchbox')).toBeVisible()
    // The search is left open for 23 hours and 55 minutes, just inside the day, and the order is
    // started after that. Ten more minutes make 24 hours and 5 minutes since the search was opened
    // but only ten since the start, so the basket must still be there.
    await relaunch(page, { after: 24 * HOUR - 5 * MINUTE })
    await page.getByRole('searchbox').fill('Harbourside')
    await button(page, /^Harbourside/i)
      .first()
      .click()
    await orderNow(page)
    await addGarlicBread(page)
    await openBasket(page)

    await relaunch(page, { after: 10 * MINUTE })
    await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
  })

  test('the basket waits while a delivery has no address yet', async ({ page, device, sandbox }) => {
    await startPickupOrder(page)
    // Pricing fails from the first line on, so the basket is still unpriced when the change to
    // delivery begins.
    sandbox.fail('validateBasket', { error: 'Down' })
    await addGarlicBread(page)
    await changeOrderDetails(page)
    await button(page, 'Delivery').click()
    await expect(button(page, 'Add New Address')).toBeVisible()
    await device.pressBack()
    sandbox.restore()

    // Coming back and relaunching are moments when a waiting basket might be priced, and here the
    // delivery has no address to price it for. Once a store is chosen again, the line must be
    // there and cost $5.00.
    await leaveAndReturn(device)
    await relaunch(page)
    await choosePickupStore(page)
    await orderNow(page)
    await openBasket(page)
    await expect(basketTotal(page)).toHaveText('$5.00')
  })

  test('a category gets its menu back when a manual search is left at another store', async ({
    page,
    device,
    sandbox,
  }) => {
    await ROADS['the sheet']?.({ page, device, sandbox })
    await addGarlicBread(page)
    await openOrderDetails(page)
    await page.getByTestId('change-pickup-store').getByRole('button', { name: 'Edit' }).click()
    // With this service cut off the search can't offer predictions, which leads to the manual way
    // of finding a store.
    sandbox.drop('/google')
    await page.getByRole('searchbox').fill('Northgate')
    await sheetButton(page, 'Manual Pickup').click()
    await expect(addressSheet(page)).toBeHidden()
    await page.getByRole('searchbox').fill('Northgate')
    await button(page, /^Northgate/i)
      .first()
      .click()
    await expect(button(page, 'Order Now')).toBeVisible()
    await device.pressBack()
    // Waits for the first step back to finish, so that the second press leaves the next screen and
    // not the same one.
    await expect(button(page, 'Order Now')).toBeHidden()
    await device.pressBack()

    await sheetButton(page, /back/i).click()
    await sheetButton(page, /close/i).first().click()
    // Northgate was looked at but never ordered from, so the category of the first store has to
    // have its menu again.
    await expect(page.getByRole('tab', { name: 'Sides' })).toBeVisible()
  })

  test('an order for now has no time that could pass', async ({ page, device, sandbox }) => {
    await ROADS['the sheet']?.({ page, device, sandbox })
    await addGarlicBread(page)
    await openCheckout(page)
    // More than an hour passes with the checkout open. An order for now carries no fixed time, so
    // the checkout must come back instead of being turned away as too late.
    await relaunch(page, { after: 70 * MINUTE })
    await expect(myDetails(page)).toBeVisible()

    await device.pressBack()
    await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
    await openOrderDetails(page)
    await expect(page.getByTestId('change-order-time')).toContainText('ASAP')
    await expect(sheetButton(page, 'Confirm')).toBeEnabled()
  })
})

test.describe('checkout opens only on a basket priced for the details on screen', () => {
  // More than one of these buttons can be mounted. Of the visible ones the last is taken.
  const placeOrder = (page: Page) => button(page, 'Place Order').filter({ visible: true }).last()

  // Each way names the flags it needs, how to reach its button and the button itself, so that one
  // test body can serve them all.
  const WAYS_TO_CHECKOUT: Record<
    string,
    { flags?: Record<string, boolean>; open?: (page: Page) => Promise<void>; control: typeof placeOrder }
  > = {
    'the basket': {
      open: (page) => page.getByRole('tab', { name: /^My Order/ }).click(),
      control: (page) => button(page, /^Checkout,/),
    },
    'the quick cart': {
      flags: { QuickCartEnabled: true },
      open: (page) => page.getByRole('tab', { name: /^My Order/ }).click(),
      control: placeOrder,
    },
    'the order bar': {
      flags: { EnableMenuPlaceOrderAndShoppingCartButtons: true },
      open: (page) => openCategory(page, 'Sides'),
      control: placeOrder,
    },
  }

  for (const [way, { flags = {}, open, control }] of Object.entries(WAYS_TO_CHECKOUT)) {
    test(`from ${way}, after a change to delivery`, async ({ page, device, sandbox }) => {
      sandbox.setFlags(flags)
      await startPickupOrder(page)
      await addGarlicBread(page, 5)
      // Five at $5.00. Waiting for the price here keeps the pickup pricing out of the request
      // count taken below.
      await expectPriced(page, 25)
      await changeOrderDetails(page)
      await chooseDeliveryAddress(page)
      // Held before the order goes on, so the pricing for the delivery is caught and stays open.
      // The count is noted at the same point, before that request is sent.
      const price = sandbox.hold('validateBasket')
      const asked = sandbox.requests('validateBasket').length
      await orderNow(page)

      await open?.(page)
      // The open pricing alone doesn't make the button busy. The press does, and it must stay busy
      // for as long as the price is missing.
      await expect(control(page)).toHaveAttribute('aria-busy', 'false')
      await control(page).click()
      await page.clock.runFor(1000)
      await expect(control(page)).toHaveAttribute('aria-busy', 'true')
      price.release()
      await expect.poll(async () => (await storedOrder(page)).basket.total).not.toBeNull()
      // One request more than before: the press waited for the pricing already under way and did
      // not send its own.
      expect(sandbox.requests('validateBasket')).toHaveLength(asked + 1)
      // The press came before the new price was known, so it must not open checkout by itself. The
      // customer sees the price and presses again.
      await expect(myDetails(page)).toBeHidden()

      await control(page).click()
      await completeCheckout(page, device)
      expect(placedOrders(sandbox)).toMatchObject([{ input: { header: { serviceMethod: 'Delivery' } } }])
    })
  }

  test('the web menu, whose first pricing is lost and then fails, offers another try', async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags({ NativeAppMenuWebView: true })
    // The first pricing is held and never answered, and the relaunch below abandons it. Those that
    // follow are refused, so the app meets both kinds of failure in turn.
    sandbox.hold('validateBasket', { times: 1 })
    sandbox.fail('validateBasket', { error: 'Down' })
    await startPickupOrder(page)
    // The request has to be on its way before the relaunch, or there would be no lost pricing to
    // recover from.
    await expect.poll(() => sandbox.requests('validateBasket')).toHaveLength(1)
    await relaunch(page)

    await expect(button(page, 'Try again')).toBeVisible()
    sandbox.restore()
    await button(page, 'Try again').click()
    await addInWebMenu(device, /^Margherita/)
    await relaunch(page)
    await expect(webMenu(device).getByRole('heading', { name: 'Pizzas' })).toBeVisible()
  })

  // Runs once with a pizza already in the basket and once with an empty one.
  for (const earlier of [[/^Margherita/], []]) {
    test(`a basket from the web menu is priced again for a new time, after ${earlier.length} earlier lines`, async ({
      page,
      device,
      sandbox,
    }) => {
      sandbox.setFlags({ NativeAppMenuWebView: true })
      await startPickupOrder(page)
      await expect(webMenu(device).getByRole('heading', { name: 'Pizzas' })).toBeVisible()
      for (const product of earlier) await addInWebMenu(device, product)
      await device.pressBack()
      await page.getByRole('button', { name: 'Order Later' }).click()
      // Looked up anew at each use, so the same locator serves the list of whichever box is open.
      const options = page.getByRole('listitem').getByRole('button')
      await page.getByRole('combobox').first().click()
      await options.nth(1).click()
      await page.getByRole('combobox').last().click()
      await options.last().click()
      // Catches the pricing for the new time and never lets it go. The total awaited below must
      // therefore come from a later pricing, the one for the line added next.
      sandbox.hold('validateBasket', { times: 1 })
      await button(page, 'Schedule Order').click()

      await addInWebMenu(device, /^Garlic Bread/)
      await expect.poll(async () => (await storedOrder(page)).basket.lines).toHaveLength(earlier.length + 1)
      await expect.poll(async () => (await storedOrder(page)).basket.total).not.toBeNull()
      await webMenu(device).getByRole('button', { name: 'Checkout' }).click()
      await completeCheckout(page, device)
      // A time in the header shows that the order was sent as a scheduled one. The line count is
      // one or two, depending on the round, and proves that earlier lines were kept.
      expect(placedOrders(sandbox)).toMatchObject([
        {
          input: { header: { time: expect.any(String) } },
          basket: { lines: { length: earlier.length + 1 } },
        },
      ])
    })
  }

  test('a voucher whose pricing fails stays queued, and the lines can be edited', async ({
    page,
    sandbox,
  }) => {
    await startPickupOrder(page)
    await addGarlicBread(page, 2)
    await addFromCard(page, 'Cheesy Garlic Bread')
    await openBasket(page)
    sandbox.fail('validateBasket', { error: 'Down' })
    await applyVoucher(page, 'WELCOME')
    await expect(basketTotal(page)).toHaveText('Unavailable')
    // The failed pricing must come to an end and not leave the basket loading, or its lines
    // couldn't be edited.
    await expect(page.getByTestId('order-details-loading')).toBeHidden()

    sandbox.restore()
    await button(page, 'Remove Cheesy Garlic Bread').click()
    // Two garlic breads would cost $10.00. The lower total shows that the queued voucher was sent
    // with the new pricing, though nobody entered it again.
    await expect(basketTotal(page)).toHaveText('$5.00')
  })

  test('"Order Again" wins over a pricing that is under way', async ({ page, device, sandbox }) => {
    sandbox.setFlags({ StoreMenuOrderAgain: true })
    await startPickupOrder(page)
    await addGarlicBread(page)
    await openCheckout(page)
    await completeCheckout(page, device)
    await button(page, 'New Order').click()
    await choosePickupStore(page)
    await orderNow(page)
    await expect(page.getByText('Order Again')).toBeVisible()
    const slowPricing = sandbox.hold('validateBasket', { times: 1 })
    await openCategory(page, 'Sides')
    await addFromCard(page, 'Cheesy Garlic Bread')
    // Makes sure that the request being held is the one for the cheesy bread, before the basket is
    // replaced.
    await expect.poll(() => sandbox.requests('validateBasket').at(-1)?.body).toContain('CHEESY')
    await device.pressBack()

    await page.getByText('Order Again').click()
    await expect(basketTotal(page)).toHaveText('$5.00')
    // Set up before the release, so the answer can't slip by unseen, and awaited after it.
    // `postData` can be null, hence the fallback.
    const lateAnswer = page.waitForResponse((answer) => /CHEESY/.test(answer.request().postData() ?? ''))
    slowPricing.release()
    await (await lateAnswer).finished()
    // The late answer belongs to a basket that has been replaced, so it must change neither the
    // total nor the stored lines. The basket's id also has to be that of the current order.
    await expect(basketTotal(page)).toHaveText('$5.00')
    const { orderId, basket } = await storedOrder(page)
    expect(basket).toMatchObject({ id: orderId, lines: [{ productCode: 'SIDE.GARLICBREAD' }] })
  })

  test.describe('a reward', () => {
    test.beforeEach(async ({ page, sandbox }) => {
      sandbox.setFlags({ 'loyalty-backend': true })
      // Points for exactly one pizza, set before the customer is remembered and the app starts.
      for (const customer of sandbox.state.data.customers) customer.points = POINTS_PER_PIZZA
      await rememberCustomer(page, sandbox)
      await untilSignedIn(page, () => startPickupOrder(page))
      await openCategory(page, 'Pizzas')
      await openProduct(page, 'The Whole Shop')
      await page.getByRole('button', { name: 'Add To Order' }).click()
      await openBasket(page)
      await button(page, 'Redeem').click()
      await expect(page.getByText('Free Pizza Reward')).toBeVisible()
    })

    test('goes with a sign-out far from the basket', async ({ page }) => {
      // Leaves the basket first, so the reward has to go without the basket being on screen. The
      // total is then read from the stored state, where $18 is the pizza's full price.
      await page.getByRole('tab', { name: 'Menu', exact: true }).click()
      await page.getByRole('tab', { name: 'My Account' }).click()
      await button(page, 'Sign Out').click()
      await button(page, 'Confirm Sign Out').click()
      await expectPriced(page, 18)
    })

    test('keeps its restored checkout for as long as the session lasts', async ({ page, sandbox }) => {
      const checkoutPage = page.getByTestId('webview-checkout')
      await pressCheckout(page)
      await expect(checkoutPage).toBeVisible()
      // Held across the relaunch, so the session is still in doubt when checkout is restored. The
      // frame with its back button may show by then, but the web page inside has to wait for the
      // answer.
      const sessionCheck = sandbox.hold('customerDetailsQuery')
      await relaunch(page)
      await expect(myDetails(page)).toBeVisible()
      await expect(button(page, 'back')).toBeVisible()
      await expect(checkoutPage).toBeHidden()
      sessionCheck.release()
      await expect(checkoutPage).toBeVisible()

      // Removes the stored sign-in, so the next launch finds no session. The reward goes, the
      // pizza costs $18.00 again, and the checkout opened for the old price must not return.
      await page.evaluate(() => localStorage.removeItem('keychain:customerToken'))
      await relaunch(page)
      await expect(basketTotal(page)).toHaveText('$18.00')
      await expect(myDetails(page)).toBeHidden()
    })

    test('that has been paid for is not lost with the session', async ({ page, device, sandbox }) => {
      await payUnheard({ page, device, sandbox })
      // The session is lost after payment but before the app has heard of it. The relaunch must
      // still find the placed order and not treat the basket as unpaid.
      await page.evaluate(() => localStorage.removeItem('keychain:customerToken'))
      await relaunch(page)

      await expectOrderPlaced(page, device)
    })
  })
})

test.describe('a paid basket does not come back', () => {
  test('after an outage', async ({ page, device, sandbox }) => {
    await startPickupOrder(page)
    await addGarlicBread(page)
    await openBasket(page)
    await relaunch(page)
    await payUnheard({ page, device, sandbox })

    // The outage begins before the relaunch, so the app starts straight into it and can look for
    // the paid order only once it is over.
    sandbox.setFlags({ 'oops-all': true })
    await relaunch(page)
    await sitOutAnOutage({ page, device, sandbox })
    await expectOrderPlaced(page, device)
    // The order confirmation can appear before the basket is cleared in storage, so this polls.
    await expect.poll(async () => (await storedOrder(page)).basket.lines).toEqual([])
  })

  test("at a returning customer's launch", async ({ page, device, sandbox }) => {
    sandbox.setFlags(RETURNING_CUSTOMER_FLAGS)
    await page.goto('/')
    await choosePickupInSheet(page)
    await orderNowInSheet(page)
    await addGarlicBread(page)
    await openBasket(page)
    await payUnheard({ page, device, sandbox })

    await relaunch(page)
    await expectOrderPlaced(page, device)
    await expect.poll(async () => (await storedOrder(page)).basket.lines).toEqual([])
    // The sandbox knows no basket other than the one that became the order, so the launch has
    // neither sent the paid lines under a new id nor begun another basket.
    expect([...sandbox.state.baskets.keys()]).toEqual([...sandbox.state.orders.keys()])
  })
})
