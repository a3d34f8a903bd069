/*
 * Lays out the items as tabs of equal share in one track and hands the pressed key to `onPress`.
 * The selection belongs to the caller, who passes it back as `active`. The only local state is the
 * track's width, set by `onLayout` and read by `showLabel` for each item. As the items share that
 * width and one threshold, the labels of items with icons come and go together.
 */
import { useState } from 'react'
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { partId } from '../../runtime/partId'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTheme } from '../../runtime/useTheme'
import type { ContentColor } from '../../theme/colors'
import type { Theme } from '../../theme/theme'
import { Icon, type IconName } from '../icon/Icon'

export type ServiceToggleItem<Key extends string = string> = {
  /**
   * Must be unique among the items: it is the React key, the value given to `onPress` and what
   * `active` is compared with. It is also the spoken name of an item without a label.
   */
  itemKey: Key
  label?: string
  icon?: IconName
  /**
   * Applies only while the item is selected and not disabled.
   */
  iconActiveColor?: ContentColor
  disabled?: boolean
}

type Props<Key extends string> = {
  trackingId: string
  items: readonly ServiceToggleItem<Key>[]
  active?: Key
  onPress: (itemKey: Key) => void
  testID?: string
  style?: StyleProp<ViewStyle>
}

const MIN_LABELLED_ITEM_WIDTH = 162
const TRACK_INSET = 8

/**
 * An item without an icon keeps its label at any width, since it would otherwise be blank. With an
 * icon, three items need a track of 162 * 3 + 8 = 494 to show their labels. An undefined width
 * falls back to `Infinity`, so labels are shown until the track has been measured.
 */
function showLabel({ label, icon }: ServiceToggleItem, itemCount: number, trackWidth = Infinity) {
  return !!label && (!icon || trackWidth >= MIN_LABELLED_ITEM_WIDTH * itemCount + TRACK_INSET)
}

function getIconColor(
  { colors }: Theme,
  { disabled, iconActiveColor = 'primary' }: ServiceToggleItem,
  selected: boolean,
) {
  // Tested first, so an item that is both selected and disabled looks disabled.
  if (disabled) return colors.content.disabled
  return colors.content[selected ? iconActiveColor : 'primary']
}

/** A segmented control. In a narrow track, labels give way to their icons. */
export function ServiceToggle<Key extends string>({
  trackingId,
  items,
  active,
  onPress,
  testID,
  style,
}: Props<Key>) {
  const theme = useTheme()
  const styles = useStyles()
  // Undefined until the first layout event; later events update it, so labels can return when the
  // track widens.
  const [trackWidth, setTrackWidth] = useState<number>()

  return (
    <View
      role="tablist"
      testID={testID}
      style={[styles.track, style]}
      onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}
    >
      {items.map((item) => {
        const { itemKey, label, icon, disabled } = item
        // With no `active`, or with a key that matches no item, no tab is selected.
        const selected = itemKey === active
        // A selected tab gets no hover or press style, and if it is also disabled it loses the
        // active style too. The tracking id is the same for all items. The spoken name does not
        // depend on the visible text, so a tab reduced to its icon can still be announced.
        return (
          <ReportingPressable
            key={itemKey}
            trackingId={`${trackingId}.select-item`}
            component="ServiceToggle"
            testID={partId(testID, itemKey)}
            onPress={() => onPress(itemKey)}
            disabled={disabled}
            role="tab"
            aria-label={label || itemKey}
            aria-selected={selected}
            style={({ hovered, pressed }) => [
              styles.item,
              selected ? !disabled && styles.active : [hovered && styles.hovered, pressed && styles.pressed],
            ]}
          >
            {icon && (
              <Icon
                name={icon}
                size={theme.size[600]}
                color={getIconColor(theme, item, selected)}
                filled
                accessible={false}
              />
            )}
            {showLabel(item, items.length, trackWidth) && (
              <Text numberOfLines={1} style={[styles.label, disabled && styles.disabledLabel]}>
                {label}
              </Text>
            )}
          </ReportingPressable>
        )
      })}
    </View>
  )
}

/**
 * A zero `flexBasis` with equal `flexGrow` shares the track evenly whatever the length of the
 * labels; the width per item in `showLabel` counts on that.
 */
const useStyles = createUseStyles(({ borders, colors, shadows, size, text }) => ({
  track: {
    width: '100%',
    flexDirection: 'row',
    gap: size[100],
    padding: size[100],
    borderRadius: borders.radius.full,
    backgroundColor: colors.surface.secondary,
  },
  item: {
    flexBasis: 0,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size[200],
    minHeight: size[1200],
    paddingHorizontal: size[350],
    borderRadius: borders.radius.full,
    backgroundColor: colors.fill.tertiary,
  },
  active: { ...shadows.md, backgroundColor: colors.fill.overlay },
  hovered: { backgroundColor: colors.fill.tertiaryHover },
  pressed: { backgroundColor: colors.fill.tertiaryPressed },
  label: { ...text.label.md.demi, flexShrink: 1, color: colors.content.primary },
  disabledLabel: { color: colors.content.disabled },
}))
