/*
 * Derives the styles of a filled button from the theme, with a container and a text for each
 * state.
 */
import type { TextStyle, ViewStyle } from 'react-native'
import type { AppTheme } from './standardTheme'
import { textStyle, type FontWeight } from './typography'

/** The filled button in its three states. */
export function buttonStyle(theme: AppTheme, weight: FontWeight = 'semibold') {
  const { colours, spacing } = theme
  const container = {
    alignItems: 'center',
    backgroundColor: colours.actionAlternative,
    borderRadius: 8,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.extraLarge,
    paddingVertical: spacing.small,
  } satisfies ViewStyle
  // The colour follows the spread, so it wins over one that textStyle might set.
  const text = {
    ...textStyle(theme.fontSizes.button, weight).text,
    color: colours.actionText,
    textAlign: 'center',
  } satisfies TextStyle

  // The states differ in background alone, so a button keeps its size when it is disabled or shows
  // an error. The three texts are one shared object.
  return {
    container,
    disabledContainer: { ...container, backgroundColor: colours.actionDisabled },
    errorContainer: { ...container, backgroundColor: colours.actionDanger },
    text,
    disabledText: text,
    errorText: text,
  }
}
