/*
 * Draws `Emblem` in a 32 by 32 view box at the theme's tile size, which caller props can override.
 */
import Svg, { type SvgProps } from 'react-native-svg'
import { useTheme } from '../../runtime/useTheme'
import { Emblem } from './Emblem'

/** The emblem alone. */
export function VantarosTile(surface: SvgProps) {
  const { logoSizes } = useTheme()
  return (
    <Svg {...logoSizes.tile.standard} fill="none" viewBox="0 0 32 32" {...surface}>
      <Emblem />
    </Svg>
  )
}
