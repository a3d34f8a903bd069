/*
 * Checks all four sides against a target spanning 100 to 140 across and 200 to 220 down, centre
 * (120, 210).
 */
import { getTooltipPosition } from './getTooltipPosition'

test.each([
  ['above', { top: 200, left: 120 }],
  ['below', { top: 220, left: 120 }],
  ['left', { top: 210, left: 100 }],
  ['right', { top: 210, left: 140 }],
] as const)('a bubble %s its target hangs on the middle of that edge', (position, point) => {
  expect(getTooltipPosition({ x: 100, y: 200, width: 40, height: 20 }, position)).toEqual(point)
})
