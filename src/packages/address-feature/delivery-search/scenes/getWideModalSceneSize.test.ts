/*
 * Checks the map size for both shares of the window height and for the upper limit.
 */
import { getWideModalSceneSize } from './getWideModalSceneSize'

// With 700 - 53 = 647 to start from, the allowances are 48, 30, and 72 cut to 60.
test.each([
  [1000, 800, 599],
  [400, 600, 617],
  [1000, 1200, 587],
])('in a window of %i by %i the map is %i high', (width, height, mapHeight) => {
  expect(getWideModalSceneSize('Map', { width: 800, height: 700 }, { width, height })).toEqual({
    width: 740,
    height: mapHeight,
  })
})
