import type { AddressLine, DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { mapGoogleGeoToDeliveryAddressRequest, MATCH_RADIUS_METRES } from '../google/deliveryAddressRequests'
import { fetchGeocoderResults } from '../google/fetchGeocoderResults'
import { mapGoogleGeoAddressToDetectedLocationAddressLine } from '../google/geocoderLines'
import { fetchGoogleReverseGeocode } from '../google/googleRequests'
import type { GoogleCaller } from '../google/useGoogleCaller'

/** A spot on the map. It has no `additionalData` when Google knows no address there. */
export type LocatedLine = AddressLine<DeliveryAddressRequest>

/** Nothing for a point in another country. Rejects when Google cannot be asked. */
export async function locatePoint(
  point: GeoLocation,
  placeTypes: readonly string[],
  caller: GoogleCaller,
): Promise<LocatedLine | undefined> {
  const answer = await fetchGoogleReverseGeocode({ ...caller, geoLocation: point })
  const line = mapGoogleGeoAddressToDetectedLocationAddressLine(
    point,
    answer,
    MATCH_RADIUS_METRES,
    placeTypes,
  )
  if (line?.locale && line.locale !== caller.country) return undefined
  if (!line?.geo?.id)
    return { name: '', uid: 0, geo: { latitude: point.latitude, longitude: point.longitude } }

  const details = await fetchGeocoderResults(line, caller)
  return { ...line, additionalData: mapGoogleGeoToDeliveryAddressRequest(details, line, caller.country) }
}
