/*
 * Chooses among three forms of a row: a placeholder while loading, a plain container when the
 * control is itself a button, and otherwise one pressable surface. `ListItemContent` fills the
 * last two from the same `row` props. Only the pressable form uses the accessibility props.
 */
import { View, type AccessibilityState, type Role, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { ListItemContent, type ListItemContentProps } from './ListItemContent'
import { ListItemLoader } from './ListItemLoader'

export type ListItemProps = ListItemContentProps & {
  loading?: boolean
  accessibilityLabel?: string
  accessibilityRole?: Role
  accessibilityState?: AccessibilityState
  style?: StyleProp<ViewStyle>
}

/**
 * A control listed here fixes the row's role, and `accessibilityRole` then has no effect.
 */
const CONTROL_ROLES = { navigation: 'button', checkbox: 'checkbox', radio: 'radio' } as const

/** A list row. The whole row takes the press, unless its control is a button. */
export function ListItem({
  loading,
  accessibilityLabel,
  accessibilityRole = 'button',
  accessibilityState,
  style,
  ...row
}: ListItemProps) {
  const styles = useStyles()
  // These are read without being taken out of `row`, because the content needs them as well.
  const { trackingId, testID, control, checked = false, disabled, onPress } = row

  if (loading) {
    return (
      <View style={[styles.row, style]}>
        <ListItemLoader />
      </View>
    )
  }

  // The inner button takes `onPress` here. A pressable row around it would nest one control in
  // another.
  if (control === 'action' || control === 'actionIcon') {
    return (
      <View testID={testID} style={[styles.row, style]}>
        <ListItemContent {...row} />
      </View>
    )
  }

  const role = control ? CONTROL_ROLES[control] : accessibilityRole
  // Tests the final role, so a row given `accessibilityRole="radio"` without a control also
  // announces a checked state.
  const isCheckable = role === 'checkbox' || role === 'radio'

  // A `checked` in `accessibilityState` wins: "mixed" is announced even if the `checked` prop is
  // false. A row without `onPress` can't be pressed, yet its content is greyed only by `disabled`.
  // The caller's `style` comes last, so a background set there also hides the hover and press
  // colours.
  return (
    <ReportingPressable
      trackingId={trackingId}
      component="ListItem"
      testID={testID}
      role={role}
      aria-label={accessibilityLabel}
      aria-checked={isCheckable ? (accessibilityState?.checked ?? checked) : undefined}
      accessibilityState={accessibilityState}
      onPress={onPress}
      disabled={!onPress || disabled}
      style={({ hovered, pressed }) => [
        styles.row,
        hovered && styles.hovered,
        pressed && styles.pressed,
        style,
      ]}
    >
      <ListItemContent {...row} />
    </ReportingPressable>
  )
}

const useStyles = createUseStyles(({ colors, size }) => ({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: size[400],
    backgroundColor: colors.fill.tertiary,
  },
  hovered: { backgroundColor: colors.fill.tertiaryHover },
  pressed: { backgroundColor: colors.fill.tertiaryPressed },
}))
