import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'

/** The rows of both price areas: a label at the left, an amount at the right. */
export const useSummaryStyles = createUseThemedStyles(({ colours, fontSizes, fontWeights, spacing }) => ({
  row: {
    alignItems: 'center',
    columnGap: spacing.medium,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: spacing.small,
  },
  label: { alignItems: 'center', flexDirection: 'row', flexShrink: 1 },
  shrink: { flexShrink: 1 },
  plain: { ...textStyle(15).text, color: colours.black },
  bold: { ...textStyle(15, 'bold').text, color: colours.black },
  savings: { ...textStyle(15, 'bold').text, color: colours.actionStandard },
  link: { ...textStyle(13, 'bold').text, color: colours.hyperlink, fontStyle: 'italic' },
  struck: { textDecorationLine: 'line-through' },
  originalPrice: { ...textStyle(fontSizes.description, fontWeights.medium).text, color: '#CF343D' },
  voucherDiscount: {
    ...textStyle(fontSizes.description, fontWeights.callOutText).text,
    color: colours.darkGrey,
  },
  other: { ...textStyle(fontSizes.description, fontWeights.medium).text, color: colours.darkGrey },
  orderTotal: { ...textStyle(fontSizes.bodyText, fontWeights.callOutText).text, color: colours.darkGrey },
}))
