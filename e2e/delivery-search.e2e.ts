/*
 * Orders through the delivery search, where a customer types, picks a prediction and, depending on
 * flags and market, confirms or completes the address. Flags and device settings go in before the
 * search is opened, and most flows end in expectOrderTo, which judges the result by the basket
 * sent to the backend, not by the text on screen. Some tests hold or fail sandbox requests, so
 * that answers arrive late, in a chosen order or not at all.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { choosePrediction, deliverySearchFlags, openDeliverySearch } from './support/deliverySearchSteps'
import { expect, test } from './support/fixture'
import { chooseDeliveryAddress, fillFields, orderNow } from './support/orderSteps'

const PREDICTIONS = '/google/maps/api/place/autocomplete'

const DETAILS = '/google/maps/api/place/details'

/**
 * A string matches any part of a name and ignores case, so short names will do. For Delivery the
 * tests ask for an exact match instead.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

const selectAddress = (page: Page) => button(page, 'Select Address').click()

/** Starts the order and checks, in the basket that the backend is asked to price, where it goes. */
async function expectOrderTo(page: Page, sandbox: Sandbox, storeNo: number, ...addressParts: string[]) {
  await orderNow(page)
  // Reads the latest request at each call. JSON.stringify gives undefined while no basket has been
  // sent, and the empty string replaces it so that polling goes on with a text to search.
  const basket = () => JSON.stringify(sandbox.requests('validateBasket').at(-1)?.variables) ?? ''
  await expect.poll(basket).toContain(`"storeNo":${storeNo}`)
  // Parts are looked up in the raw JSON text, so a caller that wants a whole value includes the
  // quotes: "12" is not found in "212", while a bare 12 would be.
  for (const part of addressParts) expect(basket()).toContain(part)
}

for (const provider of ['Google', 'AzureMaps'] as const) {
  test(`an address found with ${provider} becomes the order's address`, async ({ page, sandbox }) => {
    sandbox.setFlags(deliverySearchFlags(provider))
    await openDeliverySearch(page)
    await choosePrediction(page, '12 Lantern', '12 Lantern Parade')
    await expectOrderTo(page, sandbox, 1001, '"12"', 'Lantern Parade')
  })

  test(`the pin is moved to another house on the ${provider} map`, async ({ page, sandbox, device }) => {
    sandbox.setFlags(deliverySearchFlags(provider, 'MapViewDefaultView'))
    await openDeliverySearch(page)
    await choosePrediction(page, '212 Wattle')
    const address = page.getByTestId('delivery-search-action-confirm.info')
    await expect(address).toContainText('212 Wattle Street')

    const azure = device.webView('azure-map')
    const isGoogle = provider === 'Google'
    // The Azure map is reached through a web view, the Google one in the page itself. The wait
    // that follows measures the pin's horizontal centre, and precision -1 accepts anything less
    // than 5 pixels from 195.
    const pin = isGoogle
      ? page.getByText('Deliver Here')
      : azure.getByRole('img', { name: 'Delivery Marker' })
    // The camera has arrived once the pin is in the middle.
    await expect
      .poll(() => pin.boundingBox().then((box) => box && box.x + box.width / 2))
      .toBeCloseTo(195, -1)
    await (isGoogle ? page.getByTestId('google-map') : azure.locator('#map')).click({
      position: { x: 80, y: 200 },
    })
    // The old number 212 has three digits and cannot match this anchored pattern, so the wait ends
    // only on a new address. parseInt then reads the number at the start of the text, which the
    // basket has to carry.
    await expect(address).toHaveText(/^\d{1,2} Wattle Street/)
    const houseNumber = Number.parseInt(await address.innerText(), 10)

    await selectAddress(page)
    await expectOrderTo(page, sandbox, 1001, `"${houseNumber}"`, 'Wattle Street')
  })
}

test('the address at the current location is offered', async ({ page, sandbox, device }) => {
  sandbox.setFlags({
    ...deliverySearchFlags('Google'),
    AutoCompleteCurrentLocation: true,
    'location-services': true,
  })
  await device.set({ locationPermission: 'granted', position: { latitude: -33.867, longitude: 151.204 } })
  await openDeliverySearch(page)
  await button(page, '1 Lantern Lane').click()
  await expectOrderTo(page, sandbox, 1001, 'Lantern Lane')
})

test('a street without a house number is completed on the confirm card', async ({
  page,
  sandbox,
  device,
}) => {
  sandbox.setFlags(deliverySearchFlags('Google'))
  await device.set({ country: 'DE', language: 'en-DE' })
  await page.goto('/')
  await button(page, 'Reject all').click()
  await page.getByRole('button', { name: 'Delivery', exact: true }).click()
  await choosePrediction(page, 'Laternenweg')
  await expect(button(page, 'Select Address')).toBeDisabled()

  // The blanks within and after the number must be gone from the basket, which is expected to hold
  // 7a.
  await fillFields(page, { 'House no.*': '7 a ' })
  await selectAddress(page)
  await expectOrderTo(page, sandbox, 6001, '"7a"', 'Laternenweg')
})

// typed is what the customer enters, and number is what the basket must hold, quotes included:
// 12bis in France has to become 12 BIS.
for (const [country, street, storeNo, postcode, typed, number] of [
  ['NL', 'Tulpenkade', 5001, '1015CD', '7', '"7"'],
  ['FR', 'Avenue du Basilic', 4001, '75011', '12bis', '"12 BIS"'],
] as const) {
  test(`in ${country} a street takes its postcode from the house`, async ({ page, sandbox, device }) => {
    sandbox.setFlags(deliverySearchFlags('Google', 'ShowPreConfirmAddress'))
    await device.set({ country, language: `en-${country}` })
    await page.goto('/')
    await button(page, 'Reject all').click()
    await page.getByRole('button', { name: 'Delivery', exact: true }).click()
    await choosePrediction(page, street)
    // The card must not show the postcode while the house number is open. The basket has to
    // contain it at the end, although the customer never types it.
    await expect(page.getByTestId('delivery-search-action-pre-confirm.info')).not.toContainText(postcode)
    await page.getByRole('textbox').fill(typed)
    await button(page, 'Continue').click()
    await expectOrderTo(page, sandbox, storeNo, number, street, postcode)
  })
}

test('on the map, a Dutch street is completed with the number and the postcode', async ({
  page,
  sandbox,
  device,
}) => {
  sandbox.setFlags(deliverySearchFlags('Google', 'MapViewDefaultView'))
  await device.set({ country: 'NL', language: 'en-NL' })
  await page.goto('/')
  await button(page, 'Reject all').click()
  await page.getByRole('button', { name: 'Delivery', exact: true }).click()
  await choosePrediction(page, 'Tulpenkade')
  await fillFields(page, { 'House no.*': '7', 'Postcode*': '1015 CD' })
  await selectAddress(page)
  await expectOrderTo(page, sandbox, 5001, '"7"', 'Tulpenkade', '1015CD')
})

test.describe('in Japan', () => {
  test.beforeEach(async ({ page, sandbox, device }) => {
    sandbox.setFlags(deliverySearchFlags('Google', 'ShowPreConfirmAddress'))
    await device.set({ country: 'JP', language: 'en-JP' })
    await openDeliverySearch(page)
    await choosePrediction(page, '１０００００１', '100-0001')
  })

  test('the postcode is followed by chome, block and house', async ({ page, sandbox }) => {
    // Wide characters have to be normalised: the ４ー９ after the chome is expected in the basket as
    // 4-9.
    await page.getByRole('textbox').fill('２丁目４ー９')
    await button(page, 'Continue').click()
    await expectOrderTo(page, sandbox, 7001, '4-9', '100-0001')
  })

  test('a chome of the postcode can be chosen instead', async ({ page, sandbox }) => {
    await button(page, '灯町2丁目').click()
    await expectOrderTo(page, sandbox, 7001, '35.687', '"street":"灯町2-"')
  })
})

test('in Taiwan the floor is written in its local form', async ({ page, sandbox, device }) => {
  sandbox.setFlags(deliverySearchFlags('AzureMaps', 'ShowAdditionalFieldsOnConfirmAddress'))
  await device.set({ country: 'TW', language: 'en-TW' })
  await openDeliverySearch(page)
  await choosePrediction(page, '燈籠路5號', /燈籠路/)
  await fillFields(page, { Floor: '3 ' })
  await selectAddress(page)
  await expectOrderTo(page, sandbox, 8001, '3 floor', '燈籠路')
})

test('in Malaysia a flat needs its building', async ({ page, sandbox, device }) => {
  sandbox.setFlags(deliverySearchFlags('Google', 'ShowAdditionalFieldsOnConfirmAddress'))
  await device.set({ country: 'MY', language: 'en-MY' })
  await openDeliverySearch(page)
  await choosePrediction(page, '12 Jalan Pelita', /Jalan Pelita/)
  await page.getByRole('combobox').click()
  await button(page, 'Non-landed').click()
  await expect(button(page, 'Select Address')).toBeDisabled()

  await fillFields(page, { 'Building name*': 'Menara Pelita', Block: 'C', Floor: '3', Unit: '12' })
  await selectAddress(page)
  // Block, floor and unit are joined by slashes in that order, so C, 3 and 12 give C/3/12.
  await expectOrderTo(page, sandbox, 9501, 'Menara Pelita', '"unitNo":"C/3/12"')
})

test('an address outside the delivery area leads to pickup', async ({ page, sandbox }) => {
  sandbox.setFlags(deliverySearchFlags('Google'))
  await openDeliverySearch(page)
  await choosePrediction(page, '5 Dusty Creek')
  await expect(page.getByRole('alert')).toContainText("We don't deliver there yet")

  await button(page, 'Pick up instead').click()
  await expect(page.getByRole('searchbox', { name: 'Search by Suburb or Postcode' })).toBeVisible()
  await choosePrediction(page, 'Harbourside', /^Harbourside/i)
  await expect(button(page, 'Order Now')).toBeVisible()
})

test('a provider failure is shown, and the next search goes through', async ({ page, sandbox }) => {
  sandbox.setFlags(deliverySearchFlags('Google'))
  sandbox.fail(PREDICTIONS, { status: 500 }, { times: 1 })
  await openDeliverySearch(page)
  await page.getByRole('searchbox').fill('12 Wat')
  await expect(page.getByRole('alert')).toContainText('Something went wrong')

  await choosePrediction(page, '12 Wattle')
  await expectOrderTo(page, sandbox, 1001, 'Wattle Street')
})

test('a slow answer does not replace the predictions for a newer text', async ({ page, sandbox }) => {
  sandbox.setFlags(deliverySearchFlags('Google'))
  const slow = sandbox.hold(PREDICTIONS, { times: 1 })
  await openDeliverySearch(page)
  await page.getByRole('searchbox').fill('12 Lantern')
  // The first request has to be under way and held before the text changes; otherwise the hold
  // could catch the request for Wattle.
  await expect.poll(() => sandbox.requests(PREDICTIONS)).toHaveLength(1)
  await page.getByRole('searchbox').fill('12 Wattle')
  await expect(button(page, '12 Wattle Street')).toBeVisible()

  // The listener is set up before the release, as the event could otherwise pass unseen. Awaiting
  // it makes sure that the old answer has arrived before the click relies on the newer
  // predictions.
  const answered = page.waitForEvent('requestfinished', (request) => request.url().includes('Lantern'))
  slow.release()
  await answered
  await button(page, '12 Wattle Street').click()
  await expectOrderTo(page, sandbox, 1001, 'Wattle Street')
})

// A pick waits for all three of these requests, so the test is repeated with a different one held
// back.
for (const step of [DETAILS, 'deliverySearchStore', 'store']) {
  test(`a pick that waits for ${step} shows it, and ends when the customer types or leaves`, async ({
    page,
    sandbox,
  }) => {
    sandbox.setFlags(deliverySearchFlags('Google'))
    async function pickSlowly(text: string) {
      // The step may have been requested earlier, so the wait is for one more than before: after
      // one request, for a total of two. The hold takes a single answer, which leaves later
      // requests free to go through.
      const asked = sandbox.requests(step).length
      const held = sandbox.hold(step, { times: 1 })
      await choosePrediction(page, text)
      await expect.poll(() => sandbox.requests(step)).toHaveLength(asked + 1)
      await expect(page.getByRole('progressbar')).toBeVisible()
      await expect(page.getByText('Keep typing')).toBeHidden()
      return held
    }

    await openDeliverySearch(page)
    const retyped = await pickSlowly('3 Cobble')
    await page.getByRole('searchbox').fill('5 Fer')
    // The answer for the abandoned pick comes only now, and must not carry the customer away from
    // the new predictions.
    retyped.release()
    await expect(button(page, '5 Ferry Road')).toBeVisible()

    const left = await pickSlowly('5 Ferry')
    await button(page, 'Enter address manually').click()
    await expect(page.getByRole('textbox', { name: 'Street Number' })).toBeVisible()
    // Released once the customer is on the manual form, where the old pick must no longer take
    // effect. The order for Wattle Street, not Ferry Road, confirms it.
    left.release()
    await fillFields(page, { 'Street Number': '12', Street: 'Wattle Street', Suburb: 'Harbourside' })
    await button(page, 'Find Address').click()
    await button(page, '12 Wattle Street').click()
    await expectOrderTo(page, sandbox, 1001, 'Wattle Street')
  })
}

test('a pick from the map view goes on in the list view that the customer switched to', async ({
  page,
  sandbox,
}) => {
  sandbox.setFlags(
    deliverySearchFlags('Google', 'MapViewDefaultView', 'ProvideMapViewOption', 'ProvideListViewOption'),
  )
  // Without a limit on times, the hold lasts until the release, so the switch of views happens
  // while the pick is still unfinished.
  const details = sandbox.hold(DETAILS)
  await openDeliverySearch(page)
  await choosePrediction(page, '12 Wattle')
  await button(page, 'Switch to list view').click()
  details.release()
  await expectOrderTo(page, sandbox, 1001, 'Wattle Street')
})

test('an address from the classic form is migrated, confirmed and reused', async ({
  page,
  sandbox,
  device,
}) => {
  await device.set({ settings: { PERSIST_LAST_ROUTE: false } })
  await page.goto('/')
  await chooseDeliveryAddress(page)
  // Waits until the address has been persisted before the flags change, since the new search is to
  // find it as the classic form left it.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toContain('Wattle Street')

  sandbox.setFlags(
    deliverySearchFlags(
      'Google',
      'StoreNewModelOfDeliveryAddresses',
      'TriggerConfirmationForNotConfirmedAddress',
    ),
  )
  await openDeliverySearch(page)
  // No text is typed: the stored address is offered by itself, and it goes through the confirm
  // step before the order starts.
  await button(page, '12 Wattle Street').click()
  await selectAddress(page)
  await expectOrderTo(page, sandbox, 1001, 'Wattle Street')
})

test('the additional details of an address are completed in the sheet', async ({ page, sandbox }) => {
  sandbox.setFlags(
    deliverySearchFlags('Google', 'ShowAdditionalFieldsCheckout', 'StoreNewModelOfDeliveryAddresses'),
  )
  await page.goto('http://localhost:8082/?section=address-details')
  await button(page, 'Deliver to Wattle Street').click()
  await button(page, 'Address Details').click()
  // The unit is the added detail, and the summary has to show it once the sheet is confirmed.
  await fillFields(page, { Unit: '4B' })
  await button(page, 'Confirm').click()
  await expect(page.getByTestId('address-details-summary')).toContainText('4B')
})
