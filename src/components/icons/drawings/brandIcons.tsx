/*
 * Draws the brand marks as SVG. The components that take props merge them with their defaults
 * through withDefaults, so a zero size falls back to the default. Marks with fixed brand colours
 * read only the size from their props.
 */
import Svg, { Circle, G, Path } from 'react-native-svg'
import { VantarosLogo } from '#/packages/ubo-ux'
import { withDefaults, type DrawingProps } from './Drawing'
import { EmblemShape } from './EmblemShape'

const MARK_SIZE = { width: 24, height: 24 }

export function VantarosLogoIcon(props: DrawingProps) {
  // There is no viewBox, so width and height set the canvas and do not scale the emblem, which
  // stays 59.64 units wide.
  const { fill, width, height } = withDefaults(props, { fill: '#4a4a4a', width: 59.64, height: 60.75 })
  return (
    <Svg width={width} height={height}>
      <EmblemShape x={0} y={0.55} size={59.64} fill={fill} />
    </Svg>
  )
}

export function HeaderLogoIcon() {
  return <VantarosLogo />
}

export function FacebookIcon(props: DrawingProps) {
  const { fill, width, height } = withDefaults(props, { fill: '#1877F2', ...MARK_SIZE })
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill={fill} />
      <Path d="M12 24V10q0-3.5 3.5-3.5H17M7.5 13.5h9" fill="none" stroke="#FFF" strokeWidth={3.2} />
    </Svg>
  )
}

export function GoogleIcon(props: DrawingProps) {
  // The fill is not read, because the four arcs carry their own colours and join end to end.
  const { width, height } = withDefaults(props, MARK_SIZE)
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <G fill="none" strokeWidth={4}>
        <Path d="M18.4 5.6A9 9 0 0 0 4 7.9" stroke="#EA4335" />
        <Path d="M4 7.9a9 9 0 0 0 0 8.2" stroke="#FBBC05" />
        <Path d="M4 16.1a9 9 0 0 0 13.8 2.8" stroke="#34A853" />
        <Path d="M17.8 18.9A9 9 0 0 0 21 12h-9" stroke="#4285F4" />
      </G>
    </Svg>
  )
}

/**
 * Drawn twice by PaypalIcon: the lighter copy, shifted by 3 and 3.5, comes first so that the
 * darker one covers it.
 */
const LETTER_P = 'M6 2h8q6 0 5 6t-8 6H9l-1 5H3z'

export function PaypalIcon(props: DrawingProps) {
  const { width, height } = withDefaults(props, MARK_SIZE)
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Path d={LETTER_P} fill="#009CDE" transform="translate(3 3.5)" />
      <Path d={LETTER_P} fill="#003087" />
    </Svg>
  )
}
