/*
 * Validates a Google geocoder result and converts it to an address. The schema replaces absent
 * lists with empty ones, so the later steps can filter and map without checks. The conversion
 * renames the components, adds position and place id, and labels the result with the attribute it
 * stands for, which addressTypeHandling uses to find its row.
 */
import * as v from 'valibot'
import { type Address, COMPLETE_ADDRESS, type GeoLocation } from '../address'
import { transformProviderComponentsToAddress } from '../providerComponents'
import { addressMappingsByCountryGoogle } from './addressMappingsByCountryGoogle'

export const geocoderResultSchema = v.object({
  address_components: v.optional(
    v.array(v.object({ short_name: v.string(), types: v.array(v.string()) })),
    [],
  ),
  formatted_address: v.optional(v.string(), ''),
  geometry: v.optional(v.object({ location: v.optional(v.object({ lat: v.number(), lng: v.number() })) })),
  place_id: v.optional(v.string()),
  types: v.optional(v.array(v.string()), []),
})

export type GeocoderResult = v.InferOutput<typeof geocoderResultSchema>
export type GeocoderAddressComponent = GeocoderResult['address_components'][number]

export function extractGeolocation(result: Pick<GeocoderResult, 'geometry'>): GeoLocation | undefined {
  const location = result.geometry?.location
  return location && { latitude: location.lat, longitude: location.lng }
}

const WHOLE_ADDRESS_TYPES = ['street_address', 'premise', 'subpremise']

/** The attribute that a partial result (a street, a postcode, a town) stands for. */
function getSearchByType({ types }: GeocoderResult, market: string): string {
  // This has to come first: premise also has a row in some markets, and a Japanese premise would
  // otherwise stand for a building name instead of a whole address.
  if (types.some((type) => WHOLE_ADDRESS_TYPES.includes(type))) return COMPLETE_ADDRESS
  // The market decides the meaning: a locality is a locality in Germany but a suburb in Australia.
  const row = addressMappingsByCountryGoogle[market]?.find(({ addressProviderTypes }) =>
    addressProviderTypes.some(({ type }) => types.includes(type)),
  )
  // A type that no row lists counts as a whole address, and so does any result in a market without
  // rows.
  return row?.attribute ?? COMPLETE_ADDRESS
}

export function transformGeocoderResultToAddress(
  result: GeocoderResult,
  market: string,
  language: string,
): Address {
  return transformProviderComponentsToAddress(
    result.address_components
      // For a street with several postcodes, Google names what they share. Only a house has a whole one.
      .filter(({ types }) => !types.includes('postal_code_prefix'))
      .map(({ short_name, types }) => ({ name: short_name, types })),
    market,
    language,
    extractGeolocation(result),
    'google',
    getSearchByType(result, market),
    result.place_id,
    addressMappingsByCountryGoogle,
  )
}
