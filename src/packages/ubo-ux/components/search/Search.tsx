/*
 * Renders a pill-shaped search input with an optional leading icon, clear button and action
 * button. The caller owns the text: edits go out through the reporting wrapper, and the new value
 * comes back as a prop. The frame around the input is pressable only to move focus into it, while
 * each button inside reports its own presses.
 */
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTranslation } from '../../runtime/translation'
import { useComponentReporting } from '../../runtime/useComponentReporting'
import { useTheme } from '../../runtime/useTheme'
import { ButtonIcon } from '../button/ButtonIcon'
import { FieldInput } from '../field/FieldInput'
import { Icon, type IconName } from '../icon/Icon'

type Props = {
  trackingId: string
  /**
   * The clear button depends on this being passed and non-empty; without it the button does not
   * appear, whatever has been typed.
   */
  value?: string
  onChangeText?: (text: string) => void
  placeholder?: string
  mask?: string
  prefix?: IconName
  suffix?: { icon: IconName; onPress?: () => void; accessibilityLabel?: string }
  /**
   * Passing this offers the clear button. The component does not empty the text itself, so the
   * handler has to do it.
   */
  onClear?: () => void
  disabled?: boolean
  hasError?: boolean
  isOverlay?: boolean
}

/**
 * A plain number handed to the icon, unlike the spacing below, which comes from the theme.
 */
const PREFIX_SIZE = 24

export function Search({
  trackingId,
  value,
  onChangeText,
  placeholder,
  mask,
  prefix,
  suffix,
  onClear,
  disabled,
  hasError,
  isOverlay,
}: Props) {
  const { t } = useTranslation()
  const { content } = useTheme().colors
  const styles = useStyles()
  // Lets a press anywhere on the frame, such as on the prefix icon or the padding, focus the
  // input.
  const input = useRef<TextInput>(null)
  // The input must use the handler returned here, not `onChangeText` itself, or its edits would go
  // unreported.
  const reporting = useComponentReporting({ trackingId, component: 'Search', value, onChangeText })

  // The frame is kept out of the accessibility tree and the tab order, so that the input is
  // reached directly and not through a second, nameless stop. Later styles win, so disabled
  // overrides pressed, which overrides hover. The suffix props are spread first, which keeps its
  // tracking id, type and size under this component's control.
  return (
    <ReportingPressable
      trackingId={trackingId}
      component="Search"
      disabled={disabled}
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
      style={({ hovered, pressed }) => [
        styles.container,
        hovered && styles.hover,
        pressed && styles.pressed,
        disabled && styles.disabled,
        // The shadow brings a border, which must not replace the error's.
        isOverlay && styles.overlay,
        hasError && styles.error,
      ]}
    >
      {prefix && (
        <Icon
          name={prefix}
          size={PREFIX_SIZE}
          color={disabled ? content.disabled : content.primary}
          accessible={false}
          style={styles.prefix}
        />
      )}
      <FieldInput
        ref={input}
        role="searchbox"
        aria-label={disabled ? undefined : placeholder}
        value={value}
        placeholder={placeholder}
        mask={mask}
        disabled={disabled}
        onChangeText={reporting.onChangeText}
        style={styles.textInput}
      />
      {onClear && !!value && !disabled && (
        <ButtonIcon
          trackingId={`${trackingId}.clear`}
          type="tertiary"
          size="small"
          icon="cancel"
          filled
          accessibilityLabel={t('clear')}
          onPress={onClear}
          style={styles.suffix}
        />
      )}
      {suffix && (
        <ButtonIcon
          {...suffix}
          trackingId={`${trackingId}.action-suffix`}
          type="tertiary"
          size="small"
          disabled={disabled}
          style={styles.suffix}
        />
      )}
    </ReportingPressable>
  )
}

const useStyles = createUseStyles(({ borders, colors, shadows, size, text }) => {
  // Only these three properties are taken from the text style; anything else it holds is left off
  // the input. The small minimum width further down allows the input to shrink, so that it gives
  // way to the buttons in a narrow field.
  const { fontFamily, fontSize, letterSpacing } = text.label.lg.book
  return {
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      width: '100%',
      height: size[1200],
      paddingHorizontal: size[400],
      borderRadius: borders.radius.full,
      backgroundColor: colors.fill.secondary,
    },
    hover: { backgroundColor: colors.fill.secondaryHover },
    pressed: { backgroundColor: colors.fill.secondaryPressed },
    disabled: { backgroundColor: colors.fill.disabled },
    error: { borderWidth: borders.width.thick, borderColor: colors.border.negative },
    overlay: shadows.md,
    prefix: { marginRight: size[200] },
    suffix: { marginLeft: size[200] },
    textInput: { flex: 1, minWidth: 1, fontFamily, fontSize, letterSpacing },
  }
})
