/*
 * Checks which geocoder result is matched to an address line, using places strung along one
 * meridian so that distance depends on latitude alone. A line with a place id and a line with a
 * pin go through the same mapper, and the last table tries the radius together with the type
 * filter.
 */
import { mapGoogleGeoToDeliveryAddressRequest } from './deliveryAddressRequests'
import { mapGoogleGeoAddressToAddressLine } from './geocoderLines'

const PIN = { latitude: 0, longitude: 0 }
const METRES_PER_DEGREE = 111_195

const place = (name: string, metres: number, type = 'street_address') => ({
  address_components: [],
  formatted_address: name,
  geometry: { location: { lat: metres / METRES_PER_DEGREE, lng: 0 } },
  types: [type],
})

/**
 * The first entry, the nearest one and the nearest one accepted for a pin all differ: far at 500
 * m, grid at 0 m, road at 10 m.
 */
const RESULTS = [
  place('far', 500),
  place('grid', 0, 'plus_code'),
  place('house', 30),
  place('road', 10, 'route'),
]

test('a prediction takes the first result, and that result’s position', () => {
  const structuredAddress = { title: '12 Far Street', subtitle: 'Farflung' }
  const line = { uid: 0, geo: { id: 'place' }, structuredAddress }

  expect(mapGoogleGeoToDeliveryAddressRequest(RESULTS, line, 'AU')).toMatchObject({
    displayAddress: 'far',
    structuredAddress,
    geo: { latitude: 500 / METRES_PER_DEGREE },
  })
})

test('a pin takes the closest real place in reach, but keeps its own position', () => {
  const line = { uid: 0, geo: PIN }

  expect(mapGoogleGeoToDeliveryAddressRequest(RESULTS, line, 'AU')).toMatchObject({
    structuredAddress: { title: '', subtitle: 'road' },
    geo: PIN,
  })
  // Far lies beyond the default 40 m and grid is a plus_code, so nothing is left to take.
  expect(mapGoogleGeoToDeliveryAddressRequest(RESULTS.slice(0, 2), line, 'AU')).toBeUndefined()
})

test.each([
  [[], 40, 'road'],
  [['street_address'], 40, 'house'],
  [['street_address'], 20, undefined],
])('the types %j within %i m find %s', (types, metres, address) => {
  expect(mapGoogleGeoAddressToAddressLine(PIN, { results: RESULTS }, metres, types)?.address).toBe(address)
})
