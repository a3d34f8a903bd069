/*
 * Draws a round flag on a 341-unit square: a blue quarter at top left, a white star and ringed
 * disc sharing the centre `SUN`, and the other three quarters in red.
 */
import Svg, { Circle, Path } from 'react-native-svg'
import type { DrawingProps } from '#/components/icons/drawings/Drawing'
import { starPath } from '#/components/icons/drawings/shapes'

const BLUE = '#0437A0'
const SUN = { cx: 84.9, cy: 85.5 }

export function TaiwanFlagIcon({ width = 50, height = 50 }: DrawingProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 341 341" fill="none">
      <Path d="M170 170H0A170 170 0 0 1 170 0z" fill={BLUE} />
      <Path d={starPath(SUN.cx, SUN.cy, 56, 33, 12)} fill="#fff" />
      <Circle {...SUN} r={31.8} fill="#fff" stroke={BLUE} strokeWidth={4} />
      <Path d="M170 170V0A170 170 0 1 1 0 170z" fill="#F90805" />
    </Svg>
  )
}
