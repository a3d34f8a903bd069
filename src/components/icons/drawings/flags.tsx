/*
 * Draws round national flags. Each flag passes its props and its shapes to RoundFlag, which paints
 * a white ground, clips the shapes to a circle and lays a faint ring over the edge. Shapes use a
 * square grid of 340 units and later ones cover earlier ones, so their order matters. Of the
 * props, only width and height have an effect.
 */
import range from 'lodash/range'
import { useId, type PropsWithChildren } from 'react'
import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg'
import type { DrawingProps } from './Drawing'
import { starPath } from './shapes'

const SIDE = 340
const RADIUS = SIDE / 2

function RoundFlag({ width = 50, height = 50, children }: PropsWithChildren<DrawingProps>) {
  // Gives each mounted flag its own clip id, so that several flags on one page do not refer to the
  // same clip.
  const clipId = useId()
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${SIDE} ${SIDE}`}>
      <Defs>
        <ClipPath id={clipId}>
          <Circle cx={RADIUS} cy={RADIUS} r={RADIUS} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clipId})`}>
        <Rect width={SIDE} height={SIDE} fill="#fff" />
        {children}
      </G>
      <Circle
        cx={RADIUS}
        cy={RADIUS}
        r={RADIUS - 2}
        fill="none"
        stroke="#000"
        strokeOpacity={0.12}
        strokeWidth={4}
      />
    </Svg>
  )
}

/**
 * Fourteen stripes of about 24.3 units each. Only the even ones, 0 to 12, are drawn in red; the
 * white ground shows through as the other seven.
 */
const STRIPE = SIDE / 14

/**
 * The crescent is a gold circle partly covered by a smaller one in the canton's blue. The cover
 * reaches x 133, past the gold edge at 126, so the crescent opens to the right.
 */
export function MalaysiaFlagIcon(props: DrawingProps) {
  return (
    <RoundFlag {...props}>
      {range(0, 14, 2).map((stripe) => (
        <Rect key={stripe} y={stripe * STRIPE} width={SIDE} height={STRIPE} fill="#C60000" />
      ))}
      <Rect width={RADIUS} height={8 * STRIPE} fill="#000063" />
      <Circle cx={78} cy={120} r={48} fill="#F7C600" />
      <Circle cx={91} cy={120} r={42} fill="#000063" />
      <Path d={starPath(124, 120, 37, 16, 14)} fill="#F7C600" />
    </RoundFlag>
  )
}

const SINGAPORE_STARS = [
  starPath(165, 64, 14, 5.5),
  starPath(135, 86, 14, 5.5),
  starPath(195, 86, 14, 5.5),
  starPath(146, 122, 14, 5.5),
  starPath(184, 122, 14, 5.5),
].join('')

export function SingaporeFlagIcon(props: DrawingProps) {
  return (
    <RoundFlag {...props}>
      <Rect width={SIDE} height={RADIUS} fill="#EE2536" />
      <Circle cx={115} cy={96} r={56} fill="#fff" />
      <Circle cx={138} cy={96} r={53} fill="#EE2536" />
      <Path d={SINGAPORE_STARS} fill="#fff" />
    </RoundFlag>
  )
}

/**
 * The last star leaves out the point count and so gets five points; the others have seven.
 */
const AUSTRALIA_STARS = [
  starPath(105, 250, 42, 19, 7),
  starPath(245, 80, 20, 9, 7),
  starPath(205, 175, 20, 9, 7),
  starPath(295, 150, 20, 9, 7),
  starPath(240, 270, 20, 9, 7),
  starPath(270, 200, 11, 5),
].join('')

/**
 * The white and red crosses run past the quarter that ends at 170. The dark L-shaped band drawn
 * after them covers that overrun, so it must stay behind the stars but above the crosses.
 */
export function AustraliaFlagIcon(props: DrawingProps) {
  return (
    <RoundFlag {...props}>
      <Rect width={SIDE} height={SIDE} fill="#012169" />
      <Path d="M20 20l150 150M170 20L20 170" stroke="#fff" strokeWidth={24} />
      <Path d="M20 20l150 150M170 20L20 170" stroke="#E4002B" strokeWidth={9} />
      <Path d="M95 0v170M0 95h170" stroke="#fff" strokeWidth={42} />
      <Path d="M95 0v170M0 95h170" stroke="#E4002B" strokeWidth={24} />
      <Path d="M170 0h20v190H0v-20h170z" fill="#012169" />
      <Path d={AUSTRALIA_STARS} fill="#fff" />
    </RoundFlag>
  )
}
