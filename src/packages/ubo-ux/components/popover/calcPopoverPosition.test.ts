/*
 * Pins down the card offsets for a window fixed at 400 by 800, whose middle is therefore 200, 400.
 * The anchors fall on either side of that middle, with and without a gap, and once on a scrolled
 * page.
 */
import { Dimensions } from 'react-native'
import { page } from '#/platform/page'
import { baseTheme } from '../../theme/theme'
import { calcPopoverPosition } from './calcPopoverPosition'

const anchorAt = (x: number, y: number) => ({ x, y, width: 100, height: 40 })

beforeEach(() => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 400, height: 800, scale: 1, fontScale: 1 })
})
afterEach(() => jest.restoreAllMocks())

// The first anchor has its centre at exactly 200, 400, which still counts as the upper left; one
// pixel more flips both sides.
test.each([
  ['exactly in the middle', anchorAt(150, 380), undefined, { top: 420, left: 150 }],
  ['just past the middle', anchorAt(151, 381), undefined, { bottom: 419, right: 149 }],
  ['at the top right, with a gap', anchorAt(280, 10), 200, { top: 58, right: 20 }],
  ['at the bottom left, with a gap', anchorAt(10, 700), 200, { bottom: 108, left: 10 }],
] as const)('places the card of an anchor %s', (_, anchor, gap, offsets) => {
  expect(calcPopoverPosition(anchor, baseTheme, gap)).toEqual(offsets)
})

test('allows for a scrolled page', () => {
  jest.spyOn(page, 'scrollOffset').mockReturnValue({ x: 5, y: 300 })

  // Top is 10 + 40 + 300 = 350, while the bottom below is 800 - 700 - 300 = -200.
  expect(calcPopoverPosition(anchorAt(10, 10), baseTheme)).toEqual({ top: 350, left: 15 })
  expect(calcPopoverPosition(anchorAt(280, 700), baseTheme)).toEqual({ bottom: -200, right: 15 })
})
