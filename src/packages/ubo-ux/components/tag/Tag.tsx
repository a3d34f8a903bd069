/*
 * Draws a short label on a coloured background, with colour, tone and size picked by the caller.
 * The three choices travel together as one variant into the style factory, which turns them into
 * theme keys and picks a text colour that contrasts with the fill.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'

const TONES = { base: 'Base', dark: 'Dark', light: 'Light' } as const

/**
 * The numbers are keys into the theme's size scale, and text is a key into its label styles.
 */
const SIZES = {
  medium: { horizontal: 150, vertical: 100, text: 'md' },
  small: { horizontal: 100, vertical: 50, text: 'sm' },
  xsmall: { horizontal: 100, vertical: 50, text: 'xs' },
} as const

type Variant = {
  color: 'mono' | 'red' | 'blue' | 'green' | 'yellow'
  tone: keyof typeof TONES
  size: keyof typeof SIZES
}

type Props = Variant & { label?: string; style?: StyleProp<ViewStyle> }

export function Tag({ label, style, ...variant }: Props) {
  const styles = useStyles(variant)
  return (
    <View style={[styles.tag, style]}>
      <Text style={styles.label}>{label}</Text>
    </View>
  )
}

/**
 * Every light tone counts as pale, but at the base tone only mono and yellow do; a dark tone never
 * does.
 */
function hasPaleFill({ color, tone }: Variant) {
  return tone === 'light' || (tone === 'base' && (color === 'mono' || color === 'yellow'))
}

/**
 * For red, dark and small, the fill is colors.tag.redDark, the padding size[100] by size[50], and
 * the text, in the inverted colour, text.label.sm.demi.
 */
const useStyles = createUseStyles(({ colors, borders, size, text }, variant: Variant) => {
  const metrics = SIZES[variant.size]
  return {
    tag: {
      backgroundColor: colors.tag[`${variant.color}${TONES[variant.tone]}`],
      borderRadius: borders.radius.xxs,
      paddingHorizontal: size[metrics.horizontal],
      paddingVertical: size[metrics.vertical],
    },
    label: {
      ...text.label[metrics.text].demi,
      color: hasPaleFill(variant) ? colors.content.primary : colors.content.primaryInverted,
    },
  }
})
