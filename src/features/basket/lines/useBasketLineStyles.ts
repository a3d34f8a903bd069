import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

/** The looks that all kinds of line share. Large fonts stack what otherwise stands side by side. */
export const useBasketLineStyles = createUseThemedStyles(({ colours, spacing }, _props, { largeFonts }) => {
  const flexDirection = largeFonts ? 'column' : 'row'
  return {
    line: {
      borderTopColor: colours.sectionBorder,
      borderTopWidth: 0.5,
      padding: 8,
      paddingHorizontal: spacing.extraLarge,
    },
    stack: { gap: spacing.small },
    half: { marginTop: spacing.medium },
    inner: { columnGap: spacing.extraSmall, flexDirection },
    details: { flexGrow: 1, flexShrink: 1, gap: spacing.extraSmall, ...(!largeFonts && { flexBasis: 0 }) },
    spread: { columnGap: spacing.medium, flexDirection, justifyContent: 'space-between' },
    flexRow: { alignItems: 'center', columnGap: spacing.small, flexDirection: 'row', flexShrink: 1 },
    text: { color: colours.black, flexShrink: 1 },
    description: { color: colours.darkGrey, flexShrink: 1 },
    link: { color: colours.activeColor },
    danger: { color: colours.defaultError },
    disabled: { color: colours.disabledText },
  }
})
