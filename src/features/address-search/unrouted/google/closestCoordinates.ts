type Point = { lat: number; lng: number }

/** The distance on a flat plane, which is good enough to rank places that lie close together. @public */
export const getDistance = (x1: number, y1: number, x2: number, y2: number) => Math.hypot(x2 - x1, y2 - y1)

/** Sorts the list it is given. @public */
export function sortClosestStoreByDistanceAndReturnedClosest3Coordinates(
  origin: Point,
  points: Point[],
): Point[] {
  const distanceTo = ({ lat, lng }: Point) => getDistance(origin.lat, origin.lng, lat, lng)
  return points
    .sort((first, second) => distanceTo(first) - distanceTo(second))
    .slice(0, 3)
    .map(({ lat, lng }) => ({ lat, lng }))
}
