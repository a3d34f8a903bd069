/*
 * Turns geocoder results into an address line for the device's position. The shared builder gives
 * the line for the location, the inner function takes off its locale and puts the caller's name on
 * it, and the exported one passes it through asDetectedLocation. When there is no line, undefined
 * runs through both steps.
 */
import omit from 'lodash/omit'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import type { GeocoderResult } from '#/packages/address-feature/core/google/geocoderResult'
import {
  asDetectedLocation,
  mapGoogleGeoAddressToAddressLine as closestLine,
} from '../../google/geocoderLines'

function mapGoogleGeoAddressToAddressLine(
  location: GeoLocation,
  results: GeocoderResult[] | undefined,
  name: string,
  maxMetres: number,
  placeTypes?: readonly string[],
): AddressLine<never> | undefined {
  const line = closestLine(location, { results }, maxMetres, placeTypes)
  return line && { ...omit(line, 'locale'), name }
}

/** The place closest to the device, under the given name. */
export function mapGoogleGeoAddressToDetectedLocationAddressLine(
  location: GeoLocation,
  results: GeocoderResult[] | undefined,
  maxMetres: number,
  name = 'Current Location',
  placeTypes?: readonly string[],
): AddressLine<never> | undefined {
  const line = mapGoogleGeoAddressToAddressLine(location, results, name, maxMetres, placeTypes)
  return line && asDetectedLocation(line)
}
