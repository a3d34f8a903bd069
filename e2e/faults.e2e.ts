/*
 * Takes ordering journeys through a sandbox backend that fails on demand, and checks that the app
 * says so, recovers and lets the order go on. The journeys of the first loop run once per entry of
 * FAULTS and put their failing steps through failingWith, which provokes the fault, acts, waits
 * for the requests, looks for the message and restores the backend. What follows such a step is
 * therefore the recovery, against a working backend. The later tests handle the sandbox or the
 * connection themselves. The page clock is faked before each test, so time-outs are jumped over
 * instead of waited for.
 */
import type { Locator, Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { loginPage, rememberCustomer } from './support/accountSteps'
import { basketEntry, basketTotal, openBasket, pressCheckout, startWithBasket } from './support/basketSteps'
import { checkoutPage, completeCheckout, openCheckout } from './support/checkoutSteps'
import { choosePrediction } from './support/deliverySearchSteps'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import {
  addressSheet,
  HOME_SHEET_FLAGS,
  orderNowInSheet,
  searchPickupStore,
  sheetButton,
} from './support/homeSheetSteps'
import { addFromCard, openCategory } from './support/menuSteps'
import {
  choosePickupStore,
  fillFields,
  openAddressForm,
  orderNow,
  startPickupOrder,
} from './support/orderSteps'

/**
 * One jump of this length ends a held request. It is also long enough to outlast the snackbar.
 */
const TIME_OUT_MS = 15_000
/**
 * Jumped once per logged retry, so that the wait before the next attempt is over.
 */
const LONGEST_RETRY_WAIT_MS = 2400
/**
 * The leading slash matters: failingWith takes a target that starts with one for a path, not an
 * operation, and expects a single request.
 */
const PLACES = '/google/maps/api/place'

type Fault = {
  provoke: (sandbox: Sandbox, target: string) => unknown
  /** The app sends a request once more after an error, though not after silence or an empty answer. */
  sends: number
}

/**
 * The keys become part of the test titles, and failingWith compares against 'a time-out' by its
 * text, so renaming that key would stop the clock from being moved.
 */
const FAULTS: Record<string, Fault> = {
  'HTTP 500': { provoke: (sandbox, target) => sandbox.fail(target, { status: 500 }), sends: 2 },
  'a dropped connection': { provoke: (sandbox, target) => sandbox.drop(target), sends: 2 },
  'a GraphQL error': { provoke: (sandbox, target) => sandbox.fail(target, { error: 'No dough' }), sends: 2 },
  'a time-out': { provoke: (sandbox, target) => sandbox.hold(target), sends: 1 },
  'null data': { provoke: (sandbox, target) => sandbox.fail(target, { data: null }), sends: 1 },
}

/**
 * `exact` has an effect for string names; Playwright ignores it when the name is a regular
 * expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * Comparing the whole list with [5] checks the price and also that exactly one order was placed.
 */
const placedTotals = (sandbox: Sandbox) =>
  [...sandbox.state.orders.values()].map(({ basket }) => basket.total)

// Has to come before the first page load, so that the timers the app starts are the ones the tests
// can move.
test.beforeEach(({ page }) => page.clock.install())
test.afterEach(({ sandbox }) => expectNoCrash(sandbox))

/** Gives the step in which a request meets the fault. The backend is back once the app has told of it. */
function failingWith(fault: string, { provoke, sends }: Fault, page: Page, sandbox: Sandbox) {
  // `message` is what must be on show once the fault has been met, and `asks` is how many separate
  // times the action makes the app want the target.
  return (target: string, act: () => Promise<unknown>, message: Locator, asks = 1) =>
    test.step(target, async () => {
      // Counted before the fault is set, so that earlier requests for the same target do not pass
      // for the failing ones.
      const before = sandbox.requests(target).length
      provoke(sandbox, target)
      await act()
      // The map services are asked only once.
      const sent = target.startsWith('/') ? 1 : sends
      // With HTTP 500, `sends` is 2, so two asks wait for 2 requests and then for 4. With a
      // time-out `sends` is 1: wait for the first request, jump, wait for the second, jump again.
      for (let ask = 1; ask <= asks; ask++) {
        // A lower bound, because the app may already be further along by the time the count is
        // read.
        await expect.poll(() => sandbox.requests(target).length - before).toBeGreaterThanOrEqual(ask * sent)
        // The jump must follow the request: moved earlier, the clock would pass before the app had
        // begun to time it.
        if (fault === 'a time-out') await page.clock.fastForward(TIME_OUT_MS)
      }
      // The message is awaited before the backend is restored; otherwise a late attempt could
      // succeed and the message would not come.
      await expect(message).toBeVisible()
      sandbox.restore()
    })
}

// Five faults and three journeys make fifteen separate tests, so a failure names the fault in its
// title.
for (const [fault, kind] of Object.entries(FAULTS)) {
  test(`an order is finished although each operation first meets ${fault}`, async ({
    page,
    device,
    sandbox,
  }) => {
    // With one attempt a request, a single jump of the clock ends it. Retries have their own journey.
    await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
    const snackbar = page.getByText('Something went wrong, please try again')
    const retryMenu = button(page, 'Loading failed. Press here to retry')
    const storeRow = button(page, /^Harbourside/i).first()

    // Binds the fault once, so that the steps below name just the target, the action and the
    // message.
    const failing = failingWith(fault, kind, page, sandbox)

    await rememberCustomer(page, sandbox)
    // There is no error text to wait for here: the home screen has to stay usable when the
    // customer cannot be loaded.
    await failing('customer', () => page.goto('/'), button(page, 'Delivery'))

    await openAddressForm(page)
    await fillFields(page, { 'Street Number': '12', Street: 'Wattle Street', Suburb: 'Harbourside' })
    await failing(
      'deliverySearch',
      () => button(page, 'Find Address').click(),
      page.getByText('Something went wrong. Please go back and try again.'),
    )
    // Going back must bring up the form with its fields still filled, as the search is pressed
    // again without typing.
    await device.pressBack()
    await button(page, 'Find Address').click()
    await expect(button(page, /12 Wattle Street/)).toBeVisible()

    await device.openLink('vantaros://pickup')
    await failing(
      'storeSearch',
      () => page.getByRole('searchbox').fill('Harbour'),
      page.getByTestId('search-failed'),
    )
    // The text differs from the failed 'Harbour', so typing on is enough to search again without a
    // retry button.
    await page.getByRole('searchbox').fill('Harbourside')

    await failing('store', () => storeRow.click(), snackbar)
    // A store that fails to load must leave the customer on the search screen, where the row can
    // be pressed again.
    await expect(page.getByRole('searchbox')).toBeVisible()
    // The next step waits for the same snackbar. Were the old one still on show, that step would
    // pass without a new message.
    await page.clock.fastForward(TIME_OUT_MS)
    await expect(snackbar).toBeHidden()

    // The wait is set up before the click that causes the response, or a quick answer could be
    // missed.
    const storeLoad = page.waitForResponse((answer) => /storeQuery/.test(answer.request().postData() ?? ''))
    // The store's answer is read to its end before the step goes on, since the jump of a time-out
    // could otherwise end the store request as well as the one for the time slots.
    await failing(
      'orderingTimeSlots',
      () => storeRow.click().then(async () => (await storeLoad).finished()),
      snackbar,
    )
    await device.pressBack()
    await storeRow.click()

    // The start of the order asks for the menu, and so does the screen that it opens.
    await failing('offers', () => orderNow(page), retryMenu, 2)
    // The offers work again by now, so this press gets past them and the menu is what fails. The
    // same button must then serve a second time.
    await failing('menu', () => retryMenu.click(), retryMenu)
    await retryMenu.click()

    await openCategory(page, 'Sides')
    // The product goes into the basket while its price cannot be had, so the total reads
    // 'Unavailable' until the basket is validated again.
    await failing(
      'validateBasket',
      async () => {
        await addFromCard(page, 'Garlic Bread')
        await page.getByRole('tab', { name: /^My Order/ }).click()
      },
      basketTotal(page).filter({ hasText: 'Unavailable' }),
    )
    // The failed validation must not cost the customer the line that was just added.
    await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
    await button(page, /^Try again/).click()
    await expect(basketTotal(page)).toHaveText('$5.00')

    await pressCheckout(page)
    await completeCheckout(page, device)
    expect(placedTotals(sandbox)).toEqual([5])
  })

  // The same idea for the ordering sheet, whose steps share one message and one 'Try again'
  // button. Here the map services are made to fail as well.
  test(`an order is finished although each request of the sheet first meets ${fault}`, async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags({ ...HOME_SHEET_FLAGS, ShowAlternativeDeliveryStores: true })
    await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
    const failing = failingWith(fault, kind, page, sandbox)
    const message = addressSheet(page).getByText('Something went wrong')
    const press = (name: string) => sheetButton(page, name).click()
    // Gives a function rather than a promise, because failingWith must set the fault before the
    // address is picked. Each call below takes another house number, from 2 to 5, so no step
    // repeats an earlier address.
    const pickAddress = (number: number) => () => choosePrediction(page, `${number} Wattle`)

    await page.goto('/')
    await press('Delivery')
    await failing(`${PLACES}/autocomplete`, () => page.getByRole('searchbox').fill('1 Wattle'), message)
    await failing(`${PLACES}/details`, pickAddress(2), message)
    await failing('deliverySearchStore', pickAddress(3), message)
    await failing('store', pickAddress(4), message)

    // The search loads the store, and the app loads it again for the order-time step.
    const searchLoad = sandbox.hold('store', { times: 1 })
    const loads = sandbox.requests('store').length
    await pickAddress(5)()
    // Makes sure that the first load is under way and held before the fault is set for the second.
    await expect.poll(() => sandbox.requests('store')).toHaveLength(loads + 1)
    // The held load is already in the count that failingWith starts from, so the request it waits
    // for is the second one, which goes out after the release.
    await failing('store', async () => searchLoad.release(), message)
    await failing('orderingTimeSlots', () => press('Try again'), message)
    await expect(addressSheet(page)).not.toContainText('Open')
    await press('Try again')
    await press('Now')
    await failing('storeAlternativeStores', () => press('Edit'), message)
    await press('Try again')
    await expect(page.getByRole('radio', { name: /Northgate/i })).toBeVisible()

    // Three steps back lead from the alternative stores to the choice between delivery and
    // pick-up.
    for (let step = 0; step < 3; step++) await press('back')
    await press('Pick Up')
    // Used twice, as the place has to be searched and picked afresh after the failed search.
    const pickPlace = async () => {
      await page.getByRole('searchbox').fill('Harbourside')
      await page.getByTestId('pickup-predictions-list-item-0').click()
    }
    await failing('pickupSearchStore', pickPlace, message)
    await press('Try again')
    await pickPlace()
    await failing('store', () => page.getByTestId('pickup-store-list.option-0').click(), message)
    await press('Try again')
    await searchPickupStore(page)
    await orderNowInSheet(page)

    const orderPill = page.getByTestId('order-detail-pill').filter({ visible: true })
    // Opening the details of an order already started asks for its time slots again, so this fault
    // is met a second time in another place.
    await failing(
      'orderingTimeSlots',
      () => orderPill.getByRole('button', { name: /Harbourside/i }).click(),
      message,
    )
    await press('Try again')
    await expect(sheetButton(page, 'Confirm')).toBeEnabled()
    // Closed without confirming: the order must carry on as it was started.
    await press('close')

    await openCategory(page, 'Sides')
    await addFromCard(page, 'Garlic Bread')
    await openCheckout(page)
    await completeCheckout(page, device)
    expect(placedTotals(sandbox)).toEqual([5])
  })

  test(`an order is started although its calculated times first meet ${fault}`, async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags({ ...HOME_SHEET_FLAGS, DynamicTerritories: true })
    await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
    const failing = failingWith(fault, kind, page, sandbox)
    const message = addressSheet(page).getByText('Something went wrong')

    await page.goto('/')
    await sheetButton(page, 'Delivery').click()
    await failing('calculateDeliveryOrderingTimes', () => choosePrediction(page, '12 Wattle'), message)
    // The retry of the first failure meets the second, so 'Try again' has to work twice in a row.
    await failing('store', () => sheetButton(page, 'Try again').click(), message)
    await sheetButton(page, 'Try again').click()
    await orderNowInSheet(page)
  })
}

test('a backend that stumbles is asked again, and the customer notices nothing', async ({
  page,
  sandbox,
}) => {
  await startWithBasket(page, sandbox, { lines: [{ productCode: 'SIDE.GARLICBREAD', sizeCode: 'REGULAR' }] })
  // A function, so that the poll below counts afresh at each look.
  const asked = () => sandbox.requests('validateBasket').length
  const before = asked()
  // Retries stay switched on here. An error makes the app send twice per attempt, silence once:
  // the held request uses up the first attempt, two drops one retry and two HTTP 500s another, so
  // the third retry gets through.
  sandbox.hold('validateBasket', { times: 1 })
  sandbox.drop('validateBasket', { times: 2 })
  sandbox.fail('validateBasket', { status: 500 }, { times: 2 })

  await page.getByRole('button', { name: 'Remove Garlic Bread' }).click()
  // The held request must be out before the clock is moved, or there would be nothing to time out.
  await expect.poll(asked).toBe(before + 1)
  await page.clock.fastForward(TIME_OUT_MS)
  // Each retry is awaited by its event before the clock jumps, as its wait must have begun for the
  // jump to end it.
  for (const retries of [1, 2, 3]) {
    await expect
      .poll(() => sandbox.events('UBO.MOBILE.Flow.Error.RetryAttempt').length)
      .toBeGreaterThanOrEqual(retries)
    await page.clock.fastForward(LONGEST_RETRY_WAIT_MS)
  }

  // Checks the backend's own basket too: the removal has to arrive there, not merely show on the
  // screen.
  await expect.poll(() => [...sandbox.state.baskets.values()][0]?.basket.lines).toEqual([])
  await expect(basketTotal(page)).toHaveText('$0.00')
})

test('a store search without an answer says so above the last store, and Enter searches again', async ({
  page,
  device,
  sandbox,
}) => {
  await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
  await startPickupOrder(page)
  await device.openLink('vantaros://pickup')
  await device.goOffline()
  await page.getByRole('searchbox').fill('Fernleigh')
  await expect(page.getByRole('alert')).toContainText('Something went wrong')
  await expect(button(page, /^Harbourside/i)).toBeVisible()

  await device.goOnline()
  // The text is unchanged, so Enter alone has to start the search.
  await page.getByRole('searchbox').press('Enter')
  await expect(button(page, /^Fernleigh/i)).toBeVisible()
  await expect(page.getByRole('alert')).toBeHidden()
  // The count spans the whole test from its first page, so a search sent once too often would
  // show.
  expect(sandbox.requests('storeSearch')).toHaveLength(2)
})

// `as const` keeps the pairs as tuples. Without it `provoke` would have the type of a string or a
// function and could not be called.
for (const [fault, provoke] of [
  ['a dropped connection', (sandbox: Sandbox, path: string) => sandbox.drop(path)],
  ['HTTP 503', (sandbox: Sandbox, path: string) => sandbox.fail(path, { status: 503 })],
] as const) {
  test(`each web page that meets ${fault} can be loaded again`, async ({ page, device, sandbox }) => {
    sandbox.setFlags({ customers: true, NativeAppMenuWebView: true })
    const tryAgain = button(page, 'Try Again').filter({ visible: true })

    // The first retry meets the fault again and must leave the button there for another; the
    // second one finds the backend restored. `content` shows that the page itself has loaded, not
    // merely that the error has gone.
    async function expectAnotherTry(path: string, open: () => Promise<unknown>, content: Locator) {
      provoke(sandbox, path)
      await open()
      await tryAgain.click()
      await expect(tryAgain).toBeVisible()
      sandbox.restore()
      await tryAgain.click()
      await expect(content).toBeVisible()
      await expect(tryAgain).toBeHidden()
    }

    await expectAnotherTry(
      '/menu',
      () => startPickupOrder(page),
      device.webView('menu-web-scene').getByRole('heading', { name: 'Pizzas' }),
    )
    await page.getByRole('tab', { name: 'More' }).click()
    await expectAnotherTry(
      '/legal',
      () => button(page, 'Terms & Conditions').click(),
      device.webView('webview-scene').getByText('Vouchers have no cash value'),
    )
    await device.pressBack()
    // A locator is looked up when it is used, so it can be made before the login page is open. It
    // serves first as the sign that the page has loaded and then as the link to press.
    const privacyPolicy = loginPage(device).getByRole('link', { name: 'Privacy Policy' })
    await expectAnotherTry(
      '/nativeAppLogin',
      () => page.getByRole('tab', { name: 'My Account' }).click(),
      privacyPolicy,
    )

    // This page is opened from within another one. The backend is not restored, as going back must
    // show the login page without an error of its own.
    provoke(sandbox, '/legal')
    await privacyPolicy.click()
    await expect(tryAgain).toBeVisible()
    await device.pressBack()
    await expect(privacyPolicy).toBeVisible()
    await expect(tryAgain).toBeHidden()
  })
}

test('an order started before its store has loaded is for that store', async ({ page, device, sandbox }) => {
  await page.goto('/')
  const storeLoad = sandbox.hold('store')
  await choosePickupStore(page)
  await orderNow(page)
  // Released after the order was started, so the order has to pick up the store that arrives late.
  storeLoad.release()

  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await completeCheckout(page, device)
  // The array must match in length too, so this also means that there is a single order.
  expect([...sandbox.state.orders.values()]).toMatchObject([{ input: { header: { storeNo: 1001 } } }])
})

test('a checkout page that does not load can be left, and opened again', async ({
  page,
  device,
  sandbox,
}) => {
  await startWithBasket(page, sandbox, { lines: [{ productCode: 'SIDE.GARLICBREAD', sizeCode: 'REGULAR' }] })
  sandbox.drop('/nativeAppCheckout')
  await pressCheckout(page)
  await expect(page.getByTestId('payment-webview-load-error')).toBeVisible()

  // Restored before the customer leaves, so that the second visit to the checkout can load.
  sandbox.restore()
  await device.pressBack()
  await openBasket(page)
  await pressCheckout(page)
  // The reopened page must still hold the basket from before the failure.
  await expect(checkoutPage(device).getByRole('region', { name: 'Your order' })).toContainText('Garlic Bread')
  await completeCheckout(page, device)
  expect(placedTotals(sandbox)).toEqual([5])
})
