/*
 * Checks the markers that the map hook produces: when the delivery pin can be moved, and how the
 * candidates of a position search appear beside it.
 */
import { act } from '@testing-library/react-native'
import noop from 'lodash/noop'
import { renderAddressHook } from '#test/addressPackage'
import { wattleStreet } from '#test/packageAddresses'
import type { LocatedAddress } from '../position/useFindAddressByGeolocation'
import { useDeliverySearchMapComponent } from './useDeliverySearchMapComponent'

async function markersFor(deliveryAddress: LocatedAddress, platform?: 'web') {
  const search = { deliveryAddress, deliveryAddressChange: noop, awaitPick: noop, setCurrentError: noop }
  const { result } = await renderAddressHook(
    () => useDeliverySearchMapComponent({ ...search, viewMode: 'Map' }),
    { platform },
  )
  // The hook withholds the address until the map has loaded, so without this call the list of
  // markers would be empty.
  act(() => result.current.onMapLoad())
  return result.current.markerLocations
}

// An undefined platform leaves the choice to the test helper, and there the pin is expected to
// stay fixed.
test.each([
  [undefined, false],
  ['web', true],
] as const)('on the platform %s, the pin is moveable: %s', async (platform, moveable) => {
  expect(await markersFor(wattleStreet(), platform)).toMatchObject([{ moveable }])
})

test('the candidates of a position search are marked, and the map stays on the pin', async () => {
  const debugMarkerLocation = {
    chosenMarkerLocation: { latitude: 1, longitude: 1 },
    otherMarkerLocations: [{ latitude: 2, longitude: 2 }],
  }

  // toMatchObject also compares the length of an array, so an extra marker would fail the test.
  // The chosen candidate comes last because buildDebugMarkers appends it after the others.
  expect(await markersFor({ ...wattleStreet(), debugMarkerLocation })).toMatchObject([
    { markerId: 'DeliveryLocationPin', centreMapToMarker: true },
    { markerId: 'OtherLocationPin', latitude: 2, centreMapToMarker: false },
    { markerId: 'ChosenLocationPin', latitude: 1, centreMapToMarker: false },
  ])
})
