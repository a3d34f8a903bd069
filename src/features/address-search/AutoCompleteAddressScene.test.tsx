/*
 * Runs the delivery search screen inside the app against a sandbox of its servers, and checks
 * where it navigates and what it leaves in the state. Many of the tests are about races: one
 * answer is held back, the customer does something else, and the late answer must not undo the
 * later choice. The others cover the flags that skip the confirm screen, recent addresses and the
 * postcodes of Singapore.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { location } from '#/platform/location'
import type { Position } from '#/platform/location/types'
import { navigationRef } from '#/services/routing/navigationRef'
import { rootActions } from '#/state/rootActions'
import { expectRoute, pickPrediction, press, typeSearch } from '#test/addressSearch'
import { letThrough } from '#test/letThrough'
import { cameraMoves, tapMap } from '#test/mapView'
import { phone } from '#test/phone'
import { renderInApp } from '#test/renderInApp'
import { WATTLE_STREET } from '#test/startedOrder'
import { AutoCompleteAddressScene } from './AutoCompleteAddressScene'

/**
 * Both flags are needed to start on the map, since the scene begins with hasMap && opensOnMap.
 */
const ON_MAP = { AutoCompleteListMapDeliveryAddress: true, AutoCompleteDeliveryDefaultMapView: true }
const WATTLE = { latitude: -33.871, longitude: 151.205 }
const CONFIRM_CARD = 'delivery-address-map.confirm-address'
const DETAILS = '/google/maps/api/place/details'
/**
 * A tap here is answered with a refusal to deliver, so a store shown afterwards could come only
 * from an earlier tap.
 */
const FARFLUNG = { latitude: -31.95, longitude: 141.46 }

/**
 * The scene is mounted as the route called subject, which is why tests look for that name when
 * nothing should have been opened. The options are spread last, so a test that gives its own
 * otherRoutes replaces this list.
 */
const open = (options?: Parameters<typeof renderInApp>[1]) =>
  renderInApp(<AutoCompleteAddressScene />, { otherRoutes: ['confirmAddress', 'timedOrder'], ...options })

/** Gives the way to tell the screen where the device is. */
async function openUnlocated(flags = {}) {
  // The executor of a promise runs at once, so find is already the resolver when the scene mounts.
  // One promise serves all calls of currentPosition: a second lookup, after the field is emptied,
  // gets the same position.
  let find = (_position: Position) => {}
  jest.spyOn(location, 'currentPosition').mockReturnValue(new Promise((resolve) => (find = resolve)))
  phone.locationPermission = 'granted'
  await open({ flags: { ...flags, 'location-services': true } })
  return (position: Position) => find(position)
}

test('an address that was typed over while its store was looked up goes nowhere', async () => {
  const { sandbox, store } = await open()
  const held = sandbox.hold('deliverySearchStore')
  await pickPrediction('12 Wattle', /12 Wattle Street/)
  // The request must be on its way before the typing goes on, or there would be no late answer to
  // test.
  await waitFor(() => expect(sandbox.requests('deliverySearchStore')).toHaveLength(1))

  await typeSearch('7 Banksia')
  held.release()

  // Waiting for the new suggestion also gives the released answer time to arrive before the checks
  // that it changed nothing.
  await screen.findByRole('button', { name: /7 Banksia Avenue/ })
  expect(navigationRef.getCurrentRoute()?.name).toBe('subject')
  expect(store.getState().customerReducer.searchAddress).toBeUndefined()
})

test('a pick ends a search that is still waiting for a pause in the typing', async () => {
  await open()
  await typeSearch('Wattl')
  await screen.findByRole('button', { name: /^Wattle Street/ })
  await pickPrediction('Wattle', /^Wattle Street/)
  await screen.findByText('Address is incomplete')

  // Gives a search left over from 'Wattl' 600 ms to start. Had the pick not ended it, its outcome
  // could take the place of the message.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)))
  expect(screen.getByText('Address is incomplete')).toBeOnTheScreen()
})

test('a late answer for an earlier tap does not lend its store to the next one', async () => {
  const { sandbox } = await open({ flags: ON_MAP })
  // Holds the first lookup only, so the second tap is answered straight away and the answer to the
  // first comes last.
  const held = sandbox.hold('deliverySearchStore', { times: 1 })
  await tapMap('delivery-address-map', WATTLE)
  await waitFor(() => expect(sandbox.requests('deliverySearchStore')).toHaveLength(1))
  // The move for the first tap is waited for here, so that the two expected at the end stand for
  // one move per tap.
  await waitFor(() => expect(cameraMoves).toHaveLength(1))

  await tapMap('delivery-address-map', FARFLUNG)
  await screen.findByText("We don't deliver there yet")
  await act(async () => held.release())

  // The card on the map offers this button only when it has a store, so its absence shows that the
  // late store was not taken over.
  expect(screen.queryByText('Select Address')).toBeNull()
  await waitFor(() => expect(cameraMoves).toHaveLength(2))
})

// The texts in before are typed ahead of the position, those in after once it is known. In the
// first row 'W' is in the field when the device is found and is then deleted; in the second the
// field is already empty again by then.
test.each([
  ['while a text is typed', ['W'], ['']],
  ['after the text was deleted', ['W', ''], []],
])('the device’s address is offered once the field is empty, when found %s', async (_case, before, after) => {
  const find = await openUnlocated()
  for (const text of before) await typeSearch(text)
  await letThrough({ release: () => find({ coords: WATTLE }) })
  for (const text of after) await typeSearch(text)

  await press(/Current Location/)
  await expectRoute('confirmAddress')
})

test.each<[string, () => unknown]>([
  ['by its button', () => fireEvent.press(screen.getByTestId('address-search.searchBar.clear'))],
  [
    'by a pick that the customer comes back from',
    async () => {
      // AddressSearch empties the field before it reports the pick, so going back leads to an
      // empty field, just as the clear button does.
      await press(/7 Banksia Avenue/)
      await expectRoute('confirmAddress')
      act(() => navigationRef.goBack())
    },
  ],
])('the device’s address is offered again once the field is emptied %s', async (_case, emptyField) => {
  const find = await openUnlocated()
  await letThrough({ release: () => find({ coords: WATTLE }) })
  await screen.findByRole('button', { name: /Current Location/ })
  await typeSearch('7 Banksia')
  expect(screen.queryByRole('button', { name: /Current Location/ })).toBeNull()

  await emptyField()
  await screen.findByRole('button', { name: /Current Location/ })
})

describe('on the map, what the customer chose last stands', () => {
  const GEOCODER = '/google/maps/api/geocode'
  const tapWattle = () => tapMap('delivery-address-map', WATTLE)
  const pickBanksia = () => pickPrediction('7 Banksia', /7 Banksia Avenue/)

  // Each row gives the request to hold, the first choice, the second choice and the text that must
  // remain. In the first row a tap waits for the geocoder while 7 Banksia is picked, and the card
  // must still read 7 Banksia when the tap is answered. The second row is the reverse, with the
  // place details held.
  test.each([
    ['a tap', GEOCODER, tapWattle, pickBanksia, /7 Banksia/],
    ['a pick', DETAILS, pickBanksia, tapWattle, /Wattle/],
  ])('whenever %s is answered', async (_name, target, chooseFirst, chooseNext, expected) => {
    const { sandbox } = await open({ flags: ON_MAP })
    const held = sandbox.hold(target, { times: 1 })
    await chooseFirst()
    await waitFor(() => expect(sandbox.requests(target)).toHaveLength(1))
    await chooseNext()
    await screen.findByText('Select Address')

    await letThrough(held)
    expect(screen.getByTestId(CONFIRM_CARD)).toHaveTextContent(expected)
  })

  test('whenever the device is found', async () => {
    const find = await openUnlocated(ON_MAP)
    await pickBanksia()
    await screen.findByText('Select Address')

    // The position arrives only now, when the card already shows the picked address.
    await letThrough({ release: () => find({ coords: WATTLE }) })
    expect(screen.getByTestId(CONFIRM_CARD)).toHaveTextContent(/7 Banksia/)
  })
})

test.each(['AutoCompleteDeliveryAddressFieldsHidden', 'AutoCompleteDeliveryAddressFieldsDisplayCheckout'])(
  'with %s a found address skips the confirm screen',
  async (flag) => {
    const { store } = await open({ flags: { [flag]: true } })
    await pickPrediction('12 Wattle', /12 Wattle Street/)

    await expectRoute('timedOrder')
    expect(store.getState().customerReducer.searchAddress?.storeNo).toBe(1001)
    // The store number has to reach the basket as well as the searched address.
    expect(store.getState().basketReducer.selectedDeliveryAddress).toMatchObject({
      storeNo: 1001,
      saved: false,
    })
  },
)

test('a recent address goes straight to the order time', async () => {
  const { sandbox } = await open({
    prepare: ({ store }) => store.dispatch(rootActions.addCustomerStoredAddresses([WATTLE_STREET])),
  })
  await press(/12 Wattle Street/i)

  await expectRoute('timedOrder')
  // A recent address is taken as it is stored, without a lookup of its store.
  expect(sandbox.requests('deliverySearchStore')).toEqual([])
})

test('Singapore searches only for a whole postcode, and an emptied field keeps what is typed next', async () => {
  const { sandbox } = await open({ market: 'SG' })
  // Neither '238' nor '23880a' is a whole postcode of six digits, so neither may be searched. '238
  // 801 ' is one once its spaces are ignored. The single request expected at the end therefore
  // also proves that the earlier texts sent none.
  for (const text of ['', '238', '23880a']) await typeSearch(text)
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)))
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('23880a')

  await typeSearch('238 801 ')
  await waitFor(() => expect(sandbox.requests('/google/maps/api/place/autocomplete')).toHaveLength(1))
})
