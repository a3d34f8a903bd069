/**
 * Turns two positions in degrees into metres along a sphere, ignoring the earth's flattening.
 */
const EARTH_RADIUS_METRES = 6_371_000

const radians = (degrees: number) => (degrees * Math.PI) / 180

/** The great-circle distance, by the haversine formula. */
export function calculateDistanceInMetres(
  fromLatitude: number,
  fromLongitude: number,
  toLatitude: number,
  toLongitude: number,
): number {
  // Runs from 0 for the same point to 1 for opposite points.
  const haversine =
    Math.sin(radians(toLatitude - fromLatitude) / 2) ** 2 +
    Math.cos(radians(fromLatitude)) *
      Math.cos(radians(toLatitude)) *
      Math.sin(radians(toLongitude - fromLongitude) / 2) ** 2
  return EARTH_RADIUS_METRES * 2 * Math.atan2(Math.sqrt(haversine), Math.sqrt(1 - haversine))
}
