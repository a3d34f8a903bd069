/*
 * Gives the list group, its collections and their lines one set of themed styles, so that their
 * spacing agrees. The texts take up the free width and push the suffix to the far end of the row.
 * Icons narrower than 30 still occupy that width, which keeps the titles aligned.
 */
import { StyleSheet } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

export const useListGroupStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  card: { marginTop: spacing.large },
  collection: { paddingHorizontal: spacing.extraLarge },
  sectionHeader: { paddingTop: spacing.large },
  sectionTitle: { ...textStyle(fontSizes.cardTitle, 'semibold').text, color: colours.black },
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large, paddingVertical: spacing.large },
  icon: { alignItems: 'center', minWidth: 30 },
  texts: { flex: 1 },
  title: { ...textStyle(fontSizes.bodyText, 'semibold').text, color: colours.black },
  subtitle: { ...textStyle(fontSizes.bodyText).text, color: colours.darkGrey },
  divider: { backgroundColor: colours.searchResultsBorder, height: StyleSheet.hairlineWidth },
}))
