/*
 * Renders one entry of an action list: an optional icon, a label and, for a selected item, a check
 * mark. The entry type chooses role, minimum height and colours through one table. Disabled
 * entries swap those colours for the disabled one and stop taking touches. Presses go through
 * `ReportingPressable`, which receives the tracking id.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTheme } from '../../runtime/useTheme'
import { Icon, type IconName } from '../icon/Icon'

/**
 * `height` is a key into the theme's `size` scale, and `label` and `icon` are keys into its
 * `content` colours; none of them is a pixel value. A new type needs all four fields, because the
 * styles and the markup read them without a fallback.
 */
const TYPES = {
  item: { role: 'button', height: 1000, label: 'primary', icon: 'primary' },
  section: { role: 'heading', height: 1200, label: 'tertiary', icon: 'primary' },
  destructive: { role: 'button', height: 1000, label: 'negative', icon: 'negative' },
} as const

/**
 * Unlike the heights above, this goes to `Icon` directly and isn't looked up in the theme.
 */
const ICON_SIZE = 24

type EntryType = keyof typeof TYPES

export type ActionListItemProps = {
  trackingId: string
  label: string
  type?: EntryType
  icon?: IconName
  disabled?: boolean
  selected?: boolean
  onSelect?: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function ActionListItem({
  trackingId,
  label,
  type = 'item',
  icon,
  disabled = false,
  selected = false,
  onSelect,
  style,
  testID,
}: ActionListItemProps) {
  const { content } = useTheme().colors
  const styles = useItemStyles({ type, disabled })

  // `selected` is announced for any type, but the check mark appears for `item` alone. The icons
  // are not accessible on their own, since the label already names the entry. The state styles
  // come after the caller's `style`, so hover, press and focus remain visible.
  return (
    <ReportingPressable
      trackingId={trackingId}
      component="ActionListItem"
      testID={testID}
      onPress={onSelect}
      disabled={disabled}
      role={TYPES[type].role}
      aria-label={label}
      accessibilityState={{ selected }}
      style={({ hovered, pressed, focused }) => [
        style,
        styles.entry,
        hovered && styles.hovered,
        pressed && styles.pressed,
        focused && styles.focused,
      ]}
    >
      {icon && (
        <Icon
          name={icon}
          size={ICON_SIZE}
          color={content[disabled ? 'disabled' : TYPES[type].icon]}
          accessible={false}
        />
      )}
      <View style={styles.inner}>
        <Text style={styles.label}>{label}</Text>
        {type === 'item' && selected && (
          <Icon name="check" size={ICON_SIZE} color={content.brandAlt} accessible={false} />
        )}
      </View>
    </ReportingPressable>
  )
}

/**
 * The border has its full width from the start and is merely transparent, so gaining focus changes
 * a colour and doesn't shift the layout. `minHeight` lets a long label wrap and grow the entry.
 */
const useItemStyles = createUseStyles(
  ({ borders, colors, size, text }, { type, disabled }: { type: EntryType; disabled: boolean }) => ({
    entry: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: size[200],
      minHeight: size[TYPES[type].height],
      paddingHorizontal: size[300],
      borderRadius: borders.radius.xs,
      borderWidth: borders.width.thick,
      borderColor: 'transparent',
      pointerEvents: disabled ? 'none' : 'auto',
    },
    hovered: { backgroundColor: colors.fill.tertiaryHover },
    pressed: { backgroundColor: colors.fill.tertiaryPressed },
    focused: { borderColor: colors.border.focus },
    inner: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: size[200],
      paddingVertical: size[100],
    },
    label: {
      ...text.label.lg.book,
      flexShrink: 1,
      color: colors.content[disabled ? 'disabled' : TYPES[type].label],
    },
  }),
)
