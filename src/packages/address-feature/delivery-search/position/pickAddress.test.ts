/*
 * Checks the filters and the weighing on four addresses, three of them at known distances due
 * north of the origin, and the geocoder pick on two made-up results. The validity check is
 * replaced by one that accepts HOUSE alone.
 */
import { wattleStreet } from '#test/packageAddresses'
import type { Address } from '../../core/address'
import type { AddressFilteringOptions } from '../../fields/addressFilteringOptions'
import { findClosestGeocoderLocation } from './distance'
import { pickWeightedAddress, rankAddresses } from './pickAddress'

const ORIGIN = { latitude: 0, longitude: 0 }
/**
 * Metres divided by metres per degree of latitude gives the latitude, so north(30) is about
 * 0.00027 degrees.
 */
const north = (metres: number) => ({ latitude: metres / 111_195, longitude: 0 })

const HOUSE = wattleStreet({
  id: 'house',
  geoLocation: north(30),
  addressProviderDetails: { searchByType: 'completeAddress' },
})
const STREET = wattleStreet({ id: 'street', geoLocation: north(10) }, { streetNumber: undefined })
const FAR = wattleStreet({ id: 'far', geoLocation: north(41) }, { postcode: '2010' })
const NOWHERE = wattleStreet({ id: 'nowhere', geoLocation: undefined })

// A range of 0 means no limit, so even the address without a position stays, last. With priority
// and a range of 20 the valid house is cut off first, hence the fallback to the street;
// validAddressOnly leaves nothing there.
test.each<[AddressFilteringOptions, string]>([
  [{ maxDistanceFromGeolocation: 0 }, 'street house far nowhere'],
  [{ maxDistanceFromGeolocation: 40 }, 'street house'],
  [{ requiredMatchingAttributes: [{ name: 'postcode', value: '2010' }] }, 'far'],
  [{ filterAddressByProviderSearchByTypes: ['complete'] }, 'house'],
  [{ validAddressHandlingRule: 'validAddressGivePriority' }, 'house'],
  [{ validAddressHandlingRule: 'validAddressGivePriority', maxDistanceFromGeolocation: 20 }, 'street'],
  [{ validAddressHandlingRule: 'validAddressOnly', maxDistanceFromGeolocation: 20 }, ''],
])('%j leaves "%s"', (options, ids) => {
  const ranked = rankAddresses(ORIGIN, [NOWHERE, FAR, HOUSE, STREET], options, (address) => address === HOUSE)
  expect(ranked.map(({ id }) => id).join(' ')).toBe(ids)
})

test('a matching attribute outweighs 24 metres and no more', () => {
  // 0.6 times 40 makes one match worth 24 metres. HOUSE scores 0.6 - 30/40 = -0.15 against -0.25
  // for STREET and wins; FAR scores 0.6 - 41/40 = -0.425 and loses.
  const weights = {
    matchingAttributes: ['streetNumber'],
    matchingAttributeWeight: 0.6,
    distanceFromPerMetreNegativeWeight: 40,
  }
  const pick = (...addresses: Address[]) => pickWeightedAddress(ORIGIN, addresses, weights)

  expect(pick(STREET, HOUSE)).toBe(HOUSE)
  expect(pick(FAR, STREET)).toBe(STREET)
})

test('the closest geocoder result is no plus code, and in range unless its type is required', () => {
  const result = (type: string, metres: number) => ({
    types: [type],
    geometry: { location: { lat: north(metres).latitude, lng: 0 } },
  })
  const results = [result('plus_code', 0), result('route', 500)]

  expect(findClosestGeocoderLocation(0, 0, results)).toBeNull()
  expect(findClosestGeocoderLocation(0, 0, results, 40, ['route'])).toBe(results[1])
})
