/*
 * Draws the decorative icon of the basket's sign-up card in the theme's primary and secondary
 * colours. It is hidden from screen readers, as the text beside it carries the message.
 */
import Svg, { Circle, Path } from 'react-native-svg'
import { useLoyaltyTheme } from '../theme/LoyaltyThemeProvider'

/** A slice on a gold coin. */
export function BasketRewardsIcon() {
  const { primary, secondary } = useLoyaltyTheme().colors

  // Later shapes paint over earlier ones, so the coin comes first, then the slice, its crust and
  // the toppings.
  return (
    <Svg aria-hidden width={35} height={35} viewBox="0 0 35 35">
      <Circle cx={17.5} cy={17.5} r={17.5} fill={secondary.background} />
      <Path d="M17.5 29 9.5 12q8-4 16 0Z" fill={primary.background} />
      <Path
        d="M9.5 11q8-4 16 0"
        fill="none"
        stroke={primary.foreground}
        strokeLinecap="round"
        strokeWidth={3}
      />
      <Circle cx={15.2} cy={15.2} r={1.7} fill={primary.foreground} />
      <Circle cx={20.2} cy={16.4} r={1.4} fill={primary.foreground} />
      <Circle cx={17.3} cy={21.2} r={1.5} fill={primary.foreground} />
    </Svg>
  )
}
