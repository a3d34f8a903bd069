/*
 * Builds the store search's styles from the theme's colours, so a caller passes in the current
 * theme when it renders.
 */
import { StyleSheet } from 'react-native'
import type { AppTheme } from '#/theme/standardTheme'

export function buildStyles({ colours }: AppTheme) {
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: colours.backgroundColor },
    spinner: { alignSelf: 'center', margin: 20 },
    notice: { margin: 20 },
    noticeText: { textAlign: 'center' },
  })
}
