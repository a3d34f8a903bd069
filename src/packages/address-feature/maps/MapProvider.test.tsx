/*
 * Renders the maps inside the app through MapProvider, with flags choosing Google or Azure, and
 * checks what leaves them: camera moves on one, injected scripts on the other. The last three
 * tests call the page builder and the geometry and zoom helpers directly.
 */
import { screen, waitFor } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { cameraMoves, tapMap } from '#test/mapView'
import { renderInApp } from '#test/renderInApp'
import { webPage } from '#test/webPage'
import { azureMapPage, pageCall } from './azureMapPage'
import { offsetPositionToViewableArea } from './mapGeometry'
import { MapProvider } from './MapProvider'
import type { MapMarkerLocation } from './mapViewProps'
import { getDisplayAddressByCountry, getRequiredMapZoomLevel } from './marketMaps'

const GOOGLE = { 'DeliveryAddressSearch-UseGoogleAddressProvider': true }
const AZURE = { 'DeliveryAddressSearch-UseAzureMapsAddressProvider': true }

const HOME = { latitude: -33.871, longitude: 151.205 }
const NEARBY = { latitude: -33.872, longitude: 151.209 }
const PIN = { ...HOME, markerId: 'pin', centreMapToMarker: true }
const OTHER = { ...NEARBY, markerId: 'other' }

const BOX = { width: 390, height: 600 }

const onMapPress = jest.fn()
const mapWith = (...markers: MapMarkerLocation[]) => (
  <MapProvider
    markerLocations={markers}
    currentZoomLevel={19}
    mapContainerStyle={BOX}
    onMapPress={onMapPress}
  />
)

beforeEach(() => onMapPress.mockClear())

test('the Google map frames the flagged marker, then all, and nothing that does not ask for it', async () => {
  // With both flags on, MapProvider picks Google.
  const { rerender } = await renderInApp(mapWith(PIN, OTHER), { flags: { ...GOOGLE, ...AZURE } })
  await waitFor(() => expect(cameraMoves).toEqual([['animateToRegion', expect.objectContaining(HOME), 500]]))

  await tapMap('google-map', NEARBY)
  expect(onMapPress).toHaveBeenCalledWith(NEARBY)
  // No marker here is flagged to be centred, so the camera stays where it was.
  rerender(mapWith(OTHER))
  expect(cameraMoves).toHaveLength(1)

  // The first framing is spent, so the flagged marker now brings the other into view with it.
  rerender(mapWith(PIN, OTHER))
  expect(cameraMoves.at(-1)).toEqual(['fitToCoordinates', [HOME, NEARBY], expect.anything()])
})

test('the Azure page is told only of changes, and only once it is ready', async () => {
  const { rerender } = await renderInApp(mapWith(PIN), { flags: AZURE })
  await screen.findByTestId('azure-map')
  const page = webPage('azure-map')
  const source = page.source()
  expect(page.injectedScripts()).toEqual([])

  await page.post({ type: 'map_ready' })
  await page.post({ type: 'map_press' })
  // The tap sets the centre to NEARBY, but the single marker resets it to HOME before the render
  // is committed, so no second centre call follows.
  await page.post({ type: 'map_press', geolocation: NEARBY })
  // An equal copy is no change, and the empty list after it leaves the last markers in place.
  rerender(mapWith({ ...PIN }))
  rerender(mapWith())

  expect(onMapPress.mock.calls).toEqual([[NEARBY]])
  expect(page.injectedScripts()).toEqual([
    pageCall('centerMapOnLocation', HOME),
    pageCall('setMapMarkers', [PIN]),
  ])
  expect(page.source()).toEqual(source)
})

test('the Azure page loads unseen but in its box, since iOS does not mount a view that has none', async () => {
  await renderInApp(mapWith(PIN), { flags: AZURE })
  const style = () =>
    StyleSheet.flatten<object>(screen.getByTestId('azure-map').props.containerStyle as object)
  await waitFor(() => expect(style()).toEqual({ ...BOX, opacity: 0, pointerEvents: 'none' }))

  await webPage('azure-map').post({ type: 'map_ready' })
  expect(style()).toEqual(BOX)
})

test('a key cannot break out of the page script', () => {
  // JSON escapes the leading quote and the page builder writes each < as a unicode escape, so
  // neither the string nor the script element ends inside the key.
  const apiKey = '"</script><script>steal()'
  expect(azureMapPage({ baseUrl: '', apiKey, center: HOME, zoom: 1, mapStyleMode: '' })).not.toContain(
    '<script>steal',
  )
})

test('a marker is centred in the visible part of the map', () => {
  // At zoom 1 the Mercator world is 512 pixels wide, as is this map. The visible quarter has its
  // middle at 128, 128 and the map at 256, 256, so the map's centre must lie 128 pixels right of
  // and below the marker. A quarter of the world is 90 degrees east, and about 66.5 degrees south
  // in Mercator.
  const quarter = { width: 256, height: 256, positionTop: 0, positionLeft: 0 }
  const centre = offsetPositionToViewableArea(
    { latitude: 0, longitude: 0 },
    1,
    { width: 512, height: 512 },
    quarter,
  )
  expect(centre.latitude).toBeCloseTo(-66.51326, 5)
  expect(centre.longitude).toBe(90)
})

// The zoom depends on the provider as well as the search type: one postcode search in JP gives 17
// for google and 19 for azure.
test.each([
  ['AU', getDisplayAddressByCountry('AU').addressProviderDetails, 4],
  ['JP', { provider: 'google', searchByType: 'postcode' }, 17],
  ['JP', { provider: 'azure', searchByType: 'postcode' }, 19],
])('%s shows %j at zoom %i', (market, details, zoom) => {
  expect(getRequiredMapZoomLevel(market, details)).toBe(zoom)
})
