/*
 * Picks the place closest to a position from a geocoder answer and shapes it as an address line, a
 * detected-location line or a bare location request. The three share one distance search and give
 * undefined when no place lies within maxMetres. A last mapper goes from a finished delivery
 * address request back to a line.
 */
import { getGeocoderAddressComponentFromGeocoderAddressComponents } from '#/ordering/addresses/addressComponents'
import type { AddressLine, DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { extractGeolocation } from '#/packages/address-feature/core/google/geocoderResult'
import { findClosestGeocoderLocation } from '#/packages/address-feature/delivery-search/position/distance'
import type { GeocodeAnswer } from './googleRequests'

/** The address nearest to the device, at that address's own position. */
export type LocationAddressRequest = { displayAddress: string; geo: GeoLocation }

/** The closest place as a line, whose `locale` is the country it lies in. No types allow every type. */
export function mapGoogleGeoAddressToAddressLine(
  { latitude, longitude }: GeoLocation,
  { results = [] }: GeocodeAnswer,
  maxMetres: number,
  types: readonly string[] = [],
): AddressLine<never> | undefined {
  // Filtering comes before the distance search, or a nearer place of another type would hide the
  // wanted one. With street_address and 40 m, the house at 30 m is found although a road lies at
  // 10 m.
  const candidates = results.filter(
    (result) => types.length === 0 || result.types.some((type) => types.includes(type)),
  )
  const closest = findClosestGeocoderLocation(latitude, longitude, candidates, maxMetres)
  if (!closest) return undefined

  const { formatted_address, place_id, address_components } = closest
  // The line carries both the place id and coordinates. A later lookup goes by the id, because
  // fetchGeocoderResults checks that first, while positionOf still finds the place's own position
  // here.
  return {
    name: '',
    address: formatted_address,
    uid: 0,
    geo: { id: place_id, ...extractGeolocation(closest) },
    locale: getGeocoderAddressComponentFromGeocoderAddressComponents(address_components, 'country')
      ?.short_name,
  }
}

/**
 * Returns a copy and leaves the given line unchanged. A line from the mapper above has an empty
 * name, so its title is empty and the full address becomes the subtitle.
 */
export function asDetectedLocation(line: AddressLine<never>): AddressLine<never> {
  const structuredAddress = { title: line.name ?? '', subtitle: line.address ?? '' }
  return { ...line, icon: 'mapArrow', suffix: 'caret', structuredAddress }
}

/**
 * Takes its parameters from the mapper it wraps, so a change to that signature carries over here.
 */
export function mapGoogleGeoAddressToDetectedLocationAddressLine(
  ...search: Parameters<typeof mapGoogleGeoAddressToAddressLine>
): AddressLine<never> | undefined {
  const line = mapGoogleGeoAddressToAddressLine(...search)
  return line && asDetectedLocation(line)
}

export function mapGoogleGeoAddressToLocationAddressRequest(
  { latitude, longitude }: GeoLocation,
  { results = [] }: GeocodeAnswer,
  maxMetres: number,
): LocationAddressRequest | undefined {
  // No type filter here: every result is a candidate.
  const closest = findClosestGeocoderLocation(latitude, longitude, results, maxMetres)
  const geo = closest && extractGeolocation(closest)
  return closest && geo ? { displayAddress: closest.formatted_address, geo } : undefined
}

/** @public */
export function mapDeliveryLocationRequestToAddressLine(
  request: DeliveryAddressRequest | undefined,
  name = '',
): AddressLine<DeliveryAddressRequest['addressComponents']> | undefined {
  // The components travel on as additionalData, while the request's structuredAddress and locale
  // are not carried over.
  if (!request) return undefined
  const { displayAddress, geo, addressComponents } = request
  return { name, address: displayAddress, uid: 0, geo, additionalData: addressComponents }
}
