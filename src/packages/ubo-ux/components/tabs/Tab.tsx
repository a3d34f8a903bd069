/*
 * Draws one tab with an optional icon, a label and an optional badge. It keeps no selection of its
 * own: `selected` comes in as a prop, while presses and layout events go out through callbacks, so
 * a parent can move the selection and measure the tab. A single tone from `toneOf` colours both
 * icon and label.
 */
import type { ComponentProps } from 'react'
import { type LayoutChangeEvent, Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTheme } from '../../runtime/useTheme'
import { Badge } from '../badge/Badge'
import { Icon, type IconName } from '../icon/Icon'

export type TabItem<Key extends string = string> = {
  key: Key
  label: string
  icon?: IconName
  disabled?: boolean
  /**
   * Its presence also changes the tab's spoken name. A `style` given here is replaced, because
   * `Tab` sets its own after the spread.
   */
  badge?: ComponentProps<typeof Badge>
}

type Props = {
  trackingId: string
  tab: TabItem
  selected: boolean
  onPress: () => void
  onLayout: (event: LayoutChangeEvent) => void
}

/**
 * `selected` wins over `disabled`, so a tab that is both keeps the brand colour although its
 * pressable is disabled.
 */
function toneOf(selected: boolean, disabled: boolean) {
  if (selected) return 'brandAlt'
  return disabled ? 'disabled' : 'secondary'
}

export function Tab({ trackingId, tab, selected, onPress, onLayout }: Props) {
  const { label, icon, badge, disabled = false } = tab
  const { colors, size } = useTheme()
  const styles = useStyles(selected)
  const color = colors.content[toneOf(selected, disabled)]

  // With a badge, "Sides" is announced as "Sides, has notification", and a lookup by accessible
  // name has to match that longer text. The `x` passed to `onLayout` is relative to the tab's
  // parent, not to the screen.
  return (
    <ReportingPressable
      trackingId={trackingId}
      component="Tab"
      role="tab"
      aria-label={badge ? `${label}, has notification` : label}
      aria-selected={selected}
      disabled={disabled}
      onPress={onPress}
      onLayout={onLayout}
      style={({ hovered, pressed }) => [styles.tab, hovered && styles.hovered, pressed && styles.pressed]}
    >
      {icon && (
        <Icon
          name={icon}
          filled={selected}
          size={size[800]}
          color={color}
          accessible={false}
          style={styles.icon}
        />
      )}
      <View style={styles.labelRow}>
        <Text numberOfLines={1} style={[styles.label, { color }]}>
          {label}
        </Text>
        {badge && <Badge {...badge} style={styles.badge} />}
      </View>
    </ReportingPressable>
  )
}

/**
 * The bottom border has the same width whether or not the tab is selected and changes only its
 * colour, so selecting a tab doesn't shift its content.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, selected: boolean) => ({
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: size[300],
    paddingTop: size[350],
    paddingBottom: size[400],
    borderBottomWidth: borders.width.thicker,
    borderBottomColor: selected ? colors.content.brandAlt : colors.border.secondary,
    backgroundColor: colors.surface.primary,
  },
  hovered: { backgroundColor: colors.fill.tertiaryHover },
  pressed: { backgroundColor: colors.fill.tertiaryPressed },
  icon: { marginBottom: size[100] },
  labelRow: { flexDirection: 'row', alignItems: 'center' },
  label: text.label.lg.demi,
  badge: { marginLeft: size[100] },
}))
