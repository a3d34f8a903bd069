/*
 * Derives the styles of a card, with or without a shadow, from the theme's colours, spacing and
 * corner radius.
 */
import type { AppTheme } from './standardTheme'
import { textStyle } from './typography'
import type { NamedStyles } from './useThemedStyles'

export function cardStyles({ colours, spacing, borderRadius, fontSizes }: AppTheme) {
  // Shared by both outer containers, so they differ in nothing but the shadow. Neither clips its
  // content; card does that.
  const noShadow = { backgroundColor: colours.cardBackground, borderRadius }

  return {
    shadowContainer: { ...noShadow, boxShadow: '0 1px 5px rgba(0, 0, 0, 0.16)' },
    noShadow,
    card: { backgroundColor: colours.cardBackground, borderRadius, overflow: 'hidden' },
    childrenContainer: { margin: spacing.large },
    titleContainer: { justifyContent: 'center', paddingVertical: spacing.small },
    titleText: { ...textStyle(fontSizes.heading, 'semibold').text, color: colours.black },
  } satisfies NamedStyles
}
