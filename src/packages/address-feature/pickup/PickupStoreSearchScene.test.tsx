/*
 * Drives the pickup search in a rendered sheet, from the typed place to the order time step,
 * against a sandbox whose requests can be made to fail. The cases cover both address providers,
 * repeated store rows, failures and recent stores, and one calls the address formatting directly.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { rootActions } from '#/state/rootActions'
import { renderSheet } from '#test/addressPackage'
import { phone } from '#test/phone'
import { signedInAs } from '#test/renderSignedIn'
import { transformAttributesToDisplayAddress } from '../providers/pickupAddress'

const GOOGLE = { 'PickupStoreSearch-UseGoogleAddressProvider': true }

/**
 * Types the text and presses the first suggestion. The findBy queries wait, because suggestions
 * appear only after a lookup.
 */
async function choosePlace(text: string) {
  fireEvent.changeText(await screen.findByRole('searchbox'), text)
  const suggestion = await screen.findByTestId('pickup-predictions-list-item-0')
  fireEvent.press(within(suggestion).getByRole('button'))
}

test.each(['Google', 'AzureMaps'])(
  'a place from %s leads to its stores, and on to the time',
  async (provider) => {
    const { store, sheet } = await renderSheet('PickupStoreSearchFeature', {
      flags: { [`PickupStoreSearch-Use${provider}AddressProvider`]: true },
    })
    await choosePlace('Harbourside')

    const nearest = await screen.findByTestId('pickup-store-list.option-0')
    // The pattern asks for one decimal, as formatStoreDistance writes it: 1234 metres would read
    // 'Distance 1.2 km'.
    expect(nearest).toHaveTextContent(/Harbourside.*Distance \d+\.\d km/)
    // The van has two pickup points, and each is a row of its own.
    expect(screen.getAllByText('Pizza Van')).toHaveLength(2)

    fireEvent.press(nearest)
    await waitFor(() => expect(sheet.current.currentScene).toBe('TimedOrder'))
    expect(store.getState().currentOrderDetailsReducer.basketHeaderData).toMatchObject({
      serviceMethod: 'Pickup',
      storeNo: 1001,
    })
  },
)

test("a van's stops are rows that React can tell apart", async () => {
  // Rows that share a key are dropped or repeated on a phone, but here only the complaint shows.
  const complaints = jest.spyOn(console, 'error')
  // The spy must be in place before the rows render, or a complaint could be missed.
  await renderSheet('PickupStoreSearchFeature', { flags: GOOGLE })
  await choosePlace('Harbourside')

  expect(await screen.findAllByText('Pizza Van')).toHaveLength(2)
  // React's warning about repeated keys has the words 'same key'. Flattening the calls lets one
  // check cover every argument.
  expect(complaints.mock.calls.flat()).not.toContainEqual(expect.stringContaining('same key'))
  complaints.mockRestore()
})

test('only an empty answer means that no store is near; a failure asks for another try', async () => {
  const { sandbox } = await renderSheet('PickupStoreSearchFeature', { flags: GOOGLE })
  await choosePlace('Farflung')
  // The empty answer offers another area, and pressing the button empties the field.
  fireEvent.press(await screen.findByRole('button', { name: 'Search another area' }))
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('')

  // Now the request itself fails, so the screen must offer a retry and not claim that there is no
  // store.
  sandbox.fail('pickupSearchStore', { status: 500 })
  await choosePlace('Harbourside')
  expect(await screen.findByRole('button', { name: 'Try again' })).toBeOnTheScreen()
  expect(screen.queryByText('No Store Found')).toBeNull()
})

test.each([
  ['AU', 'Manual Pickup'],
  ['TW', /Try again/],
] as const)('a provider failure in %s offers "%s"', async (market, name) => {
  const { sandbox } = await renderSheet('PickupStoreSearchFeature', { flags: GOOGLE, market })
  // Dropped before any text is typed, so the first lookup already fails.
  sandbox.drop('/google')
  fireEvent.changeText(await screen.findByRole('searchbox'), 'Harbourside')

  expect(await screen.findByRole('button', { name })).toBeOnTheScreen()
})

test('recent stores come newest first, without those that are nearby or gone', async () => {
  // Permission and position are set before the sheet renders, since the nearby list depends on
  // them.
  phone.locationPermission = 'granted'
  phone.position = { latitude: -33.871, longitude: 151.205 }
  // The names and addresses are left empty, so the names that the list shows must come from
  // elsewhere.
  const saved = (storeNo: number, lastUsed: number) => ({
    storeNo,
    lastUsed,
    timeZone: '',
    geo: { latitude: 0, longitude: 0 },
    media: { name: '', displayAddress: '' },
  })
  const accounts = { ...saved(1004, 2), saved: true }
  const app = await renderSheet('PickupStoreSearchFeature', {
    flags: { 'PickupStoreSearch-UseCurrentLocation': true, 'location-services': true },
    async prepare({ store, sandbox }) {
      await signedInAs()({ store, sandbox })
      sandbox.state.data.customers[0]!.storeNos = [1004]
      // Newest first, the saved numbers are 1001, 404, 1004 and 1005. The first drops out as
      // nearby and the second as gone, which leaves 1004 and then 1005.
      store.dispatch(rootActions.setSavedStores([saved(1005, 1), saved(404, 3), saved(1001, 4), accounts]))
    },
  })

  await screen.findByTestId('pickup-store-list-nearby')
  await waitFor(() =>
    expect(screen.getByTestId('pickup-store-list-recent')).toHaveTextContent(
      /^Recently SelectedKingsmere.*km.*Westhaven.*km$/i,
    ),
  )

  // Logging out removes 1004, the one marked as saved, while 1005 stays.
  await act(async () => void app.store.dispatch(rootActions.logout.success({})))
  expect(screen.getByTestId('pickup-store-list-recent')).toHaveTextContent(
    /^Recently SelectedWesthaven.*km$/i,
  )
})

test("a language without an address format of its own uses the market's English one", () => {
  const attributes = [
    { name: 'streetNumber', value: '12' },
    { name: 'streetName', value: 'Jalan Pelita' },
  ]
  expect(transformAttributesToDisplayAddress(attributes, 'MY', 'ms')).toBe('12 Jalan Pelita')
})
