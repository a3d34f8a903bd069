/*
 * Renders a themed text button whose colour pair is chosen by name from the loyalty theme. Other
 * pressable props pass through to the underlying `Pressable`, while the press handler and the
 * style stay under this component's control.
 */
import { Pressable, type PressableProps } from 'react-native'
import { createUseLoyaltyStyles } from '../theme/createUseLoyaltyStyles'
import type { LoyaltyColorKey } from '../theme/loyaltyTheme'
import { useLoyaltyTheme } from '../theme/LoyaltyThemeProvider'
import { LoyaltyText } from './LoyaltyText'

/**
 * `children` is narrowed to a string because it is rendered inside a text element.
 */
type Props = Omit<PressableProps, 'children' | 'onPress' | 'style'> & {
  children: string
  colors?: LoyaltyColorKey
  numberOfLines?: number
  onClick: () => void
}

export function LoyaltyButton({ children, colors = 'primary', numberOfLines, onClick, ...pressable }: Props) {
  const styles = useStyles()
  const { foreground, background } = useLoyaltyTheme().colors[colors]

  // Order matters in the props below: a caller may replace `role`, since the spread follows it,
  // but `onPress` and `style` come after the spread and win. `onClick` is called without the press
  // event.
  return (
    <Pressable
      role="button"
      {...pressable}
      onPress={() => onClick()}
      style={({ pressed }) => [styles.button, { backgroundColor: background }, pressed && styles.pressed]}
    >
      <LoyaltyText
        numberOfLines={numberOfLines}
        style={[styles.label, colors === 'textButton' && styles.bareLabel, { color: foreground }]}
      >
        {children}
      </LoyaltyText>
    </Pressable>
  )
}

const useStyles = createUseLoyaltyStyles(({ dimensions, fonts }) => ({
  button: { borderRadius: dimensions.radius.small },
  pressed: { opacity: 0.6 },
  label: { ...fonts.strong, fontSize: 17, paddingHorizontal: 20, paddingVertical: 8, textAlign: 'center' },
  bareLabel: { paddingHorizontal: 8 },
}))
