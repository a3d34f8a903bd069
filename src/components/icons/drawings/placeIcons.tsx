/*
 * Draws the icons for addresses, stores and places on the map. Most are a coloured disc with a
 * symbol on top, where fill usually colours the disc, though in GeoIcon it colours the arrow. Some
 * drawings have no viewBox, and for those width and height change the canvas without scaling what
 * is drawn.
 */
import Svg, { Circle, Ellipse, Path } from 'react-native-svg'
import { colours } from '#/theme/colours'
import { withDefaults, type DrawingProps } from './Drawing'
import { EmblemShape } from './EmblemShape'
import { circlePath, ROUND_LINE, starPath } from './shapes'

/**
 * The discs that use this size are drawn in plain units without a viewBox, with a radius of about
 * 15, so it has to match their coordinates.
 */
const DISC_SIZE = { width: 30, height: 30 }

export function FavouriteIcon(props: DrawingProps) {
  const { fill, stroke, width, height } = withDefaults(props, {
    fill: colours.activeColor,
    stroke: '#FFF',
    ...DISC_SIZE,
  })
  return (
    <Svg width={width} height={height}>
      <Circle cx={15.4} cy={14.9} r={14.9} fill={fill} />
      <Path d={starPath(15.4, 15.2, 9, 4)} fill={stroke} />
    </Svg>
  )
}

export function GeoIcon(props: DrawingProps) {
  const { fill, width, height } = withDefaults(props, { fill: '#fff', ...DISC_SIZE })
  return (
    <Svg width={width} height={height}>
      <Circle cx={15} cy={15} r={15} fill="#F49934" />
      <Path d="M21.5 8.5l-6.5 15-1.6-6.9L6.5 15z" fill={fill} />
    </Svg>
  )
}

export function NewAddressIcon(props: DrawingProps) {
  const { fill, width, height } = withDefaults(props, { fill: '#1FC36A', ...DISC_SIZE })
  return (
    <Svg width={width} height={height}>
      <Circle cx={15} cy={15} r={15} fill={fill} />
      <Path d="M15 8.5v13M8.5 15h13" stroke="#FFF" strokeWidth={2.2} {...ROUND_LINE} />
    </Svg>
  )
}

/**
 * Here fill colours the disc, while stroke colours the clock face, its hands and the arrowhead.
 */
export function RecentIcon(props: DrawingProps) {
  const { fill, stroke, width, height } = withDefaults(props, {
    fill: '#FF5C47',
    stroke: '#FFF',
    ...DISC_SIZE,
  })
  // The bevel join has to come after the ROUND_LINE spread, which would otherwise set it back to
  // round. The arc runs anticlockwise and ends at 6.75, 14, the middle of the arrowhead's base, so
  // the two must be moved together.
  return (
    <Svg width={width} height={height}>
      <Circle cx={15} cy={15} r={15} fill={fill} />
      <Path
        d="M9.4 21.1A8.3 8.3 0 1 0 6.75 14M15 11.2V15l3 2.4"
        stroke={stroke}
        strokeWidth={2}
        {...ROUND_LINE}
        strokeLinejoin="bevel"
      />
      <Path
        d="M4.6 14h4.3l-2.15 2.8z"
        fill={stroke}
        stroke={stroke}
        strokeWidth={1.5}
        strokeLinejoin="round"
      />
    </Svg>
  )
}

export function RecentIconLight(props: DrawingProps) {
  // The caller's values win over these two defaults. Width and height are left alone here, so
  // RecentIcon supplies its own when they are not given.
  return <RecentIcon {...withDefaults(props, { fill: 'rgba(142, 142, 147, 0.14)', stroke: '#454545' })} />
}

/**
 * Uses destructuring defaults, so a width or height of zero is kept and not replaced as
 * withDefaults would do.
 */
export function House({ fill = '#454545', width = 23, height = 28 }: DrawingProps) {
  return (
    <Svg width={width} height={height}>
      <Path
        d="M11.5 8l5 4.2V9h3v5.7l3.5 3-1.1 1.3-10.4-8.7L1.1 19 0 17.7zM11.5 12l8.3 6.9V28h-5.9v-6H9.1v6H3.2v-9.1z"
        fill={fill}
      />
    </Svg>
  )
}

/**
 * Serves as the default disc colour and as the fixed colour of the emblem on the truck. Passing
 * another fill changes the disc but not the emblem.
 */
const MOBILE_KITCHEN_RED = '#CF343D'

/** A food truck: the store that is a mobile kitchen. */
export function MobileTovIcon(props: DrawingProps) {
  // The wheels are outlined in the disc's fill, so that they look cut out of the white truck.
  const { fill, width, height } = withDefaults(props, { fill: MOBILE_KITCHEN_RED, width: 40, height: 40 })
  return (
    <Svg width={width} height={height} viewBox="0 0 40 40">
      <Circle cx={20} cy={20} r={20} fill={fill} />
      <Path
        d="M15 11.5h17a1 1 0 0 1 1 1V26H6v-5.5l3-5.5h5v-2.5a1 1 0 0 1 1-1zM9.9 16.5l-2 3.7H13v-3.7z"
        fill="#FFFFFF"
        fillRule="evenodd"
      />
      <Path
        d={circlePath(12, 26.5, 3) + circlePath(27.5, 26.5, 3)}
        fill="#FFFFFF"
        stroke={fill}
        strokeWidth={1.2}
      />
      <EmblemShape x={19} y={13.2} size={9} fill={MOBILE_KITCHEN_RED} />
    </Svg>
  )
}

/** Its tip is at the middle of the bottom edge. */
export function DeliveryLocationPinIcon(props: DrawingProps) {
  // The ellipse is painted first and spans y 49 to 54, with the pin's point over it at 51. The
  // white house goes last, on top of the pin.
  const { fill, width, height } = withDefaults(props, { fill: colours.delivery, width: 40, height: 54 })
  return (
    <Svg width={width} height={height} viewBox="0 0 40 54">
      <Ellipse cx={20} cy={51.5} rx={7} ry={2.5} fill={colours.overlayColor} />
      <Path
        d="M20 51C13 41 2 31 2 19.5a18 18 0 0 1 36 0C38 31 27 41 20 51z"
        fill={fill}
        stroke="#FFF"
        strokeWidth={2}
      />
      <Path d="M20 10l10 9h-3v9h-5v-6h-4v6h-5v-9h-3z" fill="#FFF" />
    </Svg>
  )
}
