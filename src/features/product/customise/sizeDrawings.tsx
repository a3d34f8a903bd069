/*
 * Two SVG drawings that take their colour and size from the caller and scale through their view
 * boxes.
 */
import Svg, { Circle, Ellipse } from 'react-native-svg'
import { colours } from '#/theme/colours'

type Props = { color?: string; width?: number; height?: number }

export function CircleIcon({ color = '#454545', width = 26, height = 26 }: Props) {
  // Half of the stroke lies outside the radius, so 12 + 1 = 13 reaches the edge of the 26-wide box
  // without being cut off.
  return (
    <Svg testID={`circle.color.${color}`} width={width} height={height} viewBox="0 0 26 26">
      <Circle cx={13} cy={13} r={12} fill="none" stroke={color} strokeWidth={2} />
    </Svg>
  )
}

/**
 * The middle of the 63 by 68 view box, shared so that both rings stay concentric.
 */
const CENTRE = { cx: 31.5, cy: 34 }

/** A pizza from above. */
export function ExtraLarge({ color = colours.vantarosSlate, width = 63, height = 61 }: Props) {
  return (
    <Svg width={width} height={height} viewBox="0 0 63 68">
      <Ellipse {...CENTRE} rx={30} ry={30} fill={colours.white} stroke={color} strokeWidth={3} />
      <Ellipse {...CENTRE} rx={20} ry={20} fill="none" stroke={color} strokeWidth={3} strokeDasharray="2 2" />
    </Svg>
  )
}
