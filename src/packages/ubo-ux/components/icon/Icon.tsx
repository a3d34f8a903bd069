/*
 * Draws a named icon from one of three sources: a PNG, a custom drawing or the glyph table. `Icon`
 * settles the defaults, the box and the accessibility props, then `Artwork` finds the source and
 * draws at the requested size.
 */
import { Image, View, type StyleProp, type ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTheme } from '../../runtime/useTheme'
import {
  CUSTOM_PNG_MAP,
  CUSTOM_SVG_MAP,
  isCustomPng,
  isCustomSvg,
  type CustomPngName,
  type CustomSvgName,
} from './customIcons'
import GLYPHS from './glyphs.generated.json'

export type IconName = keyof typeof GLYPHS | CustomSvgName | CustomPngName

type Props = {
  name: IconName
  size?: number
  color?: string
  filled?: boolean
  style?: StyleProp<ViewStyle>
  accessible?: boolean
  accessibilityLabel?: string
}

const DEFAULT_SIZE = 24
// A caller may make the box smaller than the glyph, which a browser would then squeeze.
const UNSHRINKABLE = { flexShrink: 0 }

export function Icon({
  name,
  size = DEFAULT_SIZE,
  color,
  filled = false,
  style,
  accessible = true,
  accessibilityLabel,
}: Props) {
  const { colors } = useTheme()
  const styles = useStyles(size)
  // `style` can override the box, but the artwork still uses `size`. With `accessible` false, the
  // role and label are dropped even if a label was passed.
  return (
    <View
      style={[styles.container, style]}
      accessible={accessible}
      role={accessible ? 'img' : undefined}
      aria-label={accessible ? accessibilityLabel : undefined}
    >
      <Artwork name={name} size={size} color={color ?? colors.content.primary} filled={filled} />
    </View>
  )
}

function Artwork({ name, size, color, filled }: Required<Pick<Props, 'name' | 'size' | 'color' | 'filled'>>) {
  // An image keeps its own colours; `color` and `filled` don't reach it.
  if (isCustomPng(name)) return <Image source={CUSTOM_PNG_MAP[name]} style={{ width: size, height: size }} />
  if (isCustomSvg(name)) {
    const Drawing = CUSTOM_SVG_MAP[name]
    return <Drawing width={size} height={size} fill={color} />
  }
  // Both checks above must come first: they narrow `name` to a key of the glyph table.
  const glyph = GLYPHS[name]
  // The view box runs from -960 to 0 vertically, so glyph paths use negative y values. At size 24
  // one unit is 0.025 wide. A glyph without a filled outline falls back to the outlined one.
  return (
    <Svg width={size} height={size} viewBox="0 -960 960 960" style={UNSHRINKABLE}>
      <Path d={filled && 'filled' in glyph ? glyph.filled : glyph.outlined} fill={color} />
    </Svg>
  )
}

const useStyles = createUseStyles((_theme, size: number) => ({
  container: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
}))
