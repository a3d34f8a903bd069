/*
 * Leaves fields out of the backend's answers and checks that the app copes with each gap in a
 * sensible way. CASES pairs an expected outcome with the holes to make, the flags to set and a
 * journey that comes across them, and the loop at the end turns each entry into a test. Flags and
 * holes are set before the journey, which opens the app itself. Afterwards the test demands that
 * no hole was left unmet, that nothing crashed and that no generic error was logged, so a journey
 * must really reach the data it is about.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { loginPage, signInOn } from './support/accountSteps'
import { applyVoucher, basketEntry, basketTotal, openBasket, pressCheckout } from './support/basketSteps'
import { completeCheckout } from './support/checkoutSteps'
import { choosePrediction, deliverySearchFlags, openDeliverySearch } from './support/deliverySearchSteps'
import type { Device } from './support/Device'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import { choosePickupInSheet, HOME_SHEET_FLAGS, orderNowInSheet, sheetButton } from './support/homeSheetSteps'
import { leaveOut } from './support/leaveOut'
import { addFromCard, menuCard, openCategory, openProduct } from './support/menuSteps'
import {
  chooseDeliveryAddress,
  choosePickupStore,
  fillFields,
  openAddressForm,
  orderNow,
  startDeliveryOrder,
  startPickupOrder,
} from './support/orderSteps'

type Case = {
  /** What the backend leaves out. Holes that do not hide each other share a case. */
  holes: string[]
  /**
   * May be left out; the loop then sets no flags.
   */
  flags?: Record<string, boolean>
  /**
   * Starts with no page open, because flags, holes and device settings have to be in place before
   * the app loads.
   */
  journey: (fixtures: { page: Page; device: Device; sandbox: Sandbox }) => Promise<void>
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const banner = (page: Page, name: string) => button(page, `banner offer image for ${name}`)
/**
 * Gives a polling assertion, not a value: the matcher that a caller adds is tried again until the
 * latest basket request fits. Before the first request the value is undefined, which simply does
 * not match yet.
 */
const lastBasketSent = (sandbox: Sandbox) =>
  expect.poll(() => sandbox.requests('validateBasket').at(-1)?.variables?.input)

async function signIn(page: Page, device: Device) {
  await page.goto('/')
  await button(page, 'Sign in').click()
  await signInOn(page, loginPage(device))
}

/**
 * faults.e2e.ts finds a match for this same address, so the refusal here comes from the hole and
 * not from the address.
 */
async function expectNoMatch(page: Page) {
  await openAddressForm(page)
  await fillFields(page, { 'Street Number': '12', Street: 'Wattle Street', Suburb: 'Harbourside' })
  await button(page, 'Find Address').click()
  await expect(page.getByText("We couldn't find that address in our delivery area.")).toBeVisible()
}

/**
 * The country is set before the search opens. The postcode is typed without its hyphen and picked
 * from the predictions with it.
 */
async function openChomes(page: Page, device: Device) {
  await device.set({ country: 'JP', language: 'en-JP' })
  await openDeliverySearch(page)
  await choosePrediction(page, '1000001', '100-0001')
}

/**
 * The keys are the test titles. A hole is written as type and field; an added 'of' limits it to
 * one object, so that its neighbours stay whole and can be checked alongside.
 */
const CASES: Record<string, Case> = {
  'the menu shows what is left of it': {
    holes: [
      'MenuSection.items of Menu.Side.Potato',
      'MenuSection.code',
      'VarietyMenuItemOld.items',
      'VarietyMenuItemOld.media',
      'VoucherMenuItemOld.media',
      'PortionMenuItemOld.media',
      'PortionMenuItemOld.sizes',
      'ProductMenuItemOld.media of SIDE.CHEESYBREAD',
      'ProductMenuItemOld.sizes of SIDE.WINGS',
      'MenuLegendOld.code',
      'Query.offers',
    ],
    // The holes limited to one section or product take single cards away, and the rest of the
    // category has to stay and remain orderable.
    async journey({ page }) {
      await startPickupOrder(page)
      await openCategory(page, 'Sides')
      // Playwright accepts further cards between these three, so this check says what must be
      // there but not what must be gone.
      await expect(page.getByTestId(/\.menuCard$/).filter({ visible: true })).toContainText([
        'Garlic Bread',
        'Hot Wings',
        'Chicken Bites',
      ])
      // The missing cards need this check of their own. It comes after the one above, when the
      // category is known to be on show.
      for (const name of ['Cheesy Garlic Bread', 'Sticky Wings', 'Oven Chips']) {
        await expect(menuCard(page, name)).toHaveCount(0)
      }
      await addFromCard(page, 'Garlic Bread')
      await expect(page.getByText('1 item | $5.00')).toBeVisible()
    },
  },

  'a menu without pages keeps the splash': {
    holes: ['MenuOld.pages'],
    async journey({ page, sandbox }) {
      await startPickupOrder(page)
      // Without this wait the splash could simply be that of a menu still loading. Once the offers
      // have been asked for, the start has got as far as it can be followed from outside.
      await expect.poll(() => sandbox.requests('offers')).not.toEqual([])
      await expect(page.getByTestId('fetching.menu.text')).toBeVisible()
      // The splash must not lock the customer in: the basket can still be opened.
      await openBasket(page)
    },
  },

  'a pizza with nothing to choose from is ordered as it comes': {
    holes: ['IngredientSetOld.ingredients', 'ProductSize.media', 'PortionSize.media', 'IngredientOld.media'],
    async journey({ page }) {
      await startPickupOrder(page)
      await openCategory(page, 'Pizzas')
      await openProduct(page, 'Margherita')
      // The product screen has to open as usual, and just the choices for crust and sauce are
      // gone.
      await expect(button(page, 'Ingredients on this Pizza')).toBeVisible()
      await expect(button(page, /^(Crust|Sauce)/)).toHaveCount(0)
      await button(page, 'Add To Order').click()
      await expect(basketTotal(page)).toHaveText('$14.00')
    },
  },

  'rules without limits give no dips and nine of a topping, whose nameless change is not listed': {
    holes: ['ProductRuleOld.min', 'ProductRuleOld.max', 'ProductRuleOld.maxPerIngredient', 'NameMedia.name'],
    flags: { ExpandEditToppingsByDefault: true },
    // Covers both meanings of a missing limit: the wings offer no options at all, while a topping
    // can be raised up to nine.
    async journey({ page, device, sandbox }) {
      await startPickupOrder(page)
      await openCategory(page, 'Sides')
      await openProduct(page, 'Sticky Wings')
      await expect(button(page, 'Add To Order')).toBeVisible()
      await expect(button(page, /^Option/)).toHaveCount(0)
      await device.pressBack()

      await openCategory(page, 'Pizzas')
      await openProduct(page, 'Margherita')
      const more = button(page, 'Increase Smoked Ham quantity').last()
      // Nine presses take the ham from 0 to 9, which is where the button must become disabled and
      // what the basket request below must carry.
      for (let count = 0; count < 9; count++) await more.press('Enter')
      await expect(more).toBeDisabled()
      await button(page, 'Add To Order').click()

      // The topping has no name but still has its code, so the backend must be told of it although
      // the basket does not list it.
      await lastBasketSent(sandbox).toMatchObject({
        body: { lines: [{ toppings: [{ code: 'HAM', quantity: 9 }] }] },
      })
      await expect(basketTotal(page)).toBeVisible()
      await expect(basketEntry(page, 'Margherita')).not.toContainText('Smoked Ham')
    },
  },

  'a half-and-half is built from nameless parts without codes': {
    holes: ['IngredientMediaOld.name', 'IngredientOld.code', 'ProductMenuItemOld.media of PIZZA.GARDEN'],
    // Both halves are made of pizzas that keep their media. The one that loses it must not keep
    // the others from being chosen.
    async journey({ page, sandbox }) {
      await startPickupOrder(page)
      await openCategory(page, 'Pizzas')
      await openProduct(page, 'Half & Half')
      for (const pizza of ['Margherita', 'Tropical']) {
        await button(page, 'Select Pizza').first().click()
        await page.getByTestId(`half-pizza.${pizza}.touchable`).click()
      }
      await button(page, 'Add To Order').click()
      // Looks at the product code alone, as the ingredients have no codes that could be compared.
      await lastBasketSent(sandbox).toMatchObject({ body: { lines: [{ productCode: 'PIZZA.HALFNHALF' }] } })
    },
  },

  'a product without a name or a size code can be added': {
    holes: ['ProductMediaOld.name', 'ProductSize.code', 'PortionSize.code'],
    async journey({ page }) {
      await startPickupOrder(page)
      await openCategory(page, 'Sides')
      // The cards have no names to be found by, so the first visible button is pressed, whichever
      // product it belongs to.
      await button(page, 'Add').filter({ visible: true }).first().click()
      await expect(page.getByText('1 item | $5.00')).toBeVisible()
    },
  },

  'offers and items that point at nothing are skipped': {
    holes: [
      'OfferItem.linkedItem of SIDE.BITES',
      'OfferItem.linkedItem of DRINK.COLA',
      'OfferItem.linkedItem of DRINK.ORANGE',
      'OfferItem.linkedItem of STUFFED',
      'Offer.items of 105',
      'Offer.disclaimers',
      'OfferMedia.name',
    ],
    flags: { ComboUpsell: true, NativeAppBasketAddOns: true, HardUpsell: true },
    // Walks through the places where offers appear, from the start of the order to the checkout,
    // since a link to nothing could upset any of them.
    async journey({ page }) {
      await startPickupOrder(page, 'Northgate')
      await button(page, /^Special Offers$/i).click()
      // The offer cannot be added, but it must still be possible to decline it and go on.
      await expect(button(page, 'Add to Order')).toBeDisabled()
      await expect(page.getByTestId('terms-and-conditions')).toHaveCount(0)
      await button(page, 'No Thanks').click()

      await openCategory(page, 'Sides')
      await expect(menuCard(page, 'Garlic Bread')).toBeVisible()
      // Checked after a card of the same category is visible, so the banner is absent and not
      // merely late.
      await expect(banner(page, 'Wing It')).toHaveCount(0)

      await openCategory(page, 'Pizzas')
      await openProduct(page, 'Margherita')
      // One box shows both sides: the item whose link is whole is offered, and the cola without
      // one is skipped.
      await expect(page.getByTestId('combo-upsell.product-container')).toContainText('Oven Chips')
      await expect(page.getByTestId('combo-upsell.product-container')).not.toContainText('Cola')
      await expect(page.getByTestId('crust-up-sell-card')).toHaveCount(0)
      await button(page, 'Add To Order').click()

      // `and` asks for elements that have the test id and are buttons too, so other elements with
      // such an id do not count.
      await expect(page.getByTestId(/\.add\.inline\.item$/).and(page.getByRole('button'))).toHaveCount(2)
      await pressCheckout(page)
      // Given a list, toHaveText wants exactly these three checkboxes in this order, so a skipped
      // item cannot leave an empty row behind.
      await expect(page.getByRole('checkbox')).toHaveText([/Cheesy/, /Fondant/, /Chips/])
    },
  },

  'a basket without errors, surcharges or voucher slots is there after a relaunch': {
    holes: [
      'ValidateBasketResult.validationErrors',
      'Basket.surcharges',
      'BasketCoupon.items',
      'BasketCoupon.couponNo',
      'CouponMedia.name',
      'LineMedia.name',
    ],
    flags: { AlcoholRulesRestriction: true, VoucherRedirectToSwapset: true },
    // The first half builds a basket with a voucher out of incomplete answers; the second checks
    // that what was stored of it can be read back and ordered.
    async journey({ page, device }) {
      await startPickupOrder(page)
      await openCategory(page, 'Sides')
      await addFromCard(page, 'Garlic Bread')
      await openBasket(page)
      await applyVoucher(page, 'SAVE20')
      // The voucher takes $1.00 off the $5.00 for the bread, although the answer lacks its number
      // and its name.
      await expect(basketTotal(page)).toHaveText('$4.00')
      await expect(page.getByTestId(/^voucher-name\./)).toHaveCount(0)

      // The app stores its state some time after the change. Reloading before the voucher is in
      // there would test an older basket.
      await expect
        .poll(() => page.evaluate(() => localStorage.getItem('persist:vantarosApplication')))
        .toContain('SAVE20')
      await page.reload()
      await openBasket(page)
      await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
      await pressCheckout(page)
      await completeCheckout(page, device)
    },
  },

  "a voucher's empty slot offers its products, and an error without words shows none": {
    holes: [
      'BasketCouponItem.lines',
      'ValidationError.message',
      'SwapSetProduct.hasSurcharge',
      'SwapSetSize.hasSurcharge',
      'StoreSurcharge.media',
    ],
    flags: { BasketSummaryDetailedPricing: true },
    async journey({ page, sandbox }) {
      await startDeliveryOrder(page)
      await openCategory(page, 'Sides')
      await addFromCard(page, 'Garlic Bread')
      await openBasket(page)
      await expect(page.getByTestId('Surcharges-Main-Container')).toContainText('$4.95')
      await applyVoucher(page, 'NOSUCHCODE')
      // Waits until the code has been sent. The check for a missing error text would otherwise
      // pass before there was anything to report.
      await lastBasketSent(sandbox).toMatchObject({ body: { coupons: [{ code: 'NOSUCHCODE' }] } })
      // $5.00 for the bread and $4.95 of surcharges: the refused voucher changes nothing.
      await expect(basketTotal(page)).toHaveText('$9.95')
      await expect(page.getByTestId('voucher-code-error-text')).toHaveCount(0)

      await applyVoucher(page, 'TWOLARGE')
      // The slot has no lines to count, so it must be treated as empty and lead to the products
      // that can fill it.
      await button(page, /Choose a large pizza/)
        .first()
        .click()
      await expect(menuCard(page, 'Margherita').filter({ visible: true })).toBeVisible()
    },
  },

  'tiles do without pictures, and a basket without lines is empty': {
    holes: ['Basket.lines', 'ValidationError.code', 'Image.url'],
    async journey({ page, sandbox }) {
      await startPickupOrder(page)
      await expect(page.getByTestId('Pizzas.touchableOpacity')).toBeVisible()
      await openBasket(page)
      // An unknown voucher gives the backend an error to report, which is what the hole in
      // ValidationError.code needs in order to be met.
      await applyVoucher(page, 'NOSUCHCODE')
      await lastBasketSent(sandbox).toMatchObject({ body: { coupons: [{ code: 'NOSUCHCODE' }] } })
      // The first tile was there to press, yet nothing was added: missing lines have to read as an
      // empty basket with a total of zero, not as a failure.
      await expect(basketTotal(page)).toHaveText('$0.00')
      await expect(page.getByTestId('empty.basket.text')).toBeVisible()
    },
  },

  'a store that is only a number takes a delivery of any value': {
    holes: [
      'Store.media',
      'Store.priceInfo',
      'Store.features',
      'Store.loyalty',
      'Store.geo',
      'Store.timeZone',
      'Store.storeType',
      'Basket.minimumPrice',
      'OrderingTimeSlots.currentStoreDateTime',
    ],
    flags: { EstimatedDeliveryTimeInOrderTime: true, ShowAlternativeDeliveryStores: true },
    // With no minimum price in the answer, a basket of $5.00 must get through to a placed order.
    async journey({ page, device, sandbox }) {
      await startDeliveryOrder(page)
      await openCategory(page, 'Sides')
      await addFromCard(page, 'Garlic Bread')
      await openBasket(page)
      await pressCheckout(page)
      await completeCheckout(page, device)
      // Read after the whole journey: although the flag for estimates is on, none may be asked for
      // at this store.
      expect(sandbox.requests('preOrderEstimate')).toEqual([])
    },
  },

  'the sheet starts, and starts again, at a nameless store': {
    holes: ['Store.media', 'Store.geo', 'OrderingTimeSlots.dayOfTradeTimeSlots'],
    flags: { ...HOME_SHEET_FLAGS, StartUserJourneyOnMenu: true },
    async journey({ page, device }) {
      // Set before the first load, so that the reload further down does not simply return to the
      // last screen.
      await device.set({ settings: { PERSIST_LAST_ROUTE: 'false' } })
      await page.goto('/')
      await choosePickupInSheet(page)
      await orderNowInSheet(page)
      // The second start depends on what the first one stored, so the reload has to wait for it.
      await expect
        .poll(() => page.evaluate(() => localStorage.getItem('persist:vantarosApplication')))
        .toContain('lastServiceMethod')

      await page.reload()
      // With a nameless store the sheet opens again with its button but without the summary of the
      // order. The store can still be changed from there.
      await expect(sheetButton(page, 'Confirm')).toBeVisible()
      await expect(page.getByTestId('confirm-order-details')).toHaveCount(0)
      await sheetButton(page, 'Change order details').click()
      await expect(page.getByTestId('change-pickup-store')).toBeVisible()
    },
  },

  'an estimate without bounds is unavailable, and a day without slots has no times': {
    holes: [
      'PreOrderEstimate.min',
      'PreOrderEstimate.max',
      'DayOfTradeTimeSlots.timeSlotAvailabilities',
      'StoreMedia.displayAddress',
      'StorePriceInfo.minOrderPricePickup',
      'StorePriceInfo.minOrderPriceDelivery',
    ],
    flags: { EstimatedPickupTimeInOrderTime: true },
    async journey({ page }) {
      await page.goto('/')
      await choosePickupStore(page)
      // Without bounds the app must say that there is no estimate instead of showing an empty or
      // broken range.
      await expect(page.getByText('Sorry, an estimated time is unavailable')).toBeVisible()
      await button(page, 'Order Later').click()
      // The day can be chosen but has nothing to fill the list of times with, so the list is
      // disabled. Ordering for now must still work.
      await expect(page.getByRole('combobox', { name: 'Choose Time' })).toBeDisabled()
      await orderNow(page)
    },
  },

  'slots without a time are not offered': {
    holes: ['TimeSlotAvailability.slotTime', 'TimeSlotAvailability.timeSlotStatus', 'StoreMedia.name'],
    async journey({ page }) {
      await page.goto('/')
      await chooseDeliveryAddress(page)
      await button(page, 'Order Later').click()
      // Here the slots exist but carry no time. The result has to be the same as for a day without
      // slots.
      await expect(page.getByRole('combobox', { name: 'Choose Time' })).toBeDisabled()
      await orderNow(page)
    },
  },

  'a store without locations has no row': {
    holes: ['PickupStore.locations of 1002', 'PickupStore.name of 1007'],
    flags: HOME_SHEET_FLAGS,
    async journey({ page }) {
      await page.goto('/')
      await sheetButton(page, 'Pick Up').click()
      await page.getByRole('searchbox').fill('Harbourside')
      await page.getByTestId('pickup-predictions-list-item-0').click()
      // The row that stays is checked first, which shows that the list has loaded before the other
      // row is found missing.
      await expect(page.getByTestId('pickup-store-list')).toContainText('Showground Road')
      await expect(page.getByTestId('pickup-store-list')).not.toContainText('Station Street')
    },
  },

  'a delivery store that does not load shows the panel of a failure': {
    holes: ['Query.store'],
    flags: deliverySearchFlags('Google'),
    async journey({ page, device }) {
      await openDeliverySearch(page)
      await choosePrediction(page, '12 Lantern', '12 Lantern Parade')
      // `exact` keeps this apart from the longer sentence that the pick-up link brings up below.
      await expect(page.getByText('Something went wrong', { exact: true })).toBeVisible()

      // The same hole is met by a second way in, a link that names its store, which has its own
      // message.
      await device.openLink('vantaros://pickup?storeNo=1001')
      await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible()
    },
  },

  'a store without a number is no store to deliver from': {
    holes: ['Store.storeNo'],
    flags: deliverySearchFlags('Google'),
    async journey({ page }) {
      await openDeliverySearch(page)
      await choosePrediction(page, '12 Lantern', '12 Lantern Parade')
      // A store that arrives without its number counts as a failed load, not as an address outside
      // the delivery area.
      await expect(page.getByText('Something went wrong', { exact: true })).toBeVisible()
    },
  },

  'an address of which nobody says that it can be delivered to is refused': {
    holes: ['DeliveryStoreSearch.canDeliver'],
    flags: deliverySearchFlags('Google'),
    async journey({ page }) {
      await openDeliverySearch(page)
      await choosePrediction(page, '12 Lantern', '12 Lantern Parade')
      // A missing answer is read as no. Unlike a store that does not load, this is a refusal and
      // not an error.
      await expect(page.getByText("We don't deliver there yet")).toBeVisible()
    },
  },

  'a postcode without matches has no chome': {
    holes: ['Query.deliverySearch'],
    flags: deliverySearchFlags('Google', 'ShowPreConfirmAddress'),
    async journey({ page, device }) {
      await openChomes(page, device)
      // A missing result is treated as a search that found nothing, so no error is shown.
      await expect(page.getByText('No Chome Found')).toBeVisible()
    },
  },

  'a chome without a name can still be chosen': {
    holes: ['DeliverySearchResult.media'],
    flags: deliverySearchFlags('Google', 'ShowPreConfirmAddress'),
    async journey({ page, device }) {
      await openChomes(page, device)
      // Chosen by its position, as there is no name to find it by.
      await page.getByTestId(/\.option-0$/).click()
      await orderNow(page)
    },
  },

  'a match without its parts is not offered': {
    holes: ['DeliverySearchResult.rawAddress'],
    // The app is opened first, since expectNoMatch starts from a page that has already loaded.
    journey: ({ page }) => page.goto('/').then(() => expectNoMatch(page)),
  },

  'an address without a store is offered neither as saved nor as a match': {
    holes: ['DeliverySearchResult.storeNo'],
    flags: { customers: true },
    async journey({ page, device, sandbox }) {
      await signIn(page, device)
      // Once for the account's addresses, and once more when they are stored.
      await expect.poll(() => sandbox.requests('deliverySearch').length).toBeGreaterThan(1)
      // The same hole is checked twice, first in the results of a search and then in the list of
      // saved addresses.
      await expectNoMatch(page)
      await device.pressBack()
      await device.pressBack()
      // This button shows that the list of addresses is open, so the saved address is known to be
      // left out and not just late.
      await expect(button(page, 'Add New Address')).toBeVisible()
      await expect(button(page, /12 Wattle Street/)).toHaveCount(0)
    },
  },

  'an account without addresses keeps its stores, and one without a subscription has no card': {
    holes: ['Customer.addresses', 'CustomerLoyalty.subscription'],
    flags: { customers: true, 'loyalty-backend': true },
    async journey({ page, device }) {
      await signIn(page, device)
      await button(page, 'Pick Up').click()
      // The store is there to press without a search, so the missing addresses must not take the
      // account's stores with them.
      await button(page, /^Harbourside/i).click()
      await orderNow(page)
      await openBasket(page)
      // `or` joins both forms of the card, so a count of zero means that neither is shown.
      await expect(page.getByTestId('loyalty.points').or(page.getByTestId('loyalty.redeem'))).toHaveCount(0)
    },
  },

  'a saved address is named by its parts, and a balance without figures is 0': {
    holes: [
      'AccountAddress.displayAddress',
      'LoyaltyBalance.numOfFreePizzas',
      'LoyaltyBalance.pointsToNextFreePizza',
    ],
    flags: { customers: true, 'loyalty-backend': true },
    async journey({ page, device }) {
      await signIn(page, device)
      await button(page, 'Delivery').click()
      // The address has no text of its own for display, so the label must be put together from
      // street number, street and suburb.
      await button(page, /12 Wattle Street Harbourside/).click()
      await orderNow(page)
      await openBasket(page)
      // Both figures are missing, and the text must show 0 rather than a gap.
      await expect(page.getByText('0pts away from a Free Pizza!', { exact: true })).toBeVisible()
    },
  },
}

// A case without flags gets an empty set, so setFlags can be called in the same way for all of
// them.
for (const [outcome, { holes, flags = {}, journey }] of Object.entries(CASES)) {
  test(outcome, async ({ page, device, sandbox }) => {
    sandbox.setFlags(flags)
    // The result is read again after the journey, when it must be empty: a hole still in it was
    // not met, and the case would prove nothing about it.
    const unmet = leaveOut(sandbox, holes)
    await journey({ page, device, sandbox })

    expect([...unmet]).toEqual([])
    expectNoCrash(sandbox)
    // Reduced to the properties, so that a failing test prints what the logged errors said.
    expect(sandbox.events('UBO.MOBILE.Flow.Error.Generic').map(({ properties }) => properties)).toEqual([])
  })
}
