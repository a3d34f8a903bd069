/*
 * Runs the delivery search scene inside the app against a sandbox in place of the services behind
 * it. openSearch renders the scene with flags and stored addresses and returns helpers that read
 * the store and count requests; the tests type, press and tap the map, then look at texts, routes,
 * state or logged events. sandbox.fail breaks a named request, while sandbox.hold keeps its
 * answers back until letThrough or release, which lets a test fix the order in which answers
 * arrive.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { setCustomerToken } from '#/services/customer/customerToken'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'
import { renderSheet } from '#test/addressPackage'
import { letThrough } from '#test/letThrough'
import { tapMap } from '#test/mapView'
import { banksiaAvenue, packageAddress, wattleStreet } from '#test/packageAddresses'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { signedInAs } from '#test/renderSignedIn'
import type { Sandbox } from '../../../../../sandbox/createSandbox'
import type { Address } from '../../core/address'
import { mapAddressToStoredCustomerAddress } from '../../core/addressConverters'
import { DeliveryAddressSearchSceneContainer } from './DeliveryAddressSearchSceneContainer'

const OWN_LIST = 'StoreNewModelOfDeliveryAddresses'
const STORE = 'store'
const LOOKUP = 'deliverySearchStore'
const PREDICTIONS = '/google/maps/api/place/autocomplete'
const GEOCODER = '/google/maps/api/geocode'

type AppOptions = NonNullable<Parameters<typeof renderInApp>[1]>

/**
 * Prefixes each name and turns it on, together with the Google provider: ['FallbackToMapView']
 * yields two flags.
 */
const flagsOf = (options: string[]) =>
  Object.fromEntries(
    ['UseGoogleAddressProvider', ...options].map((name) => [`DeliveryAddressSearch-${name}`, true]),
  )

async function openSearch(
  options: string[],
  { stored = [], prepare, market }: AppOptions & { stored?: Address[] } = {},
) {
  const app = await renderInApp(<DeliveryAddressSearchSceneContainer />, {
    market,
    flags: flagsOf(options),
    otherRoutes: ['timedOrder', 'delivery_fallback'],
    // The stored addresses are dispatched before the test's own prepare runs, so what that adds
    // comes on top of them.
    prepare: (prepared) => {
      prepared.store.dispatch(rootActions.setDeliveryAddresses(stored))
      return prepare?.(prepared)
    },
  })
  await screen.findByRole('searchbox')

  return {
    ...app,
    storeNo: () => selectSelectedCurrentStore(app.store.getState())?.storeNo,
    storedList: () => app.store.getState().customerReducer.deliveryAddresses,
    // Waits for an exact count; one request too many, recorded before the check passes, makes it
    // fail.
    asked: (target: string, times = 1) =>
      waitFor(() => expect(app.sandbox.requests(target)).toHaveLength(times)),
  }
}

const see = (text: string | RegExp) => screen.findByText(text)
/**
 * Waits for an enabled button; one that stays disabled fails the test instead of taking a press
 * without effect.
 */
const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }))
const type = (text: string) => fireEvent.changeText(screen.getByRole('searchbox'), text)
const arriveAt = (route: string) => waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(route))

/**
 * The text serves as a pattern for the row's name, so the row may say more than was typed.
 */
async function choose(text: string) {
  type(text)
  await press(new RegExp(text))
}

// Each test holds an answer back, lets something newer happen, and then releases the old answer to
// see that it does not undo the newer state.
describe('a late answer', () => {
  const stored = [wattleStreet({ id: 'a' }), banksiaAvenue({ id: 'b' })]

  test('of the store lookup does not overrule a newer choice', async () => {
    const { sandbox, asked, storeNo } = await openSearch([OWN_LIST], { stored })
    // times: 1 catches the lookup of the first choice alone; the second hold below catches the one
    // that follows, so the two can be released separately.
    const first = sandbox.hold(LOOKUP, { times: 1 })
    await press(/Wattle/)
    await asked(LOOKUP)
    const second = sandbox.hold(LOOKUP)
    await press(/Banksia/)

    await letThrough(first)
    // The old answer is in and the newer one still held, so a store request here could only come
    // from the outdated choice.
    expect(sandbox.requests(STORE)).toHaveLength(0)
    second.release()
    await arriveAt('timedOrder')
    await waitFor(() => expect(storeNo()).toBe(1002))
  })

  test("with an earlier choice's store starts no order", async () => {
    const { sandbox, asked, storeNo } = await openSearch([OWN_LIST], {
      stored: stored.map((address) => ({ ...address, type: 'recent', confirmationStatus: 'Confirmed' })),
    })
    // Here the first lookup goes through and its store is being loaded when the second choice is
    // made, one step later than in the test above.
    const firstStore = sandbox.hold(STORE, { times: 1 })
    await press(/Wattle/)
    await asked(STORE)
    const secondLookup = sandbox.hold(LOOKUP)
    await press(/Banksia/)

    await letThrough(firstStore)
    // Checked before the second lookup is released; afterwards the right store would hide a wrong
    // one set in between.
    expect(storeNo()).toBeUndefined()
    secondLookup.release()
    await arriveAt('timedOrder')
    await waitFor(() => expect(storeNo()).toBe(1002))
  })

  test('for a text that was cleared shows no error', async () => {
    const { sandbox, asked } = await openSearch([])
    // Hold and failure work together: the request waits, and when let through it answers with
    // status 500.
    const held = sandbox.hold(PREDICTIONS)
    sandbox.fail(PREDICTIONS, { status: 500 })
    type('12 Wattle')
    await asked(PREDICTIONS)
    await press('clear')

    await letThrough(held)
    expect(screen.queryByRole('alert')).toBeNull()
  })

  test('of the migration keeps the address that was stored meanwhile, after the search has closed', async () => {
    let held = { release: () => {} }
    const { storedList } = await openSearch([OWN_LIST], {
      prepare: ({ store, sandbox }) => {
        store.dispatch(rootActions.addCustomerAddress(mapAddressToStoredCustomerAddress(banksiaAvenue())))
        // From here the migration of the address added above has to wait, until letThrough below,
        // after the search has closed.
        held = sandbox.hold(GEOCODER)
      },
    })
    await choose('12 Wattle')
    await arriveAt('timedOrder')

    await letThrough(held)
    await waitFor(() => expect(storedList()).toHaveLength(2))
    // The migrated address comes first and the newer one keeps its store number: the late write
    // adds to the list instead of putting back an older copy.
    expect(storedList()).toMatchObject([
      { displayAddress: { title: '3 Banksia Avenue' }, confirmationStatus: 'NotConfirmed' },
      { displayAddress: { title: '12 Wattle Street' }, deliveryStoreNo: 1001 },
    ])
  })

  test.each([
    ['the session has ended', undefined],
    ['another customer has signed in', 'customer-leo'],
  ])("of the migration stores none of the account's addresses once %s", async (_name, nextCustomer) => {
    let held = { release: () => {} }
    const { store, sandbox, storedList } = await openSearch([OWN_LIST], {
      async prepare(app) {
        await signedInAs()(app)
        app.store.dispatch(rootActions.addCustomerAddress(mapAddressToStoredCustomerAddress(banksiaAvenue())))
        held = app.sandbox.hold(GEOCODER)
      },
    })
    act(() => void store.dispatch(rootActions.login(undefined, 'customer-mia')))
    // The recorded requests show that the lookup of the account's address is under way; if the
    // session ended earlier, there would be no late answer to test.
    await waitFor(() => expect(JSON.stringify(sandbox.requests(GEOCODER))).toContain('Wattle'))

    await act(async () => void store.dispatch(rootActions.clearToken()))
    if (nextCustomer) {
      await setCustomerToken(sandbox.tokenFor(nextCustomer))
      act(() => void store.dispatch(rootActions.login(undefined, nextCustomer)))
    }
    await letThrough(held)
    // toMatchObject also compares the length of an array, so the account's Wattle address may not
    // appear beside the one added on the device.
    await waitFor(() =>
      expect(storedList()).toMatchObject([{ displayAddress: { title: '3 Banksia Avenue' } }]),
    )
  })
})

test.each([
  ['a suggestion', '5 Dusty', /5 Dusty Creek/],
  ['a stored address', '', /Wattle/],
])('a pick of %s ends a search that is still waiting for a pause in the typing', async (_name, text, row) => {
  const { sandbox } = await openSearch([OWN_LIST], { stored: [wattleStreet({ id: 'a' })] })
  // A refused delivery keeps the search open with a message, so a search that fires late would
  // show.
  sandbox.fail(LOOKUP, { data: { deliverySearchStore: { canDeliver: false, canNotDeliverCode: null } } })
  type(text)
  await screen.findByRole('button', { name: row })
  // Counted before the last typing, so the search still pending from it would raise the number.
  const searches = sandbox.requests(PREDICTIONS).length
  type('5 Dusty Creek')
  await press(row)
  await see("We don't deliver there yet")

  // Real time has to pass here, for the pause in the typing to end; checking at once would prove
  // nothing.
  await act(() => new Promise((resume) => setTimeout(resume, 800)))
  expect(sandbox.requests(PREDICTIONS)).toHaveLength(searches)
  await see("We don't deliver there yet")
})

test('a store that fails to load is reported, and the search can be tried again', async () => {
  const { sandbox } = await openSearch([])
  sandbox.fail(STORE, { status: 500 })
  await choose('12 Wattle')
  await see('Something went wrong')

  sandbox.restore()
  await choose('14 Wattle')
  await arriveAt('timedOrder')
})

test("a provider's failure is reported with the error's name and message", async () => {
  const { sandbox } = await openSearch([])
  sandbox.fail(PREDICTIONS, { status: 500 })
  type('12 Wattle')
  await see('Something went wrong')

  const [event] = sandbox.events('UBO.MOBILE.Flow.AutoCompleteDelivery.Error.AddressSearchProvider')
  expect(event?.properties.errorObject).toEqual({
    name: 'Error',
    message: 'The place/autocomplete request failed with status 500',
  })
})

test('the report of a malformed answer names the field and leaves out the address in it', async () => {
  const { sandbox } = await openSearch([])
  // structured_formatting is a plain text here where an object is expected, and that text is the
  // address that must not reach the report.
  const prediction = { place_id: 'a', description: '12 Wattle', structured_formatting: '12 Wattle' }
  sandbox.fail(PREDICTIONS, { body: JSON.stringify({ predictions: [prediction] }) })
  type('12 Wattle')
  await see('Something went wrong')

  const [event] = sandbox.events('UBO.MOBILE.Flow.AutoCompleteDelivery.Error.AddressSearchProvider')
  expect(JSON.stringify(event)).toContain('structured_formatting')
  expect(JSON.stringify(event)).not.toContain('Wattle')
})

describe('a failure is reported without the place that the customer looked for:', () => {
  // Covers the street names, coordinates and the start of an address id key in the serialised
  // events.
  const PLACE = /wattle|banksia|latitude|"addressId/i

  // Gets a well-formed geocoder answer for Banksia, to be served later when Wattle is looked up.
  async function otherHouse() {
    const query = 'components=country:AU&key=key&address=3 Banksia Avenue'
    return (await fetch(`http://localhost:4100${GEOCODER}/json?${query}`)).text()
  }

  async function expectReport(sandbox: Sandbox, code: string) {
    const name = `UBO.MOBILE.AutoCompleteDeliverySearch.AutoCompleteDeliverySearch.${code}`
    await waitFor(() => expect(sandbox.events(name)).not.toEqual([]))
    // Looks through all recorded events, not just the expected one, so a place named in a
    // neighbouring report is found too.
    expect(JSON.stringify(sandbox.events())).not.toMatch(PLACE)
    return sandbox.events(name)[0]?.properties
  }

  test('an address of the older form that is not found', async () => {
    const { sandbox } = await openSearch([OWN_LIST], {
      prepare({ store, sandbox: { fail } }) {
        store.dispatch(rootActions.addCustomerAddress(mapAddressToStoredCustomerAddress(banksiaAvenue())))
        // An empty result list is a successful answer without an address, and two reports follow:
        // the line was not found, and the migration failed.
        fail(GEOCODER, { body: JSON.stringify({ results: [] }) })
      },
    })
    await expectReport(sandbox, 'FailedToGetAddressByAddressLine')
    await expectReport(sandbox, 'FailedToMigrateRecentCustomerAddressToDeliveryAddress')
  })

  test('a house for which the map service gives another', async () => {
    const { sandbox } = await openSearch(
      [OWN_LIST, 'ShowPreConfirmAddress', 'TriggerConfirmationForNotConfirmedAddress'],
      { stored: [wattleStreet({ id: 'a' })] },
    )
    // The answer is well formed but for house 3 instead of 12, so the mismatch must show up as
    // streetNumber.
    sandbox.fail(GEOCODER, { body: await otherHouse() })
    await press(/Wattle/)
    await press('Select Address')
    const report = await expectReport(sandbox, 'FailedFindMatchingAddressFromSearchProvider')
    expect(report?.invalidAttributes).toContain('streetNumber')
  })

  test('a point of the map', async () => {
    const { sandbox } = await openSearch(['MapViewDefaultView'])
    await choose('12 Wattle')
    await see('Deliver Here')
    sandbox.fail(GEOCODER, { status: 500 })
    await tapMap('google-map', { latitude: -33.891, longitude: 151.221 })
    await expectReport(sandbox, 'FailedToGetAddressByGeolocationUsingMap')
  })

  test('the position of the device', async () => {
    phone.locationPermission = 'granted'
    const { sandbox } = await openSearch([], {
      prepare: (app) => {
        app.sandbox.setFlags({ AutoCompleteCurrentLocation: true, 'location-services': true })
        app.sandbox.fail(GEOCODER, { status: 500 })
      },
    })
    await expectReport(sandbox, 'FailedToGetAddressByGeolocation')
  })

  test('a suggestion', async () => {
    const { sandbox } = await openSearch([])
    // The predictions still work, so a row can be pressed; the failure comes with the details of
    // the pick.
    sandbox.fail('/google/maps/api/place/details', { status: 500 })
    await choose('12 Wattle')
    await expectReport(sandbox, 'FailedToGetAddressByProviderAddressId')
  })
})

// With the flag on, a press on the stored address leads to the confirm card, and confirming
// updates the entry under its own id instead of adding a second.
test('a stored address that never met the confirm card is confirmed first', async () => {
  const { storedList } = await openSearch([OWN_LIST, 'TriggerConfirmationForNotConfirmedAddress'], {
    stored: [wattleStreet({ id: 'a' })],
  })
  await press(/Wattle/)
  await press('Select Address')
  await arriveAt('timedOrder')
  expect(storedList()).toMatchObject([{ id: 'a', confirmationStatus: 'Confirmed' }])
})

test.each([
  [
    'SG',
    { houseNumber: '21', streetName: 'Orchid Rise', cityState: 'Singapore', postcode: '238802' },
    { latitude: 1.306, longitude: 103.829 },
  ],
  [
    'MY',
    { buildingName: 'Menara', streetNumber: '7', streetName: 'Jalan Pelita', postcode: '50450' },
    { latitude: 3.157, longitude: 101.711 },
  ],
])(
  'in %s a stored address that is confirmed as it is keeps its floor and unit',
  async (market, street, geo) => {
    const flat = packageAddress(
      market,
      { ...street, floorNumber: '5', unitNumber: '12' },
      { geoLocation: geo },
    )
    const { store, storedList } = await openSearch(
      [OWN_LIST, 'TriggerConfirmationForNotConfirmedAddress', 'ShowAdditionalFieldsOnConfirmAddress'],
      { stored: [{ ...flat, id: 'a' }], market },
    )
    await press(new RegExp(street.streetName))
    if (market === 'MY') {
      fireEvent.press(await screen.findByRole('combobox'))
      await press(/^Non-landed/)
    }
    await press('Select Address')
    await arriveAt('timedOrder')

    // The whole list is compared, so a dropped, added or reordered attribute fails; the order then
    // gets floor and unit under its own names.
    expect(storedList()[0]?.attributes).toEqual(flat.attributes)
    expect(store.getState().basketReducer.selectedDeliveryAddress?.customerAddress).toMatchObject({
      floorNo: '5',
      unitNo: '12',
    })
  },
)

test('in the sheet, going back from the confirm card empties the box', async () => {
  const { sheet } = await renderSheet('Delivery', {
    flags: flagsOf(['ShowAdditionalFieldsOnConfirmAddress']),
  })
  await screen.findByRole('searchbox')
  await choose('12 Wattle')
  await see('Confirm Address')

  act(() => sheet.current.back?.())
  expect(await screen.findByRole('searchbox')).toHaveDisplayValue('')
})

describe('the fallback button', () => {
  test('leads to the classic search', async () => {
    await openSearch([])
    type('nothing that any map has ever heard of')
    await see("We can't find that address")
    await press('Enter address manually')
    await arriveAt('delivery_fallback')
  })

  test('by flag comes only a moment after a text without results', async () => {
    await openSearch(['ShowFallbackSearchWhenNoResults'])
    type('zzzzz')
    // The hint comes first and the button later; the check in between fails if the two appear
    // together.
    await see('Keep typing to see matching addresses.')
    expect(screen.queryByText('Enter address manually')).toBeNull()
    await see('Enter address manually')
  })

  test('reopens a confirmed address on the map', async () => {
    const { sandbox } = await openSearch(['FallbackToMapView', 'ShowAdditionalFieldsOnConfirmAddress'])
    // The store lookup fails after the address is confirmed, which brings up the fallback button
    // with the address still known.
    sandbox.fail(LOOKUP, { status: 500 })
    await choose('12 Wattle')
    await press('Select Address')
    await press('Enter address manually')

    await see('Deliver Here')
    // The button is enabled because the confirmed address came along to the map; no tap on the map
    // is needed.
    await waitFor(() => expect(screen.getByRole('button', { name: 'Select Address' })).toBeEnabled())
  })
})

describe('a tap on the map where there is no address', () => {
  async function tapTheSea(...options: string[]) {
    await openSearch(['MapViewDefaultView', ...options])
    await choose('12 Wattle')
    await see('Deliver Here')
    await tapMap('google-map', { latitude: -35, longitude: 155 })
  }

  test('drops the selection', async () => {
    await tapTheSea()
    await see('No Address Found')
    expect(screen.queryByText('Select Address')).toBeNull()
  })

  test('asks for the whole address when free text is allowed', async () => {
    await tapTheSea('FallbackToFreeText')
    // blankAddress has no attributes, so the street is empty and confirming stays blocked.
    expect(await screen.findByPlaceholderText('Street name*')).toHaveDisplayValue('')
    expect(screen.getByRole('button', { name: 'Select Address' })).toBeDisabled()
  })
})

test('of two taps on the map the later one counts', async () => {
  const { sandbox, asked } = await openSearch(['MapViewDefaultView'])
  await choose('12 Wattle')
  await see('Deliver Here')
  // Holds the first tap's answer alone; the second is answered and shown before the first is let
  // through.
  const held = sandbox.hold(GEOCODER, { times: 1 })
  await tapMap('google-map', { latitude: -33.891, longitude: 151.221 })
  await asked(GEOCODER)
  await tapMap('google-map', { latitude: -33.881, longitude: 151.261 })
  await see(/Cobble Street/)

  await letThrough(held)
  await see(/Cobble Street/)
})

test('typing after a failed tap on the map drops the address that was selected before', async () => {
  const { sandbox } = await openSearch(['MapViewDefaultView'])
  await choose('12 Wattle')
  await see('Deliver Here')
  // A failure other than a missing address emits no change of the selection, so it is the typing
  // that has to clear it.
  sandbox.fail(GEOCODER, { status: 500 })
  await tapMap('google-map', { latitude: -33.872, longitude: 151.205 })
  await see('Something went wrong')

  type('3 Cobble')
  await see('3 Cobble Street')
  expect(screen.queryByText('Select Address')).toBeNull()
})

test('outside Japan the first details are asked for without chomes', async () => {
  const { sandbox } = await openSearch(['ShowPreConfirmAddress'], { market: 'NL' })
  await choose('Lantaarngracht')
  await screen.findByTestId('delivery-search-action-pre-confirm.info')
  await letThrough(sandbox.hold('deliverySearch'))

  expect(sandbox.requests('deliverySearch')).toEqual([])
  expect(screen.queryByText('Or Select Your Chome')).toBeNull()
})

describe('in Japan', () => {
  // Leaves the test at the details of a Japanese postcode, typed without its hyphen, and returns a
  // function that reads the order's address when called.
  async function openPostcode(...options: string[]) {
    const { store } = await openSearch(['ShowPreConfirmAddress', ...options], { market: 'JP' })
    type('1000001')
    await press(/100-0001/)
    return () => store.getState().basketReducer.selectedDeliveryAddress?.customerAddress
  }

  const enter = async (field: RegExp, text: string) =>
    fireEvent.changeText(await screen.findByLabelText(field), text)

  test('a chosen chome takes the place of a street that was refused', async () => {
    const orderAddress = await openPostcode()
    await enter(/1-2-3/, '9-8-7')
    await press('Continue')
    await see('Something went wrong')
    await press(/灯町2丁目/)
    await arriveAt('timedOrder')
    // toEqual rather than toMatchObject: a street number left over from the refused 9-8-7 would
    // fail the test.
    expect(orderAddress()).toEqual({
      streetName: '灯町2-',
      suburb: '千代田区',
      state: '東京都',
      postCode: '100-0001',
    })
  })

  test('the number of a flat is not taken for that of its street', async () => {
    const orderAddress = await openPostcode('ShowAdditionalFieldsOnConfirmAddress')
    await enter(/1-2-3/, '2-4-9')
    await press('Continue')
    await enter(/Apartment/, '301')
    await press('Select Address')
    await arriveAt('timedOrder')
    // 2-4-9 is split after its first number: the chome goes with the street name and 4-9 becomes
    // the street number, while 301 stays in the unit.
    expect(orderAddress()).toMatchObject({ streetName: '灯町2-', streetNo: '4-9', unitNo: '301' })
  })
})

test('an incomplete stored address names what it lacks', async () => {
  await openSearch([OWN_LIST, 'TriggerConfirmationForNotConfirmedAddress'], {
    stored: [wattleStreet({}, { streetNumber: undefined, postcode: undefined })],
  })
  await press(/Wattle/)
  // The pattern is tied to the end of the message, so a further missing part named after these two
  // would fail.
  await see(/includes Street number and Postcode\.$/)
})
