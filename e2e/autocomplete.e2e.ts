/*
 * Walks through the address searches for delivery and pickup, by text, on a map and from the
 * current position, and through the cards and manual forms that take over when a search fails.
 * `pick` types a text and presses the button that answers it, `expectCard` waits for an alert with
 * a given text, and `orderNow` starts the order once an address or a store is chosen. The last
 * tests open their search views from the catalogue page instead of through the app.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './support/fixture'
import { fillFields, orderNow } from './support/orderSteps'

const WATTLE_STREET = { latitude: -33.871, longitude: 151.205 }
const MAP_FLAGS = { AutoCompleteListMapDeliveryAddress: true, AutoCompleteDeliveryDisplayMapListToggle: true }
const CATALOGUE = 'http://localhost:8082/?section='

/**
 * A name given as text matches in part here, so "12 Wattle Street" is enough to find a button with
 * the whole address.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

async function openSearch(page: Page, method: 'Delivery' | 'Pick Up') {
  await page.goto('/')
  await page.getByRole('button', { name: method, exact: true }).click()
}

/**
 * The typed text doubles as the label to look for, as with "12 Wattle". A caller passes
 * `prediction` when the button reads differently, and the first match is taken when there are
 * several.
 */
async function pick(page: Page, text: string, prediction: string | RegExp = text) {
  await page.getByRole('searchbox').fill(text)
  await button(page, prediction).first().click()
}

async function expectCard(page: Page, text: string) {
  await expect(page.getByRole('alert').filter({ hasText: text })).toBeVisible()
}

test.beforeEach(({ sandbox }) => {
  sandbox.setFlags({ AutoCompleteDeliveryAddress: true, AutoCompletePickupAddress: true })
})

test.describe('delivery', () => {
  test('a typed address is completed with its unit and starts the order', async ({ page }) => {
    await openSearch(page, 'Delivery')
    await pick(page, '12 Wattle')

    await expect(page.getByTestId('confirm-address.info')).toContainText('12 Wattle Street')
    await fillFields(page, { 'Unit Number': '3' })
    await button(page, 'Continue').click()
    await orderNow(page)

    // The unit goes before the street number: 3 and 12 become "3/12".
    await expect(button(page, '3/12 Wattle Street, Harbourside NSW 2000')).toBeVisible()
  })

  test('a Dutch street is completed with its number', async ({ page, device }) => {
    await device.set({ country: 'NL', language: 'en-NL' })
    await page.goto('/')
    await button(page, 'Reject all').click()
    await page.getByRole('button', { name: 'Delivery', exact: true }).click()
    await pick(page, 'Lantaarngracht')

    // The street alone is not enough, so the button stays disabled until the number is filled in.
    // Here the number follows the street, as in "Lantaarngracht 14".
    await expect(button(page, 'Continue')).toBeDisabled()
    await fillFields(page, { 'Street Number*': '14' })
    await button(page, 'Continue').click()
    await orderNow(page)
    await expect(button(page, 'Lantaarngracht 14, 1012AB Amsterdam')).toBeVisible()
  })

  test('on the map, a tap moves the address that a search found', async ({ page, sandbox }) => {
    sandbox.setFlags(MAP_FLAGS)
    await openSearch(page, 'Delivery')
    await button(page, 'Show map').click()
    const map = page.getByTestId('delivery-address-map')
    const card = page.getByTestId('delivery-address-map.confirm-address')

    // This spot on the map has no address, so a card says so and the panel for confirming an
    // address stays away.
    await map.click({ position: { x: 120, y: 400 } })
    await expectCard(page, 'No Address Found')
    await button(page, 'Close').click()
    await expect(card).toBeHidden()

    await pick(page, '120 Wattle')
    await expect(card).toContainText('120 Wattle Street')
    const marker = await page.getByTestId('delivery-address-map.marker').boundingBox()
    // The tap lands 10 pixels below the middle of the marker's lower edge. A marker at 100, 200
    // that is 40 wide and 50 high is tapped at 120, 260. Without a marker there is no tap, and the
    // next check fails because the address has not changed.
    if (marker) await page.mouse.click(marker.x + marker.width / 2, marker.y + marker.height + 10)
    // The lookbehind keeps "120 Wattle Street" from passing by its last two digits, so the check
    // waits until the tap has brought a number of one or two digits.
    await expect(card).toContainText(/(?<!\d)\d{1,2} Wattle Street/)

    await button(page, 'Select Address').click()
    await button(page, 'Continue').click()
    await orderNow(page)
  })

  test('the current location needs no typing', async ({ page, sandbox, device }) => {
    sandbox.setFlags({ 'location-services': true })
    // The permission is already granted, so no prompt comes between the search and the position.
    await device.set({ locationPermission: 'granted', position: WATTLE_STREET })
    await openSearch(page, 'Delivery')

    await button(page, /Current Location.*1 Wattle Street/).click()
    await button(page, 'Continue').click()
    await orderNow(page)
  })

  test('each failure has its card, and the cards lead to the manual searches', async ({ page, sandbox }) => {
    await openSearch(page, 'Delivery')

    await pick(page, 'Wattle')
    await expectCard(page, 'includes street number.')

    // This text is typed without a press, because it brings no prediction that could be pressed.
    await page.getByRole('searchbox').fill('The Old Lighthouse, Nowhere Point')
    await expectCard(page, "We can't find that address")

    await pick(page, '5 Quarry')
    await expectCard(page, "We don't deliver there yet")

    // The prediction is still found, and the lookup of the store behind it fails. The sandbox is
    // restored before the next address is tried, or that one would fail in the same way.
    sandbox.fail('deliverySearchStore', { status: 400 })
    await pick(page, '12 Wattle')
    await expectCard(page, 'Something went wrong')
    await button(page, 'Enter address manually').click()
    await expect(button(page, 'Find Address')).toBeVisible()

    sandbox.restore()
    await button(page, 'back').click()
    await pick(page, '5 Dusty Creek')
    await button(page, 'Pick up instead').click()
    await expect(page.getByRole('searchbox', { name: 'Search by Suburb or Postcode' })).toBeVisible()
    await pick(page, 'Fernleigh', /^Fernleigh/i)
  })

  test('predictions that do not fit fall back to the manual form', async ({ page }) => {
    await openSearch(page, 'Delivery')
    // The button to press is not an address but the way to the manual form, hence the separate
    // pattern.
    await pick(page, '12 Lantern', /find your address/)

    await fillFields(page, { 'Street Number': '12', Street: 'Wattle Street', Suburb: 'Harbourside' })
    await button(page, 'Find Address').click()
    await button(page, '12 Wattle Street').click()
    await orderNow(page)
  })
})

test.describe('pickup', () => {
  test('a suburb lists its stores, after a retry when the lookup fails', async ({ page, sandbox }) => {
    sandbox.fail('pickupSearchStore', { status: 400 })
    await openSearch(page, 'Pick Up')
    await pick(page, 'Harbourside')
    await expectCard(page, 'Something went wrong')

    sandbox.restore()
    // Nothing is typed again: the retry has to repeat the lookup for the suburb already picked.
    await button(page, 'Try again').click()
    await button(page, "Vantaro's Harbourside").click()
    await orderNow(page)
  })

  test('a place without a store, and a text without a place, say so', async ({ page }) => {
    await openSearch(page, 'Pick Up')
    await pick(page, 'Farflung')
    await expect(page.getByText('No Store Found')).toBeVisible()
    await button(page, 'Try again').click()
    // The search comes back with its text, so the same prediction is offered once more.
    await expect(button(page, 'Farflung')).toBeVisible()

    await page.getByRole('searchbox').fill('The Old Lighthouse, Nowhere Point')
    await expectCard(page, "We can't find that address")
  })

  test('a text without an answer is none that cannot be found', async ({ page, sandbox }) => {
    const PREDICTIONS = '/google/maps/api/place/autocomplete'
    const card = page.getByRole('alert')
    await openSearch(page, 'Pick Up')
    // Holding the answer back leaves time to see that a search under way shows its progress and
    // not yet a card.
    const slowAnswer = sandbox.hold(PREDICTIONS)
    await page.getByRole('searchbox').fill('Harbourside NSW, near the old market')
    await expect(page.getByRole('progressbar')).toBeVisible()
    await expect(card).toBeHidden()

    sandbox.restore()
    sandbox.drop(PREDICTIONS)
    slowAnswer.release()
    await page.getByRole('searchbox').fill('Harbourside NSW, near the new market')
    // A request that failed says nothing about the place, so the card must not claim that it
    // cannot be found. That card is due only after the retry, which gets a real answer without
    // results.
    await expectCard(page, 'Something went wrong')

    sandbox.restore()
    await button(page, 'Try again').click()
    await expectCard(page, "We can't find that address")
    // One request was held, one was dropped and one came from the retry. A text sent twice, or a
    // retry that the app makes by itself, would raise the count.
    expect(sandbox.requests(PREDICTIONS)).toHaveLength(3)
  })

  test('the position fills the search in; a van keeps its chosen stop', async ({ page, sandbox, device }) => {
    sandbox.setFlags({ 'location-services': true, AutoCompletePickupLocationService: true })
    await device.set({ locationPermission: 'granted', position: WATTLE_STREET })
    await openSearch(page, 'Pick Up')

    await expect(page.getByRole('searchbox')).toHaveValue(/^1 Wattle Street/)
    await button(page, 'Pizza Van').first().click()
    // The stop's id begins with the number of its store, so store 1007 goes with an id that starts
    // with "1007-". Polling covers the time before the first request, when there are no variables
    // to read.
    await expect
      .poll(() => sandbox.requests('store').at(-1)?.variables)
      .toMatchObject({ storeNo: 1007, locationId: expect.stringMatching(/^1007-/) })
  })
})

test.describe('the searches that no route shows', () => {
  test("the package's search works in the app's look", async ({ page, sandbox }) => {
    sandbox.setFlags({
      'DeliveryAddressSearch-UseGoogleAddressProvider': true,
      'DeliveryAddressSearch-MapViewDefaultView': true,
    })
    await page.goto(`${CATALOGUE}delivery-search-view`)
    await pick(page, '5 Dusty Creek')

    await expect(page.getByTestId('google-map')).toBeVisible()
    // The map shows the address first, and the refusal is expected once it is confirmed.
    await page.getByTestId('touchdelivery-search-action-confirm.button').click()
    await expectCard(page, "We don't deliver there yet")
  })

  test('a Dutch street asks for its number', async ({ page, sandbox, device }) => {
    sandbox.setFlags({ AutoCompleteDeliveryAddressUserManualAddressEntry: true })
    await device.set({ country: 'NL' })
    await page.goto(`${CATALOGUE}delivery-search-corrections`)
    await pick(page, 'Lantaarngracht')

    // The field accepts a word, and the refusal comes when the address is selected.
    await fillFields(page, { 'Street Number': 'twelve' })
    await button(page, 'Select Address').click()
    await expectCard(page, 'Street number not recognized')
  })
})
