/*
 * Holds vector drawings that share one square grid and scale to the given width and height. Each
 * takes a single colour, used as a fill, a stroke or both. The two portion icons differ only in
 * the paths they give to `Portions`.
 */
import Svg, { Circle, G, Path } from 'react-native-svg'

export type DrawingProps = { width: number; height: number; fill: string }

const GRID = '0 0 24 24'

/**
 * Taking `fill` out leaves only the width and height in `box`. The outlines use the colour as a
 * stroke, so it must not reach the Svg as a fill.
 */
export function SvgElectricMopedCustom({ fill, ...box }: DrawingProps) {
  return (
    <Svg {...box} viewBox={GRID}>
      <G fill="none" stroke={fill} strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M14.5 4.5h2.2a1 1 0 0 1 1 1v4.2l-4 5.8H2.5v-1.3a3.2 3.2 0 0 1 3.2-3.2h3.8v4.5" />
        <Path d="M4 15.8a2.5 2.5 0 0 0 5 0" />
        <Circle cx={19} cy={15.8} r={2.5} />
        <Path d="M3.5 3.5h5.5v5H3.5z" />
      </G>
      <Path fill={fill} d="M8 20.5h3.5V19l5 2.5H13V23z" />
    </Svg>
  )
}

/**
 * The circle spans 2.5 to 21.5 on the grid. With half its stroke, 0.75, it reaches 22.25 and stays
 * inside the 24 units.
 */
function Portions({ fill, marked, cuts, ...box }: DrawingProps & { marked: string; cuts: string }) {
  return (
    <Svg {...box} viewBox={GRID}>
      <Circle cx={12} cy={12} r={9.5} fill="none" stroke={fill} strokeWidth={1.5} />
      <Path d={cuts} stroke={fill} strokeWidth={1.5} />
      <Path d={marked} fill={fill} />
    </Svg>
  )
}

/** Unrotated, it marks the top left quarter. */
export function SvgQuattro(props: DrawingProps) {
  // The marked path goes from the centre to the left edge, follows the circle clockwise to the
  // top, and closes back at the centre.
  return <Portions {...props} cuts="M12 2.5v19M2.5 12h19" marked="M12 12H2.5A9.5 9.5 0 0 1 12 2.5z" />
}

/** Unrotated, it marks the left half. */
export function SvgHalfHalf(props: DrawingProps) {
  // The arc runs clockwise from the bottom to the top, and closing it draws the diameter.
  return <Portions {...props} cuts="M12 2.5v19" marked="M12 21.5a9.5 9.5 0 0 1 0-19z" />
}

/**
 * The paths set no fill of their own and inherit the one on the Svg.
 */
export function SvgApple({ fill, ...box }: DrawingProps) {
  return (
    <Svg {...box} viewBox={GRID} fill={fill}>
      <Path d="M12.2 7.7c1.1 0 2-.9 3.6-.9 1.5 0 2.9.7 3.7 2-3 1.8-2.5 6 .6 7.3-.9 2.3-2.6 5.4-4.6 5.4-1.3 0-1.8-.8-3.3-.8s-2.1.8-3.3.8C6.5 21.5 4 16.6 4 13c0-4 2.4-6.2 4.9-6.2 1.4 0 2.4.9 3.3.9z" />
      <Path d="M12 6.4c-.1-2.3 1.7-4.2 3.9-4.4.2 2.3-1.8 4.5-3.9 4.4z" />
    </Svg>
  )
}

/**
 * One open stroke: the long way round anticlockwise from the upper right, then a bar in to the
 * centre.
 */
export function SvgGoogle({ fill, ...box }: DrawingProps) {
  return (
    <Svg {...box} viewBox={GRID}>
      <Path d="M17.3 6.7A7.5 7.5 0 1 0 19.5 12H12" fill="none" stroke={fill} strokeWidth={3.6} />
    </Svg>
  )
}

export function SvgFacebook({ fill, ...box }: DrawingProps) {
  return (
    <Svg {...box} viewBox={GRID}>
      <Path
        fill={fill}
        d="M10.3 21.85a10 10 0 1 1 3.2.04V15h2.4l.5-3h-2.9v-1.8c0-1 .5-1.6 1.6-1.6h1.4V6.1l-2.2-.2c-2.5 0-4 1.5-4 4V12H7.8v3h2.5z"
      />
    </Svg>
  )
}
