/*
 * Disturbs an order that has already been started, by an edit given up halfway, a link, a late
 * answer or a reload, and checks which order is placed in the end. Most tests start an order
 * through the interface, add garlic bread, cause the disturbance and finish in `expectPlacedFor`,
 * which compares both the text on screen and the order recorded by the sandbox. Page, device and
 * sandbox travel together as `App`. The sandbox also holds back, fails or cuts off requests, so
 * the place of those calls among the user's steps decides what each test proves.
 */
import type { Locator, Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { completeCheckout, openCheckout } from './support/checkoutSteps'
import { choosePrediction } from './support/deliverySearchSteps'
import type { Device } from './support/Device'
import { expectNoCrash } from './support/expectNoCrash'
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
import {
  chooseDeliveryAddress,
  expectMenu,
  fillFields,
  openAddressForm,
  orderNow,
} from './support/orderSteps'

type App = { page: Page; device: Device; sandbox: Sandbox }
type Details = { serviceMethod: 'Pickup' | 'Delivery'; storeNo: number; street?: string }

/**
 * The later key wins, so this is the sheet's set of flags with `LovableHome` turned off.
 */
const PACKAGE_PAGE_FLAGS = { ...HOME_SHEET_FLAGS, LovableHome: false }
/** Enough of them for the smallest delivery. */
const BREADS = 5

const PICKUP: Details = { serviceMethod: 'Pickup', storeNo: 1001 }
const DELIVERY: Details = { serviceMethod: 'Delivery', storeNo: 1001, street: 'Wattle Street' }

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const orderPill = (page: Page) => page.getByTestId('order-detail-pill').filter({ visible: true })

async function addGarlicBread(page: Page) {
  await openCategory(page, 'Sides')
  // Counts from 1, so the basket has to be empty at the start. Waiting for the tab to show each
  // number keeps the next press from overtaking the last one.
  for (let added = 1; added <= BREADS; added++) {
    await addFromCard(page, 'Garlic Bread')
    await expect(page.getByRole('tab', { name: /^My Order/ })).toContainText(String(added))
  }
}

/** What the customer reads is what is placed. */
async function expectPlacedFor({ page, device, sandbox }: App, { serviceMethod, storeNo, street }: Details) {
  await expect(orderPill(page)).toContainText(serviceMethod === 'Pickup' ? 'Pick Up' : 'Delivery')
  // Details without a street, such as `PICKUP`, are recognised by the store's name instead.
  await expect(orderPill(page)).toContainText(street ?? /Harbourside/i)
  await openCheckout(page)
  await completeCheckout(page, device)
  // Takes the first recorded order, so a test may place only one before it gets here.
  const [order] = sandbox.state.orders.values()
  // Fields not listed are ignored. Without a street the spread adds nothing, so a pickup is
  // compared by method and store alone.
  expect(order?.input.header).toMatchObject({
    serviceMethod,
    storeNo,
    ...(street && { deliveryAddress: { address: { street } } }),
  })
}

/** The state is written a few timer ticks after it changes; no customer is quicker than that. */
async function relaunch(page: Page) {
  await page.clock.runFor(250)
  // A reload empties the memory, so the app has to come back from what it has stored.
  await page.reload()
}

/**
 * Only the method is read here. The store and street in the details are not passed to the sheet's
 * steps; they are what `expectPlacedFor` later expects those steps to have chosen.
 */
async function startInSheet({ page, sandbox }: App, { serviceMethod }: Details) {
  sandbox.setFlags(HOME_SHEET_FLAGS)
  await page.goto('/')
  await (serviceMethod === 'Pickup' ? choosePickupInSheet(page) : chooseDeliveryInSheet(page))
  await orderNowInSheet(page)
}

/** The store search that the sheet falls back to while the map service is down. */
async function startInManualPickup({ page, sandbox }: App) {
  sandbox.setFlags(HOME_SHEET_FLAGS)
  // Cut off before the page opens, and left that way: a test that later needs address predictions
  // has to call `restore` itself.
  sandbox.drop('/google')
  await page.goto('/')
  await sheetButton(page, 'Pick Up').click()
  await openStoreSearchFromSearch(page)
  await pickInManualPickup(page, 'Harbourside')
  await orderNow(page)
}

async function editInSheet(page: Page, method: 'Pick Up' | 'Delivery', row: string) {
  // The pattern covers the usual store and the usual street, so this works from a pickup as well
  // as from a delivery.
  await orderPill(page)
    .getByRole('button', { name: /Harbourside|Wattle/i })
    .click()
  await page.getByTestId('service-method-toggle').getByText(method).click()
  await page.getByTestId(row).getByRole('button', { name: 'Edit' }).click()
}

/**
 * Passes from the form to the results and on to the order time. Giving the change up therefore
 * takes three presses of back, in the opposite order.
 */
async function findLanternParade(page: Page) {
  await fillFields(page, { 'Street Number': '5', Street: 'Lantern Parade', Suburb: 'Harbourside' })
  await addressForm(page).click()
  await addressResults(page).click()
}

async function openAddressFormFromSearch(page: Page) {
  await page.getByRole('searchbox').fill('5 Lantern')
  await page.getByRole('button', { name: /manual/i }).click()
}

async function openManualDelivery(page: Page) {
  await editInSheet(page, 'Delivery', 'change-delivery-address')
  await openAddressFormFromSearch(page)
}

/** While the address provider is down. */
async function openStoreSearchFromSearch(page: Page) {
  await page.getByRole('searchbox').fill('Northgate')
  await sheetButton(page, 'Manual Pickup').click()
  // The next step looks for a search box anywhere on the page, so the sheet with its own box has
  // to be gone first.
  await expect(addressSheet(page)).toBeHidden()
}

/** From the running order to the store search that opens above the menu. */
async function openManualPickup({ page, sandbox }: App) {
  await editInSheet(page, 'Pick Up', 'change-pickup-store')
  // Cut off only once the sheet's search is open, so that just the search itself falls back to the
  // manual one.
  sandbox.drop('/google')
  await openStoreSearchFromSearch(page)
}

async function pickInManualPickup(page: Page, store: string) {
  await page.getByRole('searchbox').fill(store)
  // `exact` has no effect on a regular expression; the `^` is what ties the match to the start of
  // the name.
  await button(page, new RegExp(`^${store}`, 'i'))
    .first()
    .click()
}

/**
 * Each of these locators stands for a screen, which `leave` takes to be open while the element is
 * visible. Copies that are in the page but not shown are filtered out, as a locator that matches
 * two elements fails on a click.
 */
const storeSearch = (page: Page) => page.getByTestId('searchText').filter({ visible: true })
const addressForm = (page: Page) => button(page, 'Find Address')
const addressResults = (page: Page) => button(page, /^5 Lantern Parade/)
const orderTime = (page: Page) => page.getByText('Order Time', { exact: true }).filter({ visible: true })

/**
 * Screens are given from the top one down. Each must disappear before the next press, so a back
 * that closes nothing, or uncovers a different screen, fails at the place where it happens.
 */
async function leave({ device }: App, ...screens: Locator[]) {
  for (const screen of screens) {
    await expect(screen).toBeVisible()
    await device.pressBack()
    await expect(screen).toBeHidden()
  }
}

async function closeSheet(page: Page) {
  // The first press leaves the search inside the sheet, the second closes the sheet itself.
  await sheetButton(page, /back/i).click()
  await sheetButton(page, /close/i).first().click()
}

/** Holds the next request of this operation back. `answer` lets it through, and gives the app a second to act on it. */
function holdNext({ page, sandbox }: App, operation: string) {
  const { release } = sandbox.hold(operation, { times: 1 })
  // Sees only requests sent from now on, so `holdNext` must be called before the step that causes
  // the request. The operation is looked for as plain text in the body, and a request without a
  // body does not match.
  const request = page.waitForRequest((sent) => sent.postData()?.includes(operation) ?? false)
  return {
    request,
    async answer() {
      // Released before the response is awaited; the other way round this would wait for an answer
      // that is still held.
      release()
      await (await request).response()
      await page.clock.runFor(1000)
    },
  }
}

// Every store is open then.
const NOON = '2026-03-04T12:00:00+11:00'

test.beforeEach(async ({ page, device, sandbox }) => {
  // The sandbox and the page are set to the same instant, so that both judge opening hours and
  // order times alike. The page's clock has to be installed before the app is opened, or its
  // scripts would start with the real time.
  sandbox.setClock(NOON)
  await page.clock.install({ time: NOON })
  await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
})
test.afterEach(({ sandbox }) => expectNoCrash(sandbox))

test.describe('a change that is given up leaves the started order as it was', () => {
  // `order` is both how the test starts and what must be placed at the end. `changeAndGiveUp`
  // begins on the menu with breads in the basket and has to finish there, since the next step
  // reads the order pill.
  const CHANGES: Record<string, { order: Details; changeAndGiveUp: (app: App) => Promise<void> }> = {
    'a store that fails to load': {
      order: PICKUP,
      async changeAndGiveUp(app) {
        await openManualPickup(app)
        // Set after the search has opened, so that the failure meets the load that choosing
        // Northgate sets off.
        app.sandbox.fail('store', { error: 'Down' })
        await pickInManualPickup(app.page, 'Northgate')
        await expect(app.page.getByText('Something went wrong, please try again')).toBeVisible()
        await leave(app, storeSearch(app.page))
        await closeSheet(app.page)
      },
    },
    'a store that is closed now': {
      order: PICKUP,
      async changeAndGiveUp(app) {
        await openManualPickup(app)
        await pickInManualPickup(app.page, 'Millbrook')
        // A closed store still leads on to the order time, so there are two screens to leave
        // before the sheet.
        await leave(app, orderTime(app.page), storeSearch(app.page))
        await closeSheet(app.page)
      },
    },
    'a pickup without a store yet': {
      order: DELIVERY,
      async changeAndGiveUp(app) {
        await openManualPickup(app)
        await leave(app, storeSearch(app.page))
        await closeSheet(app.page)
      },
    },
    'a delivery without an address yet': {
      order: PICKUP,
      async changeAndGiveUp(app) {
        await openManualDelivery(app.page)
        // No sheet is closed here, unlike after a pickup search: the order pill is expected as
        // soon as the form is gone.
        await leave(app, addressForm(app.page))
      },
    },
    'a pickup, with a relaunch before its start': {
      order: DELIVERY,
      async changeAndGiveUp(app) {
        await openManualPickup(app)
        await pickInManualPickup(app.page, 'Northgate')
        await expect(orderTime(app.page)).toBeVisible()
        // Both screens must be restored by the reload for `leave` to pass, and after them the
        // delivery that was interrupted. The sheet is not expected back, so nothing closes it.
        await relaunch(app.page)
        await leave(app, orderTime(app.page), storeSearch(app.page))
      },
    },
    'another address': {
      order: DELIVERY,
      async changeAndGiveUp(app) {
        await openManualDelivery(app.page)
        await findLanternParade(app.page)
        await leave(app, orderTime(app.page), addressResults(app.page), addressForm(app.page))
      },
    },
  }

  for (const [change, { order, changeAndGiveUp }] of Object.entries(CHANGES)) {
    test(change, async ({ page, device, sandbox }) => {
      const app = { page, device, sandbox }
      await startInSheet(app, order)
      await addGarlicBread(page)
      await changeAndGiveUp(app)
      await expectPlacedFor(app, order)
      // Compares the keys in order. With one order placed there must be exactly one basket, under
      // the same key, so the abandoned change may not leave a second one behind.
      expect([...sandbox.state.baskets.keys()]).toEqual([...sandbox.state.orders.keys()])
    })
  }
})

test.describe('so does one that is given up on the very screens that the order began with', () => {
  test('a delivery from the address form', async ({ page, device, sandbox }) => {
    const app = { page, device, sandbox }
    sandbox.setFlags(HOME_SHEET_FLAGS)
    await page.goto('/')
    await sheetButton(page, 'Delivery').click()
    await openAddressFormFromSearch(page)
    await findLanternParade(page)
    await orderNow(page)
    await addGarlicBread(page)

    await openManualDelivery(page)
    await findLanternParade(page)
    // The order began on a form just like this one. Since `leave` wants the form hidden after the
    // last press, going back must not uncover the earlier one.
    await leave(app, orderTime(page), addressResults(page), addressForm(page))
    // Only the street differs from the usual delivery; the new address belongs to the same store,
    // 1001.
    await expectPlacedFor(app, { ...DELIVERY, street: 'Lantern Parade' })
  })

  test('a pickup from the store search', async ({ page, device, sandbox }) => {
    const app = { page, device, sandbox }
    await startInManualPickup(app)
    await addGarlicBread(page)

    await openManualPickup(app)
    await pickInManualPickup(page, 'Harbourside')
    // The same store is picked as at the start, so only the screens can tell the change from the
    // beginning of the order.
    await leave(app, orderTime(page), storeSearch(page))
    await closeSheet(page)
    await expectPlacedFor(app, PICKUP)
  })
})

test.describe('an answer that comes after a link has started another order changes nothing', () => {
  // The flags decide which search the app shows, and `operation` is the request whose answer is
  // delayed. `choose` has to end with the press that sends it, because the test waits for that
  // request next.
  const SEARCHES: Record<
    string,
    { flags: Record<string, boolean>; operation: string; choose: (page: Page) => Promise<void> }
  > = {
    'the pickup autocomplete': {
      flags: { AutoCompletePickupAddress: true },
      operation: 'storeQuery',
      async choose(page) {
        await button(page, 'Pick Up').click()
        await choosePrediction(page, 'Northgate')
        await button(page, /Vantaro's Northgate/).click()
      },
    },
    "the package's pickup page": {
      flags: PACKAGE_PAGE_FLAGS,
      operation: 'storeQuery',
      async choose(page) {
        await button(page, 'Pick Up').click()
        await searchPickupStore(page, 'Northgate')
      },
    },
    'the delivery autocomplete': {
      flags: { AutoCompleteDeliveryAddress: true, AutoCompleteDeliveryAddressFieldsHidden: true },
      operation: 'deliverySearchStoreQuery',
      async choose(page) {
        await button(page, 'Delivery').click()
        await choosePrediction(page, '12 Wattle')
      },
    },
  }

  for (const [search, { flags, operation, choose }] of Object.entries(SEARCHES)) {
    test(`from ${search}`, async ({ page, device, sandbox }) => {
      const app = { page, device, sandbox }
      sandbox.setFlags(flags)
      await page.goto('/')
      const late = holdNext(app, operation)
      await choose(page)
      // The link may open only once the search is under way; otherwise there would be no late
      // answer to ignore.
      await late.request
      await device.openLink('vantaros://?storeNo=1001')
      // The link's order has to reach the menu before the answer is let through. An answer that
      // still took effect would then show up as another store or as a delivery.
      await expectMenu(page)
      await late.answer()

      await addGarlicBread(page)
      await expectPlacedFor(app, PICKUP)
    })
  }
})

test('a store link that is slower than the next start changes nothing', async ({ page, device, sandbox }) => {
  const app = { page, device, sandbox }
  await page.goto('/')
  await chooseDeliveryAddress(page)
  await expect(button(page, 'Order Now')).toBeVisible()
  // The hold catches the next matching request, so it is placed after the address steps have
  // settled and right before the link.
  const late = holdNext(app, 'timedOrderSlotsQuery')
  await device.openLink('vantaros://?storeNo=1006')
  await late.request
  // The delivery starts while the link still waits for its slots. The answer released afterwards
  // must not replace it with a pickup from store 1006.
  await orderNow(page)
  await late.answer()

  await addGarlicBread(page)
  await expectPlacedFor(app, DELIVERY)
})

test('a store link that is slower than the way to checkout changes nothing', async ({
  page,
  device,
  sandbox,
}) => {
  await page.goto('/')
  await chooseDeliveryAddress(page)
  await orderNow(page)
  await addGarlicBread(page)
  const late = holdNext({ page, device, sandbox }, 'timedOrderSlotsQuery')
  await device.openLink('vantaros://?storeNo=1006')
  await late.request
  // Here the order is already running, and the link is overtaken by the checkout instead of by the
  // start.
  await openCheckout(page)
  await late.answer()

  await completeCheckout(page, device)
  // `expectPlacedFor` would open the checkout a second time, so the order is compared directly.
  const [order] = sandbox.state.orders.values()
  expect(order?.input.header).toMatchObject({ serviceMethod: 'Delivery', storeNo: 1001 })
})

test.describe('a press chooses the service method again', () => {
  test('on an address that a store link has covered', async ({ page, device, sandbox }) => {
    const app = { page, device, sandbox }
    await page.goto('/')
    await openAddressForm(page)
    await findLanternParade(page)
    await orderNow(page)
    await device.openLink('vantaros://?storeNo=1001')
    await expect(orderPill(page)).toContainText(/Harbourside/i)
    await expect(orderPill(page)).toContainText('Pick Up')
    // Goes back through the link's menu and order time to the address results underneath, while
    // the order in progress is still the link's pickup.
    await leave(app, orderPill(page), orderTime(page))

    // The same result is pressed as before. It has to choose delivery again, not just move on with
    // the method that the link has set.
    await addressResults(page).click()
    await orderNow(page)
    await addGarlicBread(page)
    await expectPlacedFor(app, { ...DELIVERY, street: 'Lantern Parade' })
  })

  test('on a store that a delivery has covered', async ({ page, device, sandbox }) => {
    const app = { page, device, sandbox }
    await startInManualPickup(app)
    // The start left the map service cut off, and the address predictions below need it.
    sandbox.restore('/google')
    await editInSheet(page, 'Delivery', 'change-delivery-address')
    await choosePrediction(page, '12 Wattle Street')
    await sheetButton(page, 'Confirm').click()
    await button(page, 'Yes, Change Method').click()
    await expect(orderPill(page)).toContainText('Wattle Street')
    // Uncovers the store search that the pickup began with, now with a delivery in progress.
    await leave(app, orderPill(page), orderTime(page))

    await pickInManualPickup(page, 'Harbourside')
    await orderNow(page)
    await addGarlicBread(page)
    await expectPlacedFor(app, PICKUP)
  })
})

test("a pickup point stays with its store when a link leads to another's", async ({
  page,
  device,
  sandbox,
}) => {
  await startInSheet({ page, device, sandbox }, PICKUP)
  // Remembers how many requests the start has made, so that only those after the link are
  // compared.
  const asked = sandbox.requests('store').length
  await device.openLink('vantaros://?storeNo=1002')
  await expect(orderPill(page)).toContainText(/Fernleigh/i)
  // Gives requests that are set off by timers the chance to be sent before they are counted.
  await page.clock.runFor(1000)

  const later = sandbox.requests('store').slice(asked)
  // Expects exactly two requests, neither with a `locationId`. One carried over from the first
  // store would appear here in place of `undefined`.
  expect(later.map(({ variables }) => variables?.locationId)).toEqual([undefined, undefined])
})

test('a delivery that is killed while its store loads asks for it again', async ({ page, sandbox }) => {
  // Held once and not released here, so the first request gets no answer and only the one after
  // the relaunch can.
  sandbox.hold('store', { times: 1 })
  await page.goto('/')
  await chooseDeliveryAddress(page)
  // Reloading before the request has gone out would test nothing, as there would be no load to
  // interrupt.
  await expect.poll(() => sandbox.requests('store')).toHaveLength(1)
  await relaunch(page)
  await orderNow(page)
})

test('a change that an older version saved has no order to go back to, and ends on home', async ({
  page,
  device,
  sandbox,
}) => {
  const app = { page, device, sandbox }
  await startInSheet(app, PICKUP)
  await addGarlicBread(page)
  await openManualPickup(app)
  // Lets the state be written, as `relaunch` does, but the stored copy has to be edited between
  // the writing and the reload.
  await page.clock.runFor(250)
  await page.evaluate(() => {
    const key = 'persist:vantarosApplication'
    // The stored value is JSON within JSON: an object whose slices are strings of their own. The
    // order is therefore parsed twice, and turned back into a string twice.
    const slices = JSON.parse(localStorage.getItem(key) ?? '{}') as Record<string, string>
    const order = JSON.parse(slices.currentOrderDetailsReducer ?? '{}') as Record<string, unknown>
    // Without this field the stored change no longer says which order it interrupted.
    delete order.interruptedOrder
    localStorage.setItem(
      key,
      JSON.stringify({ ...slices, currentOrderDetailsReducer: JSON.stringify(order) }),
    )
  })
  // Follows the edit at once, because another write by the running app could put the field back.
  await page.reload()
  // One press of back has to be enough, and it leads to home, where the pickup is started from the
  // beginning.
  await leave(app, storeSearch(page))

  sandbox.restore('/google')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await expectPlacedFor(app, PICKUP)
})
