/*
 * Holds the themed styles shared by the components of the basket's body, built from the theme's
 * colours and spacing and the device's font scale.
 */
import { StyleSheet } from 'react-native'
import { addColorHexAlpha } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

/**
 * The negative margin on categories equals the padding of each cell, so the outer buttons line up
 * with the container while neighbours stay two paddings apart. The menu button grows with large
 * text but never shrinks below 38: a font scale of 1.5 gives 57, and 0.8 still gives 38.
 */
export const useBasketContainerStyles = createUseThemedStyles(
  ({ colours, spacing }, _props, { fontScale }) => ({
    content: { paddingVertical: spacing.small },
    loading: { ...StyleSheet.absoluteFill, backgroundColor: addColorHexAlpha(colours.white, 0.6) },
    footer: { marginTop: spacing.medium, paddingHorizontal: spacing.medium },
    quietButton: { backgroundColor: addColorHexAlpha(colours.activeColor, 0.1) },
    quietButtonText: { color: colours.activeColor, flexShrink: 1 },
    categories: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.extraSmall * 2 },
    categoryCell: { padding: spacing.extraSmall * 2, width: '50%' },
    categoryButton: { flexDirection: 'row', gap: spacing.medium, paddingHorizontal: spacing.medium },
    aboutPricing: { justifyContent: 'center', marginTop: 10 },
    empty: {
      alignItems: 'center',
      alignSelf: 'center',
      gap: spacing.large,
      marginBottom: spacing.extraLarge,
      maxWidth: 300,
    },
    emptyText: { color: colours.darkGrey, textAlign: 'center' },
    menuButton: { minHeight: 38 * Math.max(fontScale, 1), minWidth: 140 },
    restartButton: { backgroundColor: colours.transaparent, marginHorizontal: 10, marginTop: spacing.small },
    restartText: { color: colours.actionDanger },
  }),
)
