/*
 * Draws a string in the theme's typography, or nothing when the string is empty or missing. The
 * text doubles as the accessibility label unless the caller gives one, and the caller's style
 * comes last, so it wins over the font's.
 */
import { Text, type StyleProp, type TextStyle } from 'react-native'
import { textStyle, type FontWeight } from '#/theme/typography'
import { useThemeParams } from '#/theme/useThemeParams'

export type StandardTextProps = {
  text?: string | null
  /**
   * Converted to a number and cut to a whole one: "11" gives 11, and 12.8 gives 12.
   */
  fontSize?: string | number
  weight?: FontWeight
  onPress?: () => void
  /** Ignored with large fonts, where cutting would leave too little to read. */
  maxLines?: number
  style?: StyleProp<TextStyle>
  accessibilityLabel?: string
  allowFontScaling?: boolean
  testID?: string
}

export function StandardText({
  text,
  fontSize,
  weight,
  maxLines,
  style,
  accessibilityLabel,
  ...rest
}: StandardTextProps) {
  const { largeFonts } = useThemeParams()
  if (!text) return null

  return (
    <Text
      {...rest}
      accessibilityLabel={accessibilityLabel ?? text}
      numberOfLines={largeFonts ? undefined : maxLines}
      style={[textStyle(Math.trunc(Number(fontSize)), weight).text, style]}
    >
      {text}
    </Text>
  )
}
