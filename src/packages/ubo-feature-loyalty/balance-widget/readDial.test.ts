/*
 * Checks the dial below, at and past a reward, and without one. `arc` holds the path's two arc
 * flags and its end point.
 */
import { readDial } from './readDial'

test.each([
  [125, 60, '05', '0 1 75 7'],
  [45, 60, '45', '1 1 0 50'],
  [60, 60, '00', '0 1 50 0'],
  [150, 300, '150', '0 1 50 100'],
  [80, 0, '00', '0 1 50 0'],
])('%i points towards %i read %s', (points, max, digits, arc) => {
  expect(readDial(points, max)).toMatchObject({ digits: [...digits], sector: `M50 50L50 0A50 50 0 ${arc}Z` })
})
