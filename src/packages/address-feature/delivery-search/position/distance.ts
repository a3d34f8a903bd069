/*
 * Measures how far places lie from a position, and sorts and filters them by it. Both the address
 * filter and the geocoder pick rest on metresBetween, whose Infinity for a missing position puts
 * such places last and outside any finite range. The functions leave their input arrays as they
 * were.
 */
import sortBy from 'lodash/sortBy'
import type { GeoLocation } from '../../core/address'
import { calculateDistanceInMetres } from '../../core/calculateDistanceInMetres'
import { extractGeolocation, type GeocoderResult } from '../../core/google/geocoderResult'

const DEFAULT_RANGE_METRES = 40

type Placed = { geoLocation?: GeoLocation }

/** What has no position is infinitely far away. */
export function metresBetween(from: GeoLocation, to: GeoLocation | undefined): number {
  return to ? calculateDistanceInMetres(from.latitude, from.longitude, to.latitude, to.longitude) : Infinity
}

export function nearestFirst<Place extends Placed>(position: GeoLocation, places: readonly Place[]): Place[] {
  return sortBy(places, ({ geoLocation }) => metresBetween(position, geoLocation))
}

/** The addresses within range, nearest first. */
export function filterOutRangeAddresses<Place extends Placed>(
  position: GeoLocation,
  addresses: readonly Place[],
  maxMetres = DEFAULT_RANGE_METRES,
): Place[] {
  // The limit is inclusive: with 40, a place at 40 metres stays and one at 41 goes.
  return nearestFirst(position, addresses).filter(
    ({ geoLocation }) => metresBetween(position, geoLocation) <= maxMetres,
  )
}

/** The nearest result within range or, when types are required, the nearest of those types at any distance. */
export function findClosestGeocoderLocation<Result extends Pick<GeocoderResult, 'geometry' | 'types'>>(
  latitude: number,
  longitude: number,
  results: readonly Result[],
  maxMetres = DEFAULT_RANGE_METRES,
  requiredTypes: readonly string[] = [],
): Result | null {
  const distanceOf = (result: Result) => metresBetween({ latitude, longitude }, extractGeolocation(result))
  // Required types replace both other checks, so a route 500 metres away qualifies when 'route' is
  // asked for and fails the default range of 40 otherwise.
  const qualifies = (result: Result) =>
    requiredTypes.length > 0
      ? result.types.some((type) => requiredTypes.includes(type))
      : !result.types.includes('plus_code') && distanceOf(result) <= maxMetres

  return sortBy(results.filter(qualifies), distanceOf)[0] ?? null
}
