/*
 * Draws the emblem and the word mark in one 145 by 32 view box. Caller props can replace the
 * theme's size, but the accessibility props are spread last and win.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg'
import { useTheme } from '../../runtime/useTheme'
import { COLORS } from '../../theme/colors'
import { Emblem } from './Emblem'
import { WORD_MARK } from './wordMark'

type Props = Omit<SvgProps, 'accessible'> & { inverted?: boolean }

export function VantarosLogo({ inverted = false, accessibilityLabel, ...surface }: Props) {
  const { logoSizes } = useTheme()
  // An absent or empty label hides the logo from screen readers.
  const accessibility: SvgProps = accessibilityLabel
    ? { accessible: true, role: 'img', 'aria-label': accessibilityLabel }
    : { 'aria-hidden': true }

  return (
    <Svg {...logoSizes.primary.standard} fill="none" viewBox="0 0 145 32" {...surface} {...accessibility}>
      <Emblem />
      <Path d={WORD_MARK} fill={inverted ? '#fff' : COLORS.fill.brandAlt} />
    </Svg>
  )
}
