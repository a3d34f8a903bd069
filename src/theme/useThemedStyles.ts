import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native'
import type { AppTheme } from './standardTheme'
import { useThemeParams, type FontParams } from './useThemeParams'
import { useVantarosTheme } from './useVantarosTheme'

export type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>

export type StyleInputs<Props = object> = FontParams & { theme: AppTheme; props: Props }

const NO_PROPS = {}

/** Builds the factory's styles, and again whenever the theme, the text size or the `props` record changes. */
export function useThemedStyles<Styles extends NamedStyles>(factory: (inputs: StyleInputs) => Styles): Styles
export function useThemedStyles<Styles extends NamedStyles, Props extends object>(
  factory: (inputs: StyleInputs<Props>) => Styles,
  props: Props,
): Styles
export function useThemedStyles(factory: (inputs: StyleInputs) => NamedStyles, props: object = NO_PROPS) {
  const theme = useVantarosTheme()
  const fontParams = useThemeParams()
  return StyleSheet.create(factory({ theme, ...fontParams, props }))
}
