import { StyleSheet } from 'react-native'
import { spacing } from '#/theme/standardTheme'

export const layout = StyleSheet.create({
  fill: { flex: 1 },
  /** A column of cards that takes the screen. */
  cards: { flex: 1, padding: spacing.large },
  /** A column of cards that leaves the map below it free to touch. */
  cardsOverMap: { flexShrink: 1, padding: spacing.large, pointerEvents: 'box-none' },
  form: { gap: spacing.medium },
  pinnedCard: { left: spacing.large, position: 'absolute', right: spacing.large },
  atTop: { top: spacing.large },
  atBottom: { bottom: spacing.large },
})
