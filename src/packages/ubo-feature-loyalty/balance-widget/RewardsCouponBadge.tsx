/*
 * Draws a short text, such as a coupon count, inside a shield in the theme's colours. It is hidden
 * from screen readers; further SVG props are spread last and so override the defaults.
 */
import Svg, { Path, Text, type SvgProps } from 'react-native-svg'
import { useLoyaltyTheme } from '../theme/LoyaltyThemeProvider'

/**
 * Keeps at least 6 units from the edges of the 106 by 132 box, room for the outer half of the 10
 * unit stroke.
 */
const SHIELD = 'M53 6 100 22V78Q100 110 53 126 6 110 6 78V22Z'

export function RewardsCouponBadge({ text, ...drawing }: SvgProps & { text: string }) {
  const { colors } = useLoyaltyTheme()

  return (
    <Svg aria-hidden width={28} height={35} viewBox="0 0 106 132" {...drawing}>
      <Path
        d={SHIELD}
        fill={colors.surface.background}
        stroke={colors.secondary.background}
        strokeLinejoin="round"
        strokeWidth={10}
      />
      <Text
        x="50%"
        y="55%"
        dy={10}
        fill={colors.text.foreground}
        fontFamily="SFProText-Heavy, SF Pro Text, sans-serif"
        fontSize={50}
        fontWeight="bold"
        textAnchor="middle"
      >
        {text}
      </Text>
    </Svg>
  )
}
