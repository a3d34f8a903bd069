/*
 * Drives the app in a browser through the home sheet, from choosing pickup or delivery to a loaded
 * menu, and in some tests on to a paid order. The sandbox answers the app's requests: tests set
 * its flags and clock, edit or fail a named operation, then read back the requests and events it
 * recorded. Edits, failures and flags must be in place before the step that sends the request they
 * concern. The shared beforeEach sets the base flags, and a test that needs more calls setFlags
 * again with just the extra ones. A page reload plays the part of the customer's next visit.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import type {
  CalculateDeliveryOrderingTimesQuery,
  StoresAlternativeStoresQuery,
} from '../src/graphql/generated/types'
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
  orderLaterInSheet,
  orderNowInSheet,
  searchPickupStore,
  sheetButton,
} from './support/homeSheetSteps'
import { addFromCard, openCategory } from './support/menuSteps'
import { expectMenu, orderNow } from './support/orderSteps'

/** Ends on the loaded menu, so the next launch knows of this order. */
async function launchAndStartPickup(page: Page) {
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  // Callers reload the page straight after this, so the wait makes sure that the order has really
  // started before the page goes away.
  await expect(page.getByTestId('menu-pages-list')).toBeVisible()
}

/**
 * Narrowed to the visible pill, because Playwright refuses to click or check a locator that
 * matches several elements.
 */
const orderPill = (page: Page) => page.getByTestId('order-detail-pill').filter({ visible: true })
/**
 * The button is looked up inside the row with this test id, since several rows of the details have
 * an Edit button of the same name.
 */
const editRow = (page: Page, row: string) =>
  page.getByTestId(row).getByRole('button', { name: 'Edit' }).click()

/**
 * Items are added one after another, not in parallel, as they all click on the same page. A name
 * given several times is added that many times.
 */
async function addSides(page: Page, ...names: string[]) {
  await openCategory(page, 'Sides')
  for (const name of names) await addFromCard(page, name)
}

/**
 * The place is matched against the button's name, so opening the details also proves that the pill
 * shows the expected store.
 */
const openOrderDetails = (page: Page, place: RegExp) =>
  orderPill(page).getByRole('button', { name: place }).click()

/**
 * The sheet's Confirm only raises a question here, and the second button carries out the change.
 * Where no question is expected, as when a returning customer confirms the last order, tests press
 * Confirm alone.
 */
async function confirmChange(page: Page) {
  await sheetButton(page, 'Confirm').click()
  await page.getByRole('button', { name: 'Yes, Change Method' }).click()
}

/** The store and time that the menu on screen was asked for. */
async function expectMenuFor(page: Page, sandbox: Sandbox, storeNo: number, isLater = false) {
  await expect(addressSheet(page)).toBeHidden()
  // Only the newest menu request counts, so an earlier menu for another store cannot pass. Before
  // the first request the value is undefined, which fails the match and is polled again.
  await expect.poll(() => sandbox.requests('menuTransitional').at(-1)?.variables).toMatchObject({ storeNo })
  // A later order shows a clock time such as 6:30 on the pill, an immediate one shows a word
  // instead.
  await expect(orderPill(page)).toContainText(isLater ? /\d+:\d\d/ : /ASAP|Now/)
}

test.beforeEach(async ({ sandbox, device }) => {
  sandbox.setFlags({ ...HOME_SHEET_FLAGS, StartUserJourneyOnMenu: true })
  // Reloads have to go through the app's own choice of a first screen, which a restored last route
  // would bypass.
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

  // Turned off between the order and the reload, so that the second visit opens the sheet with its
  // tracking button and not the menu.
  sandbox.setFlags({ StartUserJourneyOnMenu: false })
  await page.reload()
  await sheetButton(page, 'Track My Order').click()
  await expect(addressSheet(page)).toBeHidden()
  // Orders are keyed by their id, and this test places a single one, so the first key is the order
  // to be tracked.
  const [orderId = ''] = sandbox.state.orders.keys()
  // The tracker lives in a frame whose address holds the order id. The frame may load after the
  // sheet has closed, hence the poll.
  await expect.poll(() => page.frames().some((frame) => frame.url().includes(orderId))).toBe(true)
})

test('a delivery order from the sheet, by another store', async ({ page, device, sandbox }) => {
  sandbox.setFlags({ ShowAlternativeDeliveryStores: true })
  sandbox.setClock('2026-03-04T18:00:00+11:00')
  // The browser's clock must agree with the sandbox's, or the app and its answers would disagree
  // about which stores are open. At 18:00 Fernleigh is past the 11:00 opening that the next test
  // relies on.
  await page.clock.setSystemTime('2026-03-04T18:00:00+11:00')
  await page.goto('/')
  await chooseDeliveryInSheet(page)
  await sheetButton(page, 'Now').click()
  await expect(page.getByRole('heading', { name: 'Change Store' })).toBeVisible()
  await sheetButton(page, 'Edit').click()
  await page.getByRole('radio', { name: /Fernleigh/i }).click()
  await sheetButton(page, 'Continue').click()

  await expect(orderPill(page)).toContainText('12 Wattle Street')
  await addSides(page, ...Array<string>(4).fill('Cheesy Garlic Bread'))
  await openCheckout(page)
  await completeCheckout(page, device)
  // Checked on the checkout page as well, since a choice that reached only the sheet would still
  // send the order to the wrong store.
  await expect(checkoutPage(device).locator('body')).toContainText(/Fernleigh/i)
})

test('another store that is closed at the time of the order offers its own times', async ({
  page,
  sandbox,
}) => {
  sandbox.setFlags({ ShowAlternativeDeliveryStores: true })
  // Three hours before Fernleigh opens at 11:00, so an order for now cannot be served there and
  // the sheet has to offer that store's own times.
  sandbox.setClock('2026-03-04T08:00:00+11:00')
  await page.clock.setSystemTime('2026-03-04T08:00:00+11:00')
  await page.goto('/')
  await chooseDeliveryInSheet(page)
  await orderLaterInSheet(page)
  await sheetButton(page, 'Edit').click()
  await expect(page.getByRole('radio', { name: /Fernleigh/i })).toBeVisible()
  // Going back leads to the order-time step. The store list has then been seen for a later time,
  // and asking for Now must judge Fernleigh afresh for the present time.
  await sheetButton(page, 'back').click()
  await sheetButton(page, 'Now').click()
  await sheetButton(page, 'Edit').click()
  await page.getByRole('radio', { name: /Fernleigh/i }).click()
  await sheetButton(page, 'Continue').click()

  await expect(addressSheet(page)).toContainText(/Fernleigh.*Opens at 11:00/i)
  await page.getByRole('combobox', { name: 'Choose Time' }).click()
  // Taking the last entry keeps the test free of any particular slot.
  await page.getByRole('listitem').getByRole('button').last().click()
  await page.getByTestId('start-order-later-button').click()
  await sheetButton(page, 'Continue').click()
  // 1002 is Fernleigh's number, and the flag expects a clock time on the pill because a slot was
  // chosen.
  await expectMenuFor(page, sandbox, 1002, true)
})

test("the best available store is the address's own, whatever list was fetched before", async ({
  page,
  sandbox,
}) => {
  sandbox.setFlags({ ShowAlternativeDeliveryStores: true })
  await page.goto('/')
  await chooseDeliveryInSheet(page, '5 Ferry Road')
  await sheetButton(page, 'Now').click()
  await sheetButton(page, 'Edit').click()
  await expect(page.getByRole('radio', { name: /Harbourside/i })).toBeVisible()
  await sheetButton(page, 'back').click()
  // The first step back returns to the order time, the second to the address search. By now the
  // store list for 5 Ferry Road has been fetched, and the new address must not inherit its best
  // store.
  await sheetButton(page, 'back').click()
  await choosePrediction(page, '5 Lantern Parade')
  await sheetButton(page, 'Now').click()
  // Pressed without choosing a radio button, so the store that the menu is asked for is the one
  // the sheet suggests by itself.
  await sheetButton(page, 'Continue').click()
  await expectMenuFor(page, sandbox, 1001)
})

test("the best available store is the chosen slot's, whatever list was fetched before", async ({
  page,
  sandbox,
}) => {
  sandbox.setFlags({ ShowAlternativeDeliveryStores: true, DynamicTerritories: true })
  // Changes the answer in place: each slot of the second date, index 1, is served by store 1006,
  // while other dates keep their stores. If that date is absent, the empty list leaves the answer
  // as it was.
  sandbox.edit<CalculateDeliveryOrderingTimesQuery>('calculateDeliveryOrderingTimes', (data) => {
    for (const slot of data.calculateDeliveryOrderingTimes?.dates[1]?.times ?? []) slot.storeNo = 1006
  })
  await page.goto('/')
  await chooseDeliveryInSheet(page)
  await sheetButton(page, 'Now').click()
  await sheetButton(page, 'Edit').click()
  await expect(page.getByRole('radio', { name: /Northgate/i })).toBeVisible()
  await sheetButton(page, 'back').click()
  // The list was first opened for Now, where the slots keep their own store. The later slot has to
  // fall on the edited date, and its store 1006 must win over the best one from the earlier list.
  await orderLaterInSheet(page)
  await sheetButton(page, 'Continue').click()
  await expectMenuFor(page, sandbox, 1006, true)
})

test.describe('a diversion', () => {
  const failure = (page: Page) => page.getByText('Something went wrong, please try again')

  test.beforeEach(async ({ sandbox, device }) => {
    // With this flag, an order for 5 Ferry Road is expected to end at store 1001. The tests below
    // make that diversion fail or compete with the customer's choice.
    sandbox.setFlags({ ServiceMethodOverrides: true })
    // Runs after the outer beforeEach, so these settings are the last ones given. Retries are off
    // so that a single failed answer shows its message.
    await device.set({ settings: { PERSIST_LAST_ROUTE: 'false', APOLLO_RETRY_ENABLED: false } })
  })

  test('that fails keeps the order-time step and its time', async ({ page, sandbox }) => {
    await page.goto('/')
    await chooseDeliveryInSheet(page, '5 Ferry Road')
    // Waits until the step has finished loading, so that the failure set next strikes the request
    // made for the chosen time and not one the step itself needs.
    await expect(sheetButton(page, 'Now')).toBeEnabled()
    sandbox.fail('store', { status: 500 })
    await orderLaterInSheet(page)
    await expect(failure(page)).toBeVisible()
    sandbox.restore()
    // Only the start button is pressed again. Neither address nor time is entered a second time,
    // so the test passes only if the step kept both.
    await page.getByTestId('start-order-later-button').click()
    await expectMenuFor(page, sandbox, 1001, true)
  })

  test('that fails keeps the changed details, and the running order', async ({ page, sandbox }) => {
    await page.goto('/')
    await choosePickupInSheet(page)
    await orderNowInSheet(page)
    await addSides(page, 'Garlic Bread')
    await openOrderDetails(page, /Harbourside/i)
    await page.getByTestId('service-method-toggle').getByText('Delivery').click()
    await editRow(page, 'change-delivery-address')
    await choosePrediction(page, '5 Ferry Road')
    await editRow(page, 'change-order-time')
    await orderLaterInSheet(page)
    // Set this late because choosing the address and the time must still succeed. Only the
    // confirmation is meant to fail.
    sandbox.fail('store', { status: 500 })
    await confirmChange(page)
    await expect(failure(page)).toBeVisible()
    // The pill describes the running order, which must stay with its old store until a change goes
    // through.
    await expect(orderPill(page)).toContainText(/Harbourside/i)

    sandbox.restore()
    // Confirming again without any edit shows that the sheet held on to the new address and time
    // through the failure.
    await confirmChange(page)
    await expectMenuFor(page, sandbox, 1001, true)
    await expect(orderPill(page)).toContainText('5 Ferry Road')
  })

  test('does not overrule the store that the customer chose instead', async ({ page, sandbox }) => {
    sandbox.setFlags({ ShowAlternativeDeliveryStores: true })
    sandbox.setClock('2026-03-04T18:00:00+11:00')
    await page.clock.setSystemTime('2026-03-04T18:00:00+11:00')
    // Renumbers just the first store of the answer, which gives its option the test id pressed
    // below. Without a choice, this address would be diverted to 1001, so ending at 1002 proves
    // that the customer's store wins.
    sandbox.edit<StoresAlternativeStoresQuery>('storeAlternativeStores', (data) => {
      for (const store of data.storeAlternativeStores?.stores?.slice(0, 1) ?? []) store.storeNo = 1002
    })
    await page.goto('/')
    await chooseDeliveryInSheet(page, '5 Ferry Road')
    await sheetButton(page, 'Now').click()
    await sheetButton(page, 'Edit').click()
    await page.getByTestId('alternative-store-option-1002').click()
    await sheetButton(page, 'Continue').click()
    await expectMenuFor(page, sandbox, 1002)
  })
})

test('a customer whom no calculated territory serves is told, and can pick up', async ({ page, sandbox }) => {
  sandbox.setFlags({ DynamicTerritories: true })
  await page.goto('/')
  await chooseDeliveryInSheet(page, '5 Dusty Creek')
  await expect(addressSheet(page).getByRole('alert')).toContainText("We don't deliver there yet")
  // Leads straight to the store search, so the customer need not go back to the first step and
  // choose the method again.
  await sheetButton(page, 'Pick up instead').click()
  await searchPickupStore(page)
  await orderNowInSheet(page)
})

test("a van's stop is the one that was pressed, until another is confirmed", async ({ page }) => {
  const store = page.getByTestId('change-pickup-store')
  const openDetails = () => openOrderDetails(page, /Pizza Van/i)
  // Both stops of the van turn up under the same search, so the street is what tells them apart.
  async function chooseStop(street: string) {
    await page.getByRole('searchbox').fill('Harbourside')
    await page.getByTestId('pickup-predictions-list-item-0').click()
    await page.getByTestId('pickup-store-list').getByRole('button', { name: street }).click()
  }
  /** The app loads the store once more after the sheet has handed it over. */
  async function expectStopAfter(act: () => Promise<unknown>, street: string) {
    // Listening starts before the action, since an answer that arrived in between would be missed
    // and the wait would time out. Requests without a body count as an empty text.
    const reload = page.waitForResponse((answer) => /storeQuery/.test(answer.request().postData() ?? ''))
    await act()
    // The reloaded answer is checked before the details are opened, so that the text on screen
    // cannot merely be left over from before the reload.
    expect(await (await reload).text()).toContain(street)
    await openDetails()
    await expect(store).toContainText(street)
  }

  await page.goto('/')
  await sheetButton(page, 'Pick Up').click()
  await chooseStop('Beach Esplanade')
  await expect(page.getByTestId('order-time-info-component')).toContainText('Beach Esplanade')
  await orderNowInSheet(page)

  await openDetails()
  await editRow(page, 'change-pickup-store')
  await chooseStop('Showground Road')
  await expect(store).toContainText('Showground Road')
  // Closes the sheet with Showground Road chosen but not confirmed. When the details open again
  // they must hold the running order's Beach Esplanade, which the confirmation that follows then
  // sends.
  await sheetButton(page, 'close').click()
  await openDetails()
  await expect(sheetButton(page, 'Confirm')).toBeEnabled()
  await expectStopAfter(() => confirmChange(page), 'Beach Esplanade')

  // The previous step left the details open, so the row can be edited at once.
  await editRow(page, 'change-pickup-store')
  await chooseStop('Showground Road')
  await expect(store).toContainText('Showground Road')
  await expectStopAfter(() => confirmChange(page), 'Showground Road')
})

test('nearby stores appear once location is granted, and return after an error', async ({
  page,
  sandbox,
  device,
}) => {
  sandbox.setFlags({ 'location-services': true, 'PickupStoreSearch-UseCurrentLocation': true })
  // An undecided permission makes the app ask first. The position is there from the start, but
  // must not be used until the dialog is answered.
  await device.set({
    locationPermission: 'undetermined',
    position: { latitude: -33.871, longitude: 151.205 },
  })
  const nearby = page.getByTestId('pickup-store-list-nearby')
  await page.goto('/')
  await sheetButton(page, 'Pick Up').click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await device.answerDialog('Allow')
  await expect(nearby).toBeVisible()

  await page.getByRole('searchbox').fill('Farflung')
  await page.getByTestId('pickup-predictions-list-item-0').click()
  // The search for this place ends in a step without usable stores, and the way out must bring the
  // nearby list back without asking for the location again.
  await sheetButton(page, 'Search another area').click()
  await expect(nearby).toBeVisible()
})

test('a scene that fails to draw is reported, and the sheet can go back', async ({ page, sandbox }) => {
  // Replaces the slots with an empty object while the rest of the answer stays intact. The request
  // therefore succeeds, and the trouble begins only when the scene is drawn.
  sandbox.edit<{ orderingTimeSlots: object }>('orderingTimeSlots', ({ orderingTimeSlots }) => {
    Object.assign(orderingTimeSlots, { dayOfTradeTimeSlots: {} })
  })
  await page.goto('/')
  await choosePickupInSheet(page)
  await expect(addressSheet(page)).toContainText('We could not show this screen')
  await expect.poll(() => sandbox.events(`${EVENT_PREFIX}Flow.Error.Mobile`)).not.toEqual([])

  // The real answer must be back before the store is chosen again, or the second try would fail on
  // the same scene.
  sandbox.restore()
  await sheetButton(page, 'back').click()
  await searchPickupStore(page)
  await orderNowInSheet(page)
})

test('a later slot starts the order at the store that serves it', async ({ page, sandbox }) => {
  sandbox.setFlags({ DynamicTerritories: true })
  sandbox.edit<CalculateDeliveryOrderingTimesQuery>('calculateDeliveryOrderingTimes', (data) => {
    for (const slot of data.calculateDeliveryOrderingTimes?.dates[1]?.times ?? []) slot.storeNo = 1006
  })
  await page.goto('/')
  await chooseDeliveryInSheet(page)
  await orderLaterInSheet(page)

  await expect(page.getByTestId('menu-pages-list')).toBeVisible()
  // Read without polling, because the visible menu list means that its request has already been
  // sent. Store 1006 comes from the edited slot, with no list of other stores involved.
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
  // The length is exact, so a launch that reported the start on the menu twice would not pass.
  await expect
    .poll(() => sandbox.events(`${EVENT_PREFIX}Flow.StartUserJourneyOnMenu.Followed`))
    .toHaveLength(1)
})

test('a returning customer starts on the menu also after an offline launch', async ({
  page,
  device,
  sandbox,
}) => {
  await launchAndStartPickup(page)

  // The flags are still served: the real SDK keeps them on the phone.
  await device.set({ online: false })
  // Only the backend's path is dropped, which leaves the flags within reach while the orders and
  // menus are not.
  sandbox.drop('/graphql')
  await page.reload()
  await expect(page.getByRole('heading', { name: 'No Internet Connection Found.' })).toBeVisible()
  // Restored before the phone goes online, as the app may load again the moment it learns of the
  // connection.
  sandbox.restore()
  await device.goOnline()
  await expect(page.getByTestId('confirm-order-details-content')).toContainText(/Harbourside/)
})

test('an order begun on the menu leaves nothing beneath home that could disturb the next one', async ({
  page,
  device,
  sandbox,
}) => {
  await launchAndStartPickup(page)
  await page.reload()
  await sheetButton(page, 'Confirm').click()
  await addSides(page, 'Garlic Bread')
  await openCheckout(page)
  await completeCheckout(page, device)
  await page.getByRole('button', { name: 'New Order' }).click()

  await sheetButton(page, 'Pick Up').click()
  // Without the place search the sheet offers the manual way to a store, which leaves the sheet
  // for a screen of its own.
  sandbox.drop('/google')
  await page.getByRole('searchbox').fill('Northgate')
  await sheetButton(page, 'Manual Pickup').click()
  await expect(addressSheet(page)).toBeHidden()
  // The link arrives in the middle of choosing a store. The customer has to be able to carry on
  // from there, and its voucher must still reach the basket as a free item.
  await device.openLink('vantaros://?vc=FREESIDE')
  await page.getByRole('searchbox').fill('Northgate')
  await page
    .getByRole('button', { name: /^Northgate/i })
    .first()
    .click()
  await page.getByRole('button', { name: 'Order Now' }).click()
  await expect(basketEntry(page, 'Free Side')).toBeVisible()
})

test("a returning customer's search link starts the order if it can, and opens the search if not", async ({
  page,
  device,
}) => {
  await launchAndStartPickup(page)

  // The last order was a pickup, so it can answer a link to the pickup search and only needs
  // confirming.
  await device.launchWithLink('https://example.com/pickup/autocomplete')
  await expect(page.getByTestId('confirm-order-details-content')).toContainText(
    /Pick Up ASAP from.*Harbourside/,
  )
  await sheetButton(page, 'Confirm').click()
  await expectMenu(page)

  // That same order holds no delivery address, so this link has to open the search.
  await device.launchWithLink('https://example.com/delivery/autocomplete')
  await expect(addressSheet(page).getByTestId('delivery-address-search')).toBeVisible()
})

test('the sheet signs the customer out', async ({ page, sandbox }) => {
  await launchSignedIn(page, sandbox)
  await page.getByTestId('customer-account.title').click()
  await page.getByTestId('customer-account.title.logout.button').click()
  await expect(page.getByTestId('authentication-buttons')).toBeVisible()
  // Looking at the screen is not enough: the token must also be gone from storage, which may
  // happen a moment after the buttons appear.
  await expect.poll(() => storedToken(page)).toBeNull()
})

test('changed details count only once they are confirmed', async ({ page }) => {
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await addSides(page, 'Garlic Bread')
  const openDetails = () => openOrderDetails(page, /Harbourside/i)

  await test.step('abandoned', async () => {
    await openDetails()
    await editRow(page, 'change-pickup-store')
    await searchPickupStore(page, 'Northgate')
    await expect(page.getByTestId('change-pickup-store')).toContainText('Northgate')
    // Confirm alone leaves the question open, so that it can be declined with the next click.
    await sheetButton(page, 'Confirm').click()
    await page.getByRole('button', { name: 'Keep My Order' }).click()

    await openBasket(page)
    await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
    await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  })

  await test.step('confirmed', async () => {
    // Finds the pill by Harbourside, which also shows that the abandoned change to Northgate never
    // reached the running order.
    await openDetails()
    await page.getByTestId('service-method-toggle').getByText('Delivery').click()
    // Another method needs an address of its own, so the details cannot be confirmed until one has
    // been given.
    await expect(sheetButton(page, 'Confirm')).toBeDisabled()
    await editRow(page, 'change-delivery-address')
    await choosePrediction(page, '12 Wattle Street')
    await editRow(page, 'change-order-time')
    await orderLaterInSheet(page)
    await expect(page.getByTestId('change-order-time')).toContainText(/Delivery \d+:\d\d/)
    await sheetButton(page, 'Confirm').click()
    await page.getByRole('button', { name: 'Yes, Change Method' }).click()

    await expect(addressSheet(page)).toBeHidden()
    await expect(orderPill(page)).toContainText('12 Wattle Street')
    await expect(orderPill(page)).toContainText(/\d+:\d\d/)
    await expect(page.getByRole('tab', { name: 'My Order', exact: true })).toBeVisible()
  })
})

test('the details being changed wait for a customer who comes back, but not for a new order', async ({
  page,
  device,
  sandbox,
}) => {
  await page.goto('/')
  await choosePickupInSheet(page)
  await orderNowInSheet(page)
  await openOrderDetails(page, /Harbourside/i)
  await editRow(page, 'change-pickup-store')
  // Makes the place search fail, which brings up the manual way out of the sheet while an edit is
  // still pending.
  sandbox.drop('/google')
  async function leaveForManualPickup() {
    await page.getByRole('searchbox').fill('Northgate')
    await sheetButton(page, 'Manual Pickup').click()
    await expect(addressSheet(page)).toBeHidden()
  }

  await leaveForManualPickup()
  // Coming back without an order must bring the half-changed details up again.
  await device.pressBack()
  await expect(addressSheet(page)).toBeVisible()

  await leaveForManualPickup()
  await page.getByRole('searchbox').fill('Northgate')
  await page
    .getByRole('button', { name: /^Northgate/i })
    .first()
    .click()
  await orderNow(page)
  await addSides(page, 'Garlic Bread')
  // This time a new order was started from the manual screen, so the pending details belong to
  // nothing and must not cover its menu.
  await expect(addressSheet(page)).toBeHidden()
})

test('the app gets past the splash when the last order cannot be looked up', async ({ page, sandbox }) => {
  await launchAndStartPickup(page)

  // Strikes the lookup of the last order's times during the relaunch. The app must then fall back
  // to the first step of the sheet instead of waiting for an answer.
  sandbox.fail('orderingTimeSlots', { status: 500 })
  await page.reload()
  await expect(sheetButton(page, 'Pick Up')).toBeVisible()
  // Reads only the properties, and accepts others beside the reason, so that further details in
  // the event do not break the test.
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
  // The button's own label is now Japanese, so the choice has taken effect in the sheet without a
  // reload.
  await expect(page.getByTestId('home-scene.language.button')).toHaveText('日本語')
})
