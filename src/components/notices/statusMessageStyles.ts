/*
 * Defines the looks that `StatusMessage` can take: a default, an alert and one for a selected
 * store. The variants spread the shared base parts and override single fields, so a change to a
 * base reaches all three. Everything is computed once, when the module loads, from `standardTheme`
 * and not from the theme hook.
 */
import type { TextStyle, ViewStyle } from 'react-native'
import { standardTheme } from '#/theme/standardTheme'
import { textStyle } from '#/theme/typography'

export type StatusMessageStyle = {
  messageContainer?: ViewStyle
  messageText?: TextStyle
  iconContainer?: ViewStyle
  icon?: { color?: string }
}

const { colours, spacing, fontSizes, extraSmallBorderRadius } = standardTheme

const messageContainer: ViewStyle = {
  borderColor: colours.darkGrey,
  borderRadius: extraSmallBorderRadius,
  borderWidth: 2,
  flexDirection: 'row',
  marginVertical: spacing.large,
  minHeight: 46,
  paddingHorizontal: spacing.medium,
  paddingVertical: spacing.small,
}
/**
 * `flexShrink` lets a long text wrap beside the icon instead of running out of the row.
 */
const messageText: TextStyle = {
  ...textStyle(fontSizes.description).text,
  alignSelf: 'center',
  color: colours.disclaimer,
  flexShrink: 1,
}
const iconContainer: ViewStyle = { justifyContent: 'center', marginRight: spacing.medium }

export const StatusMessageDefaultStyle = { messageContainer, messageText, iconContainer }

export const StatusMessageAlertStyle: StatusMessageStyle = {
  messageContainer: { ...messageContainer, borderColor: colours.actionDanger },
  messageText: { ...messageText, color: colours.actionDanger },
  iconContainer,
  icon: { color: colours.actionDanger },
}

/**
 * With a border width of 0, the border colour taken over from the base has no effect.
 */
export const SelectedStoreMessageStyle: StatusMessageStyle = {
  messageContainer: { ...messageContainer, backgroundColor: 'rgba(255, 92, 71, 0.2)', borderWidth: 0 },
  messageText: { ...messageText, color: colours.selectedStoreText },
  iconContainer: { ...iconContainer, paddingBottom: 4 },
}
