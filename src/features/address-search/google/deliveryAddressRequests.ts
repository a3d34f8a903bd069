/*
 * Turns geocoder results and the line they were fetched for into a delivery address request. A
 * line with a place id gets the first result, while one with a mere position gets the closest
 * result within the radius. The chosen result then supplies the text and the components, but the
 * line's own title, position and locale go first where it has them.
 */
import type { AddressLine, DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import {
  extractGeolocation,
  type GeocoderResult,
} from '#/packages/address-feature/core/google/geocoderResult'
import { findClosestGeocoderLocation } from '#/packages/address-feature/delivery-search/position/distance'
import { convertGoogleAddressComponentToDeliveryAddressComponent } from './deliveryComponents'

/** How far from a pin or the device an address may lie and still be taken for it. */
export const MATCH_RADIUS_METRES = 40

/** Nothing for a prediction, which knows only the id of its place. */
export function positionOf({ geo }: AddressLine): GeoLocation | undefined {
  const { latitude, longitude } = geo ?? {}
  // Compares with undefined because 0 is a valid coordinate; a pin at 0, 0 must still count as a
  // position.
  return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude }
}

function createDeliveryAddressRequest(
  result: GeocoderResult,
  line: AddressLine | undefined,
  market: string,
): DeliveryAddressRequest {
  // A pin keeps its own position although the address text comes from a neighbouring result. A
  // prediction has no position, so the result's is used.
  return {
    displayAddress: result.formatted_address,
    structuredAddress: line?.structuredAddress ?? { title: '', subtitle: result.formatted_address },
    geo: (line && positionOf(line)) ?? extractGeolocation(result),
    addressComponents: convertGoogleAddressComponentToDeliveryAddressComponent(
      result.address_components,
      market,
    ),
    locale: line?.locale,
  }
}

function resultFor(line: AddressLine, results: GeocoderResult[], maxMetres: number) {
  // No distance applies to a place id: a first result 500 m away is still the place that was asked
  // for.
  if (line.geo?.id) return results[0]
  const position = positionOf(line)
  return position && findClosestGeocoderLocation(position.latitude, position.longitude, results, maxMetres)
}

export function mapGoogleGeoToDeliveryAddressRequest(
  results: GeocoderResult[] | undefined,
  line: AddressLine,
  market: string | undefined,
  maxMetres = MATCH_RADIUS_METRES,
): DeliveryAddressRequest | undefined {
  const result = resultFor(line, results ?? [], maxMetres)
  return result && market ? createDeliveryAddressRequest(result, line, market) : undefined
}

/**
 * With no line to draw on, the first result gives the text and the position, the title stays empty
 * and the locale is undefined.
 */
export function mapGoogleGeoToDeliveryAddressRequestWithEmptyPrediction(
  results: GeocoderResult[] | undefined,
  market: string | undefined,
): DeliveryAddressRequest | undefined {
  const result = results?.[0]
  return result && market ? createDeliveryAddressRequest(result, undefined, market) : undefined
}
