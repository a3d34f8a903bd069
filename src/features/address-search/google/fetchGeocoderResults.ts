import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { GeocoderResult } from '#/packages/address-feature/core/google/geocoderResult'
import { positionOf } from './deliveryAddressRequests'
import { fetchGooglePlaceDetails, fetchGoogleReverseGeocode } from './googleRequests'
import type { GoogleCaller } from './useGoogleCaller'

/** What Google knows of a line's place, or else around its position. Nothing for a line that has neither. */
export async function fetchGeocoderResults(
  line: AddressLine,
  caller: GoogleCaller,
): Promise<GeocoderResult[] | undefined> {
  if (line.geo?.id) {
    const { result } = await fetchGooglePlaceDetails({ ...caller, placeId: line.geo.id })
    return result ? [result] : []
  }
  const geoLocation = positionOf(line)
  return geoLocation && (await fetchGoogleReverseGeocode({ ...caller, geoLocation })).results
}
