/*
 * Draws the icons of an order tracker. trackerIcon works out the colour and size and hands the
 * colour to a draw function, which returns the shapes for the given viewBox. Solid shapes are
 * filled by the even-odd rule, so an outline inside another becomes a hole, and one inside that
 * hole is filled again.
 */
import type { ReactNode } from 'react'
import Svg, { Path } from 'react-native-svg'
import { withDefaults, type Drawing } from './Drawing'
import { EmblemShape } from './EmblemShape'
import { circlePath, ROUND_LINE, starPath } from './shapes'

function trackerIcon(
  viewBox: string,
  draw: (fill: string) => ReactNode,
  size = { width: 50, height: 45 },
): Drawing {
  // The colour is white by default, so the icon needs a darker ground.
  return function TrackerIcon(props) {
    const { fill, scale } = withDefaults(props, { fill: '#fff', scale: 1 })
    // A second step, because the default size depends on the scale found above. A scale of 2 gives
    // 100 by 90; adding a width of 30 gives 30 by 90, since an explicit size is not scaled.
    const { width, height } = withDefaults(props, { width: size.width * scale, height: size.height * scale })
    return (
      <Svg width={width} height={height} viewBox={viewBox}>
        {draw(fill)}
      </Svg>
    )
  }
}

const solid = (outline: string, fill: string) => <Path d={outline} fill={fill} fillRule="evenodd" />

export const TrackerChefIcon = trackerIcon('0 0 457.7 377.1', (fill) =>
  solid(
    'M100 290v-58A88 88 0 1 1 128 66a110 110 0 0 1 202 0 88 88 0 1 1 28 166v58h-68v-80h-18v80h-86v-80h-18v80zM100 312h258v45a20 20 0 0 1-20 20H120a20 20 0 0 1-20-20z',
    fill,
  ),
)

/**
 * Three copies of one wavy line, side by side above the pizza.
 */
const STEAM = [17, 27.5, 38].map((x) => `M${x} 4c-5 6 5 9 0 16`).join('')
const TOPPINGS =
  circlePath(17, 38, 2.4) + circlePath(27, 34.5, 2) + circlePath(38, 38, 2.4) + circlePath(28, 42, 2.4)

/**
 * The toppings lie inside the hole left by the inner ellipse, so the even-odd rule fills them
 * again. This icon has its own base size of 66.66 by 60.
 */
export const TrackerCookingIcon = trackerIcon(
  '0 0 55 55',
  (fill) => (
    <>
      <Path d={STEAM} stroke={fill} strokeWidth={2.5} {...ROUND_LINE} />
      {solid(
        `M1 39a26.5 14 0 1 0 53 0a26.5 14 0 1 0-53 0zM6 38.3a21.5 9.5 0 1 0 43 0a21.5 9.5 0 1 0-43 0z${TOPPINGS}`,
        fill,
      )}
    </>
  ),
  { width: 66.66, height: 60 },
)

/**
 * Five zigzags of 68.6 make the top edge 343 wide. The same steps run back along the bottom, and
 * closing the path draws the left side.
 */
const RECEIPT = `M0 0${'l34.3 30 34.3-30'.repeat(5)}v477${'l-34.3-30-34.3 30'.repeat(5)}z`
const RECEIPT_LINES =
  'M55 110h233v26H55zM55 185h233v26H55zM55 260h233v26H55zM130 345h38v26h-38zM188 345h100v26H188z'

export const TrackerReceiptIcon = trackerIcon('0 0 343.4 477', (fill) => solid(RECEIPT + RECEIPT_LINES, fill))

/**
 * The front wheel is three nested circles: a filled tyre, an open ring and a filled hub.
 */
export const TrackerScooterIcon = trackerIcon('0 0 470.9 396.5', (fill) => (
  <>
    <EmblemShape x={20} y={20} size={150} fill={fill} />
    {solid(
      'M20 182h195a18 18 0 0 1 0 36h-10v62h85q45-25 45-85L305 70h-50V44h72l58 175q45 0 70 28-125-10-140 75H5q0-80 55-104H20z',
      fill,
    )}
    {solid(circlePath(402, 330, 66) + circlePath(402, 330, 40) + circlePath(402, 330, 18), fill)}
    {solid('M45 338h27a40 40 0 0 0 78 0h27a66.5 66.5 0 0 1-132 0z', fill)}
  </>
))

/**
 * The inner star is cut out of the outer one. Its radii keep nearly the same ratio, about 0.46, so
 * the remaining band is even.
 */
export const TrackerStarIcon = trackerIcon('0 0 410.4 390.3', (fill) =>
  solid(starPath(205.2, 215.7, 215, 98) + starPath(205.2, 215.7, 138, 63), fill),
)

/**
 * The emblem's box is centred at x 193, about half the viewBox width of 385.6, above the roof.
 */
export const TrackerStoreIcon = trackerIcon('0 0 385.6 478', (fill) => (
  <>
    <EmblemShape x={113} y={0} size={160} fill={fill} />
    {solid(
      'M35 175h148v75H0zM203 175h148l35 75H203zM25 270h336v208H25zM65 310v95h140v-95zM245 310v168h76V310z',
      fill,
    )}
  </>
))
