/*
 * Turns a function from theme to styles into a hook that returns the finished style sheet.
 */
import memoize from 'lodash/memoize'
import { StyleSheet } from 'react-native'
import type { LoyaltyTheme } from './loyaltyTheme'
import { useLoyaltyTheme } from './LoyaltyThemeProvider'

export function createUseLoyaltyStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  makeStyles: (theme: LoyaltyTheme) => Styles,
) {
  // The cache is keyed by the theme object's identity, so components share one sheet per theme.
  // `makeStyles` must therefore depend on nothing but the theme.
  const stylesFor = memoize((theme: LoyaltyTheme) => StyleSheet.create<Styles>(makeStyles(theme)))

  return function useStyles() {
    return stylesFor(useLoyaltyTheme())
  }
}
