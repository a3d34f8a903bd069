/*
 * Wraps its children in the theme's card look. The outer view takes the shadow and the caller's
 * `style`, the middle one the card itself, and the inner one the padding that `noPadding` leaves
 * off.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { cardStyles } from '#/theme/cardStyles'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { prefixedId } from '../testIds'

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle>; noPadding?: boolean; testID?: string }

export function GenericCard({ children, style, noPadding = false, testID }: Props) {
  const styles = cardStyles(useVantarosTheme())

  return (
    <View testID={prefixedId('generic-card.', testID)} style={[styles.shadowContainer, style]}>
      <View style={styles.card}>
        <View
          testID={prefixedId('generic-card.children.', testID)}
          style={!noPadding && styles.childrenContainer}
        >
          {children}
        </View>
      </View>
    </View>
  )
}
