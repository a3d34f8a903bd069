/*
 * Draws the small marks used on controls: crosses, plus and minus, chevrons, a tick, a calendar, a
 * cart and the like. Most components fill gaps in their props through withDefaults and then draw
 * on a fixed viewBox, so a new size scales the whole drawing. Open lines spread ROUND_LINE, which
 * turns their fill off and rounds their ends. A few icons take no props and are fixed in size and
 * colour.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg'
import { colours } from '#/theme/colours'
import { withDefaults, type Drawing, type DrawingProps } from './Drawing'
import { circlePath, ROUND_LINE } from './shapes'

/**
 * Builds a component for an open line on a 24 by 24 grid. The caller's fill ends up as the stroke
 * colour, since the line itself has no area to fill; a stroke prop is ignored.
 */
function lineIcon(lines: string, colour: string, size: number): Drawing {
  return function LineIcon(props) {
    const { fill, width, height } = withDefaults(props, { fill: colour, width: size, height: size })
    return (
      <Svg width={width} height={height} viewBox="0 0 24 24">
        <Path d={lines} stroke={fill} strokeWidth={2.4} {...ROUND_LINE} />
      </Svg>
    )
  }
}

export const Cross = lineIcon('M6.5 6.5l11 11m0-11l-11 11', colours.darkGrey, 30)
export const PlusIcon = lineIcon('M12 3v18M3 12h18', colours.darkGrey, 16)
export const MinusIcon = lineIcon('M3 12h18', colours.darkGrey, 16)

/**
 * The right and left lines fit a box 9 wide and 14 high, the down and up lines one 14 wide and 9
 * high. Chevron picks its viewBox to match, so a changed line must stay inside its box.
 */
const CHEVRONS = {
  right: 'M2 1.5L7.5 7 2 12.5',
  left: 'M7 1.5L1.5 7 7 12.5',
  down: 'M1.5 2L7 7.5 12.5 2',
  up: 'M1.5 7L7 1.5 12.5 7',
}

/**
 * Defaults come from destructuring and not from withDefaults, so zero counts as given here: an
 * opacity of 0 hides the chevron instead of falling back to 0.7.
 */
export function Chevron({
  fill = colours.darkGrey,
  width,
  height,
  opacity = 0.7,
  direction = 'right',
}: DrawingProps) {
  // With direction 'up' this gives 14 by 9, used both as the default size and as the viewBox.
  const [across, down] = direction === 'left' || direction === 'right' ? [9, 14] : [14, 9]
  return (
    <Svg width={width ?? across} height={height ?? down} viewBox={`0 0 ${across} ${down}`}>
      <Path d={CHEVRONS[direction]} stroke={fill} strokeWidth={2} opacity={opacity} {...ROUND_LINE} />
    </Svg>
  )
}

export function DropdownIcon() {
  return (
    <Svg width={13} height={8} viewBox="0 0 13 8">
      <Path d="M0 1.5L1.5 0l5 5 5-5L13 1.5 6.5 8z" fill="#4a4a4a" fillOpacity={0.25} />
    </Svg>
  )
}

export function MenuDown(props: DrawingProps) {
  const { fill, width, height } = withDefaults(props, { fill: colours.darkGrey, width: 24, height: 24 })
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Path d="M7 10h10l-5 5z" fill={fill} />
    </Svg>
  )
}

export function AndroidBackIcon() {
  return (
    <Svg width={16} height={16}>
      <Path d="M8 0l1.4 1.4L3.8 7H16v2H3.8l5.6 5.6L8 16 0 8z" fill="#404040" />
    </Svg>
  )
}

/**
 * The tick is white whatever fill is passed, so it needs a darker ground behind it.
 */
export function CheckmarkIcon(props: DrawingProps) {
  const { width, height } = withDefaults(props, { width: 20, height: 22 })
  return (
    <Svg width={width} height={height} viewBox="0 0 20 22">
      <Path d="M4.5 11.5l3.8 4 7.2-9" stroke="#FFF" strokeWidth={2.4} {...ROUND_LINE} />
    </Svg>
  )
}

export function CrossCloseIcon() {
  return (
    <Svg width={28} height={28} viewBox="0 0 28 28">
      <Circle cx={14} cy={14} r={14} fill="#4A4A4A" fillOpacity={0.7} />
      <Path d="M9.5 9.5l9 9m0-9l-9 9" stroke="#FFF" strokeOpacity={0.9} strokeWidth={2} {...ROUND_LINE} />
    </Svg>
  )
}

/**
 * Drawn on a 28 unit grid but shown at 20, so the stroke of 2.2 comes out about 1.6 wide.
 */
export function CrossCloseDarkIcon() {
  return (
    <Svg width={20} height={20} viewBox="0 0 28 28">
      <Circle cx={14} cy={14} r={14} fill="#FFFFFF" fillOpacity={0.9} />
      <Path d="M9 9l10 10m0-10L9 19" stroke="#4A4A4A" strokeOpacity={0.7} strokeWidth={2.2} {...ROUND_LINE} />
    </Svg>
  )
}

/**
 * Day squares stand 4.6 apart and are 3 wide, leaving gaps of 1.6. The first row skips the first
 * column and the last row skips the fourth, which makes ten squares.
 */
const DAY_ROWS = [
  { y: 8.5, columns: [8.7, 13.3, 17.9] },
  { y: 12.5, columns: [4.1, 8.7, 13.3, 17.9] },
  { y: 16.5, columns: [4.1, 8.7, 13.3] },
]

/**
 * The even-odd rule cuts the second outline out of the first, leaving a thin border and a solid
 * band 6.5 high at the top. The day squares are then drawn in the opening.
 */
export function Calendar(props: DrawingProps) {
  const { fill, width, height } = withDefaults(props, { fill: '#454545', width: 26, height: 24 })
  return (
    <Svg width={width} height={height} viewBox="0 0 25 23">
      <Path
        d="M4 0h17a4 4 0 0 1 4 4v15a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4zM1.5 6.5V19A2.5 2.5 0 0 0 4 21.5h17a2.5 2.5 0 0 0 2.5-2.5V6.5z"
        fill={fill}
        fillRule="evenodd"
      />
      {DAY_ROWS.flatMap(({ y, columns }) =>
        columns.map((x) => (
          <Rect key={`${x} ${y}`} x={x} y={y} width={3} height={2.8} rx={0.7} fill={fill} />
        )),
      )}
    </Svg>
  )
}

export function CartIcon(props: DrawingProps) {
  const { fill, width, height } = withDefaults(props, { fill: colours.activeColor, width: 19, height: 16 })
  return (
    <Svg width={width} height={height} viewBox="0 0 19.1582031 16.3193359">
      <Path d="M.8.8h2.8l1.9 10.8h11M4.1 3h14.2l-1.3 6H5.1" stroke={fill} strokeWidth={1.4} {...ROUND_LINE} />
      <Path d={circlePath(7, 14.7, 1.5) + circlePath(15, 14.7, 1.5)} fill={fill} />
    </Svg>
  )
}

/**
 * The can is filled by the even-odd rule, so the three narrow outlines inside it stay open as
 * slots. The lid and handle are a separate stroked line in the same colour.
 */
export function TrashCanIcon(props: DrawingProps) {
  const { fill, width, height } = withDefaults(props, { fill: '#FFFFFF', width: 25, height: 25 })
  return (
    <Svg width={width} height={height} viewBox="0 0 17 18">
      <Path d="M1.3 3.3h14.4M5.8 3V.8h5.4V3" stroke={fill} strokeWidth={1.4} {...ROUND_LINE} />
      <Path
        d="M2.3 5h12.4l-.8 11.3a1.8 1.8 0 0 1-1.8 1.7H4.9a1.8 1.8 0 0 1-1.8-1.7zM5 7l.3 9h1.1l-.3-9zM7.95 7v9h1.1V7zM10.9 7l-.3 9h1.1l.3-9z"
        fill={fill}
        fillRule="evenodd"
      />
    </Svg>
  )
}
