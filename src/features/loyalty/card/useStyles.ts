import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { fontSizes, textStyle } from '#/theme/typography'

export const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  container: { alignItems: 'center', flexDirection: 'row', padding: spacing.small },
  text: { ...textStyle().text, color: colours.black, flex: 1, marginLeft: spacing.medium },
  redeemText: { ...textStyle(fontSizes.bodyText, 'semibold').text, color: colours.activeColor },
}))
