/*
 * Draws a pizza split into two halves, and the dashed outlines that stand for a half not yet
 * chosen. Both empty halves come from one drawing of the left side; the right one is its mirror
 * image.
 */
import Svg, { Path } from 'react-native-svg'
import { colours } from '#/theme/colours'
import { withDefaults, type Drawing, type DrawingProps } from './Drawing'
import { circlePath, ROUND_LINE } from './shapes'

/**
 * All three circles end left of x 15, inside the left half, whose flat edge is at 17.
 */
const PEPPERONI = circlePath(12, 11, 2.4) + circlePath(8, 18, 2.4) + circlePath(12.5, 25, 2.4)

export function HalfnHalfIcon(props: DrawingProps) {
  // Only the size can be changed; the colours are fixed.
  const { width, height } = withDefaults(props, { width: 36, height: 36 })
  return (
    <Svg width={width} height={height} viewBox="0 0 36 36">
      <Path d="M17 1a17 17 0 0 0 0 34zM19 1a17 17 0 0 1 0 34z" fill="#D9963F" />
      <Path d="M17 4a14 14 0 0 0 0 28zM19 4a14 14 0 0 1 0 28z" fill="#FFD873" />
      <Path d={PEPPERONI} fill={colours.pickup} />
      <Path d="M22 10l3 2M26 18l3-1.5M22.5 23l2 3" stroke="#368930" strokeWidth={2.2} {...ROUND_LINE} />
    </Svg>
  )
}

/** The outline of the half that is still to be chosen, with a plus in it. */
function emptyHalf(transform?: string): Drawing {
  return function EmptyHalf(props) {
    const { fill, width, height } = withDefaults(props, { fill: colours.grey, width: 64, height: 120 })
    return (
      <Svg width={width} height={height} viewBox="0 0 64 120">
        <Path
          d="M61 2a58 58 0 0 0 0 116z"
          fill="#FFF"
          fillOpacity={0.6}
          stroke={fill}
          strokeWidth={2}
          strokeDasharray="6 5"
          transform={transform}
        />
        <Path d="M36 50v20M26 60h20" stroke={fill} strokeWidth={3} transform={transform} {...ROUND_LINE} />
      </Svg>
    )
  }
}

export const HalfHalfEmptyLeft = emptyHalf()
/**
 * The scale applies first and the shift second, so x becomes 64 - x. The flat edge moves from 61
 * to 3, and the centre of the plus from 36 to 28.
 */
export const HalfHalfEmptyRight = emptyHalf('translate(64 0) scale(-1 1)')
