/*
 * Enters delivery addresses through the forms of several markets and checks which store and
 * address the app saves for the order. The JOURNEYS table supplies the market, the typing steps
 * and the expected result, and a loop turns its rows into tests that order twice, the second time
 * through the stored address. The saved order is read from localStorage rather than from the
 * screen. The tests after the loop cover picking a market, addresses that are invalid or out of
 * reach, and stored addresses that a new search could confuse with others.
 */
import type { Page } from '@playwright/test'
import mapValues from 'lodash/mapValues'
import * as v from 'valibot'
import type { DeliverySearchResult } from '../src/ordering/addresses/addressRecords'
import { launchSignedIn } from './support/accountSteps'
import { expect, test } from './support/fixture'
import { fillFields, goHome, openAddressForm, orderNow } from './support/orderSteps'

/**
 * launchIn answers the banner only for these markets. One that has a banner but is not listed
 * would start with the dialog still open.
 */
const MARKETS_WITH_CONSENT_BANNER = ['BE', 'FR', 'NL', 'DE']

const press = (page: Page, name: string) => page.getByRole('button', { name }).click()

async function launchIn(page: Page, market: string) {
  // An init script runs before the app's own scripts on every load of the page, so the first start
  // already finds the market, and a reload finds it again.
  await page.addInitScript((code) => {
    localStorage.setItem('USER_COUNTRY', code)
    localStorage.setItem('USER_LANGUAGE', 'en')
  }, market)
  await page.goto('/')
  if (MARKETS_WITH_CONSENT_BANNER.includes(market)) await press(page, 'Accept all')
}

async function findAndPick(page: Page, result: string) {
  await press(page, 'Find Address')
  await press(page, result)
}

/**
 * Returns a function rather than acting at once, because the table of journeys is built before
 * there is a page to type into.
 */
const typed = (fields: Record<string, string>, result: string) => async (page: Page) => {
  await fillFields(page, fields)
  await findAndPick(page, result)
}

/** The order as the app would restore it at its next start. */
async function savedOrder(page: Page) {
  const saved = await page.evaluate(() => localStorage.getItem('persist:vantarosApplication'))
  // The saved state is JSON within JSON: an object whose values are strings, each holding one
  // slice. Nothing saved yet gives an empty object, so a polling caller sees a mismatch and tries
  // again instead of failing on null.
  const slices = v.parse(v.record(v.string(), v.string()), JSON.parse(saved ?? '{}'))
  return mapValues(slices, (slice): unknown => JSON.parse(slice))
}

/**
 * typing is a suffix for the test title and has to differ where a market has two rows, since
 * Playwright rejects duplicate titles. address lists just the fields to be compared, and enter has
 * to stop where the order can be started.
 */
type Journey = {
  market: string
  typing?: string
  storeNo: number
  address: object
  enter: (page: Page) => Promise<void>
}

const JOURNEYS: Journey[] = [
  {
    market: 'AU',
    storeNo: 1001,
    address: {
      unitNo: '3',
      streetNo: '12',
      streetName: 'Lantern Parade',
      suburb: 'Harbourside',
      postCode: '2000',
    },
    enter: typed(
      { 'Unit Number': '3', 'Street Number': '12', Street: 'Lantern', Suburb: 'Harbourside' },
      '3/12 Lantern Parade',
    ),
  },
  {
    market: 'AU',
    typing: ', typed with the blanks that a keyboard leaves',
    storeNo: 1001,
    address: { unitNo: '3', streetNo: '12', streetName: 'Wattle Street' },
    enter: typed(
      {
        'Unit Number': '3 ',
        'Street Number': '12 ',
        Street: 'Wattle ',
        Suburb: 'Harbourside ',
        'Post Code': '2000 ',
      },
      '3/12 Wattle Street',
    ),
  },
  {
    market: 'NZ',
    storeNo: 2001,
    address: { streetNo: '5', streetName: 'Kowhai Street', suburb: 'Tidewater', postCode: '1010' },
    enter: typed(
      { 'Street Number': '5', Street: 'Kowhai', Suburb: 'Tidewater', 'Post Code': '1010' },
      '5 Kowhai Street',
    ),
  },
  {
    market: 'TW',
    storeNo: 8001,
    address: { streetNo: '9', streetName: '燈籠路', suburb: '中正區', postCode: '100' },
    enter: typed({ 'Street Number': '9', Street: '燈籠路', Suburb: '中正區' }, '9 燈籠路'),
  },
  {
    market: 'NL',
    storeNo: 5001,
    address: { unitNo: 'B', streetNo: '14', streetName: 'Lantaarngracht', postCode: '1012AB' },
    enter: typed({ 'Post Code': '1012ab', 'Street Number': '14', 'Unit Number': 'B' }, 'Lantaarngracht'),
  },
  {
    market: 'DE',
    storeNo: 6001,
    address: { streetNo: '7a', streetName: 'Laternenweg', suburb: 'Berlin', postCode: '10115' },
    enter: typed({ 'Post Code': '10115', Street: 'Laternenweg', 'Street Number': '7a' }, 'Laternenweg'),
  },
  {
    market: 'BE',
    storeNo: 3001,
    address: {
      unitNo: '2',
      streetNo: '30',
      streetName: 'Lantaarnstraat',
      suburb: 'Brussel',
      postCode: '1000',
    },
    async enter(page) {
      await fillFields(page, { Street: 'Lan' })
      await press(page, 'Lantaarnstraat (Brussel 1000)')
      await fillFields(page, { 'Street Number': '30', Addition: '2' })
      await findAndPick(page, '2/30 Lantaarnstraat')
    },
  },
  {
    market: 'FR',
    storeNo: 4001,
    address: { streetNo: '18', streetName: 'Rue des Lanternes', suburb: 'Paris', postCode: '75011' },
    async enter(page) {
      await fillFields(page, { 'City or Postal Code': 'Par' })
      await press(page, '75011 Paris')
      await fillFields(page, { 'Street Number': '18', Street: 'Lant' })
      await press(page, 'Rue des Lanternes')
      await findAndPick(page, '18 Rue des Lanternes')
    },
  },
  {
    market: 'JP',
    storeNo: 7001,
    address: { streetNo: '4-12', streetName: '灯町2丁目', buildingName: '灯ビル', postCode: '100-0001' },
    // The postcode goes in without its hyphen, as 1000001, and is expected back as 100-0001. Chome
    // 2 comes with the picked street, so the house number field takes only 4-12.
    async enter(page) {
      await fillFields(page, { Postcode: '1000001' })
      await press(page, 'Search')
      const title = page.getByRole('heading', { name: 'Select Address' })
      await expect(title).toHaveCSS('font-family', /^Vantaros/)
      await press(page, '灯町2丁目')
      await fillFields(page, { 'House Number': '4-12', 'Building Name': '灯ビル' })
      await press(page, 'Continue')
    },
  },
  {
    market: 'JP',
    typing: ', typed in wide characters',
    storeNo: 7001,
    address: { streetNo: '4-12', streetName: '灯町2丁目', postCode: '100-0001' },
    // The same address as in the row before, apart from the building. The postal mark and the wide
    // digits have to come out as 100-0001, and ４番１２号 as 4-12.
    async enter(page) {
      await fillFields(page, { Postcode: '〒１００－０００１' })
      await press(page, 'Search')
      await press(page, '灯町2丁目')
      await fillFields(page, { 'House Number': '４番１２号' })
      await press(page, 'Continue')
    },
  },
  {
    market: 'SG',
    storeNo: 9001,
    address: { floorNo: '05', unitNo: '12', streetNo: '8', streetName: 'Lantern Walk', postCode: '238801' },
    async enter(page) {
      await fillFields(page, { Postcode: '238801' })
      await press(page, '8 Lantern Walk')
      await page.getByRole('combobox', { name: 'Address Type' }).selectOption('nonLanded')
      await fillFields(page, { 'Floor Number': '05', 'Unit Number': '12' })
      await press(page, 'Continue')
    },
  },
  {
    market: 'MY',
    storeNo: 9501,
    address: { unitNo: 'A/-/12', streetNo: '3', streetName: 'Jalan Pelita', buildingName: 'Menara Api' },
    // The field labelled Unit Number* carries the 3 that is expected as streetNo. The expected
    // unitNo is composed of several parts, so block A and unit 12, with nothing given between
    // them, make A/-/12.
    async enter(page) {
      await page.getByRole('combobox', { name: 'Address Type' }).selectOption('nonLanded')
      await fillFields(page, {
        'Unit Number*': '3',
        Block: 'A',
        Unit: '12',
        'Street*': 'Pelita',
        'Building Name*': 'Menara Api',
        'Suburb*': 'Kuala Lumpur',
      })
      await findAndPick(page, 'Jalan Pelita')
    },
  },
]

for (const { market, typing = '', storeNo, address, enter } of JOURNEYS) {
  test(`a delivery order starts in ${market}${typing}, and again to the same address`, async ({
    page,
    device,
    sandbox,
  }) => {
    // Serves the first order and the repeat, so both have to reach the same store and address.
    // toMatchObject ignores fields that a row leaves out, such as the suburb in the second row.
    const startOrder = async () => {
      await orderNow(page)
      await expect
        .poll(() => savedOrder(page))
        .toMatchObject({
          currentOrderDetailsReducer: { basketHeaderData: { serviceMethod: 'Delivery', storeNo } },
          basketReducer: { selectedDeliveryAddress: { customerAddress: address } },
        })
    }
    // The search for the stored address first finds a neighbour, whom another store serves.
    sandbox.edit<Record<string, DeliverySearchResult[]>>('deliverySearch', ({ query0 = [] }) => {
      const [found] = query0
      if (!found) return
      // Store 1 appears in no row, so an order that simply took the first result would fail the
      // comparison of storeNo.
      query0.unshift({ ...found, storeNo: 1, rawAddress: { ...found.rawAddress, street: 'Upper Street' } })
    })
    await launchIn(page, market)
    await openAddressForm(page)
    await enter(page)
    await startOrder()

    await goHome(page, device)
    await press(page, 'Delivery')
    await press(page, 'Last address')
    await startOrder()
  })
}

test('a customer from an unserved country has to pick a market, once', async ({ page, device }) => {
  await device.set({ country: 'BR' })
  await page.goto('/')
  const title = page.getByRole('heading', { name: "Find your Vantaro's" })
  await expect(title).toBeVisible()

  await device.pressBack()
  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled()
  await page.getByText('Malaysia').click()
  await page.getByRole('radio', { name: 'Singapore' }).click()
  // The locator has to match exactly one element, so this would also fail if Malaysia were still
  // checked next to Singapore.
  await expect(page.getByRole('radio', { checked: true })).toHaveAccessibleName('Singapore')
  await press(page, 'Continue')
  await expect(title).toBeHidden()

  // After a reload the form opens without the market being picked again, and the sg in its test id
  // shows that the choice was kept.
  await page.reload()
  await openAddressForm(page)
  await expect(page.getByTestId('delivery-address-sg.input.postCode')).toBeVisible()
})

test('an invalid address is not searched, and one out of reach finds nothing', async ({
  page,
  sandbox,
  device,
}) => {
  await launchIn(page, 'AU')
  await openAddressForm(page)
  await fillFields(page, {
    'Street Number': '1',
    Street: 'Dusty Creek Road',
    Suburb: 'Farflung',
    'Post Code': '28800',
  })
  const postCode = page.getByRole('textbox', { name: 'Post Code' })
  await expect(postCode).toHaveAttribute('aria-invalid', 'true')
  // Enter on the field marked invalid must send nothing. The list of requests further down proves
  // it: toMatchObject compares array lengths, so a search for 28800 would add a second entry.
  await postCode.press('Enter')

  await postCode.fill('2880')
  await postCode.press('Enter')
  await expect(page.getByText("We couldn't find that address")).toBeVisible()
  expect(sandbox.requests('addressSearchQuery').map(({ variables }) => variables)).toMatchObject([
    { postCode: '2880' },
  ])

  await device.pressBack()
  await expect(postCode).toHaveValue('2880')
})

test('a flat that is ordered to again stays the same, even if the search finds only a neighbour', async ({
  page,
  device,
  sandbox,
}) => {
  // This search knows houses only, and lists "12 Upper Queen Street" first.
  sandbox.edit<Record<string, DeliverySearchResult[]>>('deliverySearch', (lists) => {
    // With unitNo set to null in the results, the 3 of the flat has to come from what the customer
    // typed.
    for (const { rawAddress } of Object.values(lists).flat()) if (rawAddress) rawAddress.unitNo = null
  })
  const flat = { unitNo: '3', streetNo: '12', streetName: 'Queen Street' }
  const orderedTo = async () => (await savedOrder(page)).basketReducer

  await launchIn(page, 'AU')
  await openAddressForm(page)
  await fillFields(page, {
    'Unit Number': '3',
    'Street Number': '12',
    Street: 'Queen Street',
    Suburb: 'Harbourside',
  })
  await findAndPick(page, '3/12 Queen Street')
  await expect(page.getByRole('button', { name: 'Order Now' })).toBeVisible()
  await expect.poll(orderedTo).toMatchObject({ selectedDeliveryAddress: { customerAddress: flat } })

  // The whole name is compared, so Queen Street goes while Upper Queen Street stays as the
  // neighbour for the repeated search to find.
  sandbox.state.data.streets = sandbox.state.data.streets.filter(({ street }) => street !== 'Queen Street')
  await page.reload()
  await goHome(page, device)
  await press(page, 'Delivery')
  await press(page, 'Last address')
  await orderNow(page)
  await expect.poll(orderedTo).toMatchObject({ selectedDeliveryAddress: { customerAddress: flat } })
})

test('two addresses of an account that read the same are each served by the store of their town', async ({
  page,
  device,
  sandbox,
}) => {
  const { customers, streets } = sandbox.state.data
  const inFernleigh = streets.find(({ suburb }) => suburb === 'Fernleigh')!
  // Gives Fernleigh a Queen Street of its own by copying one of its streets under a new name, so
  // that the street exists in both towns before the app is launched.
  streets.push({ ...inFernleigh, street: 'Queen Street' })
  customers[0]!.addresses = ['Harbourside', 'Fernleigh'].map((suburb) => ({
    address: { streetNo: '12', street: 'Queen Street', suburb, state: 'NSW' },
    displayAddress: '12 Queen Street',
  }))

  await launchSignedIn(page, sandbox)
  for (const [index, town] of ['Harbourside', 'Fernleigh'].entries()) {
    await press(page, 'Delivery')
    // Both buttons have the same name, so the position picks one: 0 is the Harbourside entry and 1
    // the Fernleigh entry, in the order in which the account lists them.
    await page.getByRole('button', { name: '12 Queen Street' }).nth(index).click()
    await expect(page.getByText(`Vantaro's ${town}`)).toBeVisible()
    await goHome(page, device)
  }
})
