/*
 * Builds the glyph and texts once as `content`, then puts them in one of two shells: a plain
 * `View` when there is no `onPress`, or a `ReportingPressable` that carries the role, the label
 * and the checked state. The glyph's colour follows `checked` and `disabled`, while the texts keep
 * the primary colour throughout.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTheme } from '../../runtime/useTheme'
import { Icon, type IconName } from '../icon/Icon'

export type SelectionControlProps = {
  trackingId: string
  label?: string
  helpText?: string
  disabled?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * `glyph` and `checked` arrive separately, so a caller must derive both from the same state to
 * keep the picture and the spoken state in step.
 */
type Props = SelectionControlProps & {
  component: 'Checkbox' | 'Radio'
  glyph: { name: IconName; filled: boolean }
  checked: boolean
  accessible: boolean
  testID?: string
}

const ROLES = { Checkbox: 'checkbox', Radio: 'radio' } as const

/** What `Checkbox` and `Radio` share: a glyph for the state, with texts beside it. */
export function SelectionControl({
  trackingId,
  component,
  glyph,
  checked,
  accessible,
  label,
  helpText,
  disabled,
  onPress,
  style,
  testID,
}: Props) {
  const { colors, size } = useTheme()
  const styles = useStyles()
  // `disabled` overrides this below, so a checked but disabled glyph takes the disabled colour,
  // not the brand one.
  const stateColor = checked ? colors.content.brandAlt : colors.content.secondary

  // The `!!` turns an empty text into `false`; a bare `''` would become a child of the `View`, and
  // React Native allows strings only inside `Text`.
  const content = (
    <>
      <Icon
        {...glyph}
        size={size[600]}
        color={disabled ? colors.content.disabled : stateColor}
        accessible={false}
      />
      {!!(label || helpText) && (
        <View style={styles.texts}>
          {!!label && (
            <Text aria-disabled={disabled} style={styles.label}>
              {label}
            </Text>
          )}
          {!!helpText && (
            <Text aria-disabled={disabled} style={styles.helpText}>
              {helpText}
            </Text>
          )}
        </View>
      )}
    </>
  )

  // A display-only control must leave presses and the spoken role to the row that holds it.
  if (!onPress) {
    // `trackingId`, `component` and `accessible` have no effect on this path, but `checked` still
    // picks the glyph's colour.
    return (
      <View testID={testID} style={[styles.control, style]}>
        {content}
      </View>
    )
  }

  // `accessible` turns false on a disabled control, whatever the caller asked for. In the style
  // list later entries win: pressed over hovered, and the caller's `style` over both.
  return (
    <ReportingPressable
      trackingId={trackingId}
      component={component}
      testID={testID}
      onPress={onPress}
      disabled={disabled}
      accessible={accessible && !disabled}
      role={ROLES[component]}
      aria-label={label}
      aria-checked={checked}
      style={({ hovered, pressed }) => [
        styles.control,
        hovered && styles.hovered,
        pressed && styles.pressed,
        style,
      ]}
    >
      {content}
    </ReportingPressable>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  control: { flexDirection: 'row', alignItems: 'center', padding: size[300], gap: size[200] },
  hovered: { backgroundColor: colors.fill.tertiaryHover },
  pressed: { backgroundColor: colors.fill.tertiaryPressed },
  texts: { flex: 1 },
  label: { ...text.body.md.demi, color: colors.content.primary },
  helpText: { ...text.body.md.book, color: colors.content.primary },
}))
