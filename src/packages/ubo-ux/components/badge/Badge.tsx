/*
 * Renders a small marker whose shape follows from its content: an icon, a label, both or neither.
 * Size and colour names are resolved through the theme, and the same colour rule serves the icon
 * and the label. While loading, a skeleton is laid over the badge, which keeps its content and
 * thus its size.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { useTheme } from '../../runtime/useTheme'
import type { Colors } from '../../theme/colors'
import type { Theme } from '../../theme/theme'
import { Icon, type IconName } from '../icon/Icon'
import { BadgeLoader } from './BadgeLoader'

/**
 * `height` and the paddings are keys into the theme's `size` scale, whereas `glyph` is passed
 * straight to `Icon` as its size.
 */
const SIZES = {
  md: { height: 800, iconPadding: 200, labelPadding: 300, glyph: 24 },
  sm: { height: 500, iconPadding: 100, labelPadding: 200, glyph: 16 },
  xs: { height: 400, iconPadding: 100, labelPadding: 150, glyph: 16 },
} as const

export type BadgeColor = keyof Colors['badge']
type BadgeSize = keyof typeof SIZES

type Props = {
  color?: BadgeColor
  size?: BadgeSize
  icon?: IconName
  label?: string
  numberOfLines?: number
  loading?: boolean
  testID?: string
  style?: StyleProp<ViewStyle>
}

/**
 * These backgrounds are light, so they take the primary content colour; the others take the
 * inverted one.
 */
const PALE_COLORS: BadgeColor[] = ['yellow', 'grey', 'white']

function getBadgeFontColor({ colors }: Theme, color: BadgeColor | undefined) {
  // Without a colour this yields undefined, so neither the icon nor the label gets an explicit
  // colour.
  return color && colors.content[PALE_COLORS.includes(color) ? 'primary' : 'primaryInverted']
}

const getBadgeIconSize = (size: BadgeSize) => SIZES[size].glyph

/** An icon disc, a text pill or, with neither, a dot. */
export function Badge({ color, size = 'sm', icon, label, numberOfLines, loading, testID, style }: Props) {
  const theme = useTheme()
  const styles = useStyles({ color, size })

  // `!!label` turns an empty string into false. An empty label therefore counts as no label and
  // gives a dot when there is no icon, and no bare string ends up inside the `View`.
  return (
    <View
      testID={testID}
      accessible={false}
      style={[
        styles.badge,
        icon && styles.disc,
        !!label && styles.pill,
        !icon && !label && styles.dot,
        style,
      ]}
    >
      {icon && (
        <Icon
          name={icon}
          size={getBadgeIconSize(size)}
          color={getBadgeFontColor(theme, color)}
          filled
          accessible={false}
        />
      )}
      {!!label && (
        <Text numberOfLines={numberOfLines} style={styles.label}>
          {label}
        </Text>
      )}
      {loading && <BadgeLoader testID={partId(testID, 'loader')} />}
    </View>
  )
}

/**
 * A disc is as wide as it is high, except at `xs`, where the width follows from the glyph and its
 * padding. The dot has one fixed size and ignores `size`.
 */
const useStyles = createUseStyles((theme, { color, size }: { color?: BadgeColor; size: BadgeSize }) => {
  const height = theme.size[SIZES[size].height]
  return {
    badge: {
      backgroundColor: color && theme.colors.badge[color],
      borderRadius: theme.borders.radius.full,
      alignItems: 'center',
      justifyContent: 'center',
    },
    disc: { height, width: size === 'xs' ? undefined : height, padding: theme.size[SIZES[size].iconPadding] },
    pill: { height, flexGrow: 1, paddingHorizontal: theme.size[SIZES[size].labelPadding] },
    dot: { width: theme.size[200], height: theme.size[200] },
    label: { ...theme.text.label[size].demi, color: getBadgeFontColor(theme, color) },
  }
})
