/*
 * Seen from (10, 10) the distances are 1 for near, about 4.24 for diagonal, 5 for straight and 9
 * for far, which therefore drops out.
 */
import { sortClosestStoreByDistanceAndReturnedClosest3Coordinates as closestThree } from './closestCoordinates'

test('only the three closest points are given, nearest first and as bare coordinates', () => {
  const stores = [
    { name: 'far', lat: 19, lng: 10 },
    { name: 'diagonal', lat: 13, lng: 13 },
    { name: 'near', lat: 10, lng: 9 },
    { name: 'straight', lat: 5, lng: 10 },
  ]

  expect(closestThree({ lat: 10, lng: 10 }, stores)).toEqual([
    { lat: 10, lng: 9 },
    { lat: 13, lng: 13 },
    { lat: 5, lng: 10 },
  ])
})
