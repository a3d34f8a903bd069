/*
 * Runs the delivery scene inside the app, from typing or tapping the map to the confirmAddress
 * route. Feature flags passed to `open` choose between list and map and switch manual entry on.
 * The tests then read the chosen address from the store, since the scene itself hands nothing
 * back. Predictions, map taps and camera moves come from shared test helpers.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { expectRoute, pickPrediction, press } from '#test/addressSearch'
import { cameraMoves, tapMap } from '#test/mapView'
import { renderInApp } from '#test/renderInApp'
import { AutoCompleteDeliveryScene } from './AutoCompleteDeliveryScene'

const MANUAL_ENTRY = { AutoCompleteDeliveryAddressUserManualAddressEntry: true }
const ON_MAP = { AutoCompleteDeliveryDefaultMapView: true }
const MAP = 'delivery-address.map.google'
const CANAL = { latitude: 52.374, longitude: 4.895 }

async function open(market: string, flags = {}) {
  const app = await renderInApp(<AutoCompleteDeliveryScene />, {
    market,
    flags,
    otherRoutes: ['confirmAddress'],
  })
  // A function rather than a value, so the store is read when the test asks, after the navigation
  // has happened.
  const found = () => app.store.getState().customerReducer.searchAddress
  return { ...app, found }
}

const fill = async (placeholder: string, text: string) =>
  fireEvent.changeText(await screen.findByPlaceholderText(placeholder), text)

describe('in the list, without manual entry', () => {
  // Without the manual entry flag no correction form can hold the customer up, so picking the
  // prediction has to lead straight on to confirmAddress with a store number found.
  test.each([
    ['NL', 'Lantaarngracht 12', 5001],
    ['BE', 'Lantaarnstraat 12', 3001],
  ])('an address in %s needs no unit number', async (market, text, storeNo) => {
    const { found } = await open(market)
    await pickPrediction(text, /Lantaarn/)

    await expectRoute('confirmAddress')
    expect(found()?.storeNo).toBe(storeNo)
  })

  test('a street without a number is called incomplete, under the search card', async () => {
    await open('NL')
    await pickPrediction('Lantaarngracht', /Lantaarngracht/)

    expect(await screen.findByText(/includes street number\.$/)).toBeVisible()
    // The search field has to stay reachable beside the error, so the customer can type a fuller
    // address.
    expect(screen.getByRole('searchbox')).toBeVisible()
  })
})

describe('the correction form', () => {
  test('waits for the number, has Google confirm it, and takes the addition as typed', async () => {
    const { found } = await open('NL', MANUAL_ENTRY)
    await pickPrediction('Lantaarngracht, 1012AB Amsterdam', /Lantaarngracht/)
    await fill('Addition', 'bis')
    // An addition alone is not enough: the street number is the required entry, so the button
    // stays disabled until that is filled in as well.
    expect(screen.getByRole('button', { name: 'Select Address' })).toBeDisabled()

    await fill('Street Number', '12')
    await press('Select Address')

    await expectRoute('confirmAddress')
    // The number and the addition end up as two separate components, 12 as streetNo and bis as
    // unitNo. `arrayContaining` lets the street, city and other parts be present in any order.
    expect(found()?.addressComponents).toEqual(
      expect.arrayContaining([
        { type: 'streetNo', value: '12' },
        { type: 'unitNo', value: 'bis' },
      ]),
    )
  })

  test('refuses a number that Google does not know', async () => {
    await open('NL', MANUAL_ENTRY)
    await pickPrediction('Lantaarngracht', /Lantaarngracht/)
    // Any text enables the button, so the refusal comes after pressing it and not from the form's
    // own validation.
    await fill('Street Number', 'twelve')
    await press('Select Address')

    expect(await screen.findByText('Street number not recognized')).toBeVisible()
  })

  test('forgets what was typed for an address when another replaces it', async () => {
    // Both flags are needed here: the form to type into, and the map to replace the address
    // without going through the search field.
    const { found } = await open('NL', { ...MANUAL_ENTRY, ...ON_MAP })
    await pickPrediction('Tulpenkade', /Tulpenkade/)
    await fill('Street Number', '99')
    await fill('Addition', 'bis')

    await tapMap(MAP, CANAL)
    await screen.findByText(/Lantaarngracht 1/)
    // The empty field shows that the form for the new address starts afresh instead of inheriting
    // bis.
    expect(screen.getByPlaceholderText('Addition')).toHaveDisplayValue('')
    await press('Select Address')

    await expectRoute('confirmAddress')
    // The number is the 1 of the tapped address, not the 99 typed for Tulpenkade.
    expect(found()?.addressComponents).toContainEqual({ type: 'streetNo', value: '1' })
  })
})

test('the map opens on the market; a tap far from any address keeps its pin and says so', async () => {
  await open('AU', ON_MAP)
  // Waiting for the wide zoom of 4 first makes sure the map has opened on the market before the
  // tap moves the camera.
  await waitFor(() => expect(JSON.stringify(cameraMoves)).toMatch(/"zoom":4\b/))
  const outback = { latitude: -25, longitude: 130 }
  await tapMap(MAP, outback)

  expect(await screen.findByText('No Address Found')).toBeVisible()
  expect(screen.getByTestId(`${MAP}.marker`)).toBeVisible()
  // The pattern matches the serialized moves in order, so a zoom of 19 counts only if it follows
  // the zoom of 4.
  await waitFor(() => expect(JSON.stringify(cameraMoves)).toMatch(/"zoom":4\b.*"zoom":19\b/))

  // After closing the error, a tap near a known address must still work, which shows that the
  // failed pin does not block the next one.
  await press('Close')
  await tapMap(MAP, { latitude: -33.871, longitude: 151.205 })
  await press('Select Address')
  await expectRoute('confirmAddress')
})

test('the tooltip is gone for good once closed', async () => {
  const { store } = await open('AU', { AutoCompleteDeliverySearchToolTip: true })
  await press('Got it')

  await waitFor(() => expect(screen.queryByText('Got it')).toBeNull())
  // The display count in the store is what outlives the component, so it is checked along with the
  // vanished button.
  expect(store.getState().customerReducer.deliverySearchToolTipDisplayCount).toBe(1)
})
