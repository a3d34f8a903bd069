/*
 * Holds the styles that the cards, rows, pickers and suggestion lists of the address form share.
 */
import { StyleSheet } from 'react-native'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'
import { fontSizes, textStyle } from '#/theme/typography'

/**
 * Widths in a row follow flex: a doubleCell grows twice as much as a cell, and
 * autoSuggestContainer matches a cell. With rows at least 48 high, the 300 of autoSuggestList has
 * room for about six suggestions before it scrolls.
 */
export const styles = StyleSheet.create({
  addressContainer: {
    gap: spacing.large,
    padding: spacing.extraLarge,
    backgroundColor: colours.white,
    borderBottomColor: colours.searchContainerBorder,
    borderBottomWidth: 1,
  },
  fields: { gap: spacing.large },
  row: { flexDirection: 'row', gap: spacing.large },
  cell: { flex: 5 },
  doubleCell: { flex: 10 },
  hidden: { display: 'none' },
  picker: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.small,
    backgroundColor: colours.inputBackground,
    borderBottomColor: colours.sectionBorder,
    borderBottomWidth: 1,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
  },
  autoSuggestContainer: { flex: 5 },
  autoSuggestList: { maxHeight: 300 },
  error: { ...textStyle(fontSizes.description).text, color: colours.errorMessage },
  cardButton: { minHeight: 50 },
})
