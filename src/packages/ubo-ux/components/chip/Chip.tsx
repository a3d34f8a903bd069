/*
 * Draws a pill with a label and an optional icon on either side, in three looks and three sizes.
 * Container styles and content colour are both functions of the same interaction state, so they
 * change together. Selection belongs to the caller; a press toggles nothing here.
 */
import { Text, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable, type InteractionState } from '../../runtime/ReportingPressable'
import { useTheme } from '../../runtime/useTheme'
import type { Colors } from '../../theme/colors'
import { Icon, type IconName } from '../icon/Icon'

/**
 * The numbers are keys of the theme's size scale, and the size names double as keys of
 * `text.label`.
 */
const SIZES = {
  md: { padding: 350, gap: 200, height: 1200, width: 2400, icon: 600 },
  sm: { padding: 300, gap: 100, height: 900, width: 1600, icon: 500 },
  xs: { padding: 250, gap: 100, height: 700, width: 1400, icon: 500 },
} as const

type Variant = { type: 'filled' | 'outlined' | 'minimal'; size: keyof typeof SIZES }

type Props = Partial<Variant> & {
  trackingId: string
  label?: string
  selected?: boolean
  disabled?: boolean
  iconLeft?: IconName
  iconRight?: IconName
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export function Chip({
  trackingId,
  label,
  type = 'filled',
  size = 'sm',
  selected = false,
  disabled = false,
  iconLeft,
  iconRight,
  onPress,
  style,
}: Props) {
  const theme = useTheme()
  const styles = useStyles({ type, size })
  // A chip without `onPress` is inert and no accessibility element, yet keeps its normal colours,
  // because the styling looks at the `disabled` prop and not at this flag.
  const isPressable = !!onPress && !disabled
  const icon = { size: theme.size[SIZES[size].icon], accessible: false }

  // Only a selected, filled chip at rest has the 'brandAlt' fill that calls for inverted content.
  // Hover and press replace that fill with a secondary shade, so the content returns to 'primary'
  // while they last.
  function contentColor({ hovered, pressed }: InteractionState) {
    if (disabled) return theme.colors.content.disabled
    const isOnBlue = type === 'filled' && selected && !hovered && !pressed
    return theme.colors.content[isOnBlue ? 'primaryInverted' : 'primary']
  }

  return (
    <ReportingPressable
      trackingId={trackingId}
      component="Chip"
      onPress={onPress}
      disabled={!isPressable}
      accessible={isPressable}
      role="button"
      aria-label={label}
      accessibilityState={{ selected }}
      style={({ hovered, pressed }) => [
        styles.chip,
        selected ? styles.selected : styles.unselected,
        hovered && styles.hovered,
        pressed && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      {(state) => (
        <>
          {iconLeft && <Icon {...icon} name={iconLeft} color={contentColor(state)} />}
          <Text style={[styles.label, { color: contentColor(state) }]}>{label}</Text>
          {iconRight && <Icon {...icon} name={iconRight} color={contentColor(state)} />}
        </>
      )}
    </ReportingPressable>
  )
}

/**
 * The border takes the background's colour unless told otherwise. The border width is the same in
 * each look, so a chip without a visible border measures the same as an outlined one.
 */
const paint = (backgroundColor: string, borderColor = backgroundColor) => ({ backgroundColor, borderColor })

/**
 * Each look must offer the same five keys, since the component layers them by name: selected or
 * unselected, then hovered, pressed and disabled, the later ones winning. A selected outlined chip
 * therefore shows `border.active` at rest and `border.primaryAlpha` while pressed.
 */
const looks = ({ fill, border }: Colors) => ({
  filled: {
    unselected: paint(fill.secondary),
    selected: paint(fill.brandAlt),
    hovered: paint(fill.secondaryHover),
    pressed: paint(fill.secondaryPressed),
    disabled: paint(fill.disabled),
  },
  outlined: {
    unselected: paint(fill.tertiary, border.primaryAlpha),
    selected: paint(fill.tertiary, border.active),
    hovered: paint(fill.tertiaryHover, border.primaryAlpha),
    pressed: paint(fill.tertiaryPressed, border.primaryAlpha),
    disabled: paint(fill.tertiary, fill.disabled),
  },
  minimal: {
    unselected: paint(fill.tertiary),
    selected: paint(fill.secondary),
    hovered: paint(fill.tertiaryHover, fill.tertiary),
    pressed: paint(fill.tertiaryPressed, fill.tertiary),
    disabled: paint(fill.tertiary),
  },
})

/**
 * Spreads the paints of the chosen look beside `chip` and `label`, so the component can apply them
 * without testing `type`.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, variant: Variant) => {
  const metrics = SIZES[variant.size]
  return {
    ...looks(colors)[variant.type],
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: size[metrics.gap],
      minHeight: size[metrics.height],
      minWidth: size[metrics.width],
      paddingHorizontal: size[metrics.padding],
      borderWidth: borders.width.thick,
      borderRadius: borders.radius.full,
    },
    label: { ...text.label[variant.size].demi, textAlign: 'center' },
  }
})
