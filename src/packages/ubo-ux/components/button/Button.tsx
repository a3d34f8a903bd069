/*
 * Renders a button as a row of up to five parts: left icon, left label, main label, right label,
 * right icon. Colours and sizes come from the shared variant tables, and the same type, size and
 * disabled flag go to each part, so content and fill stay matched. The interaction state picks the
 * fill, and the caller's `style` comes last in the list so that it can override the rest.
 */
import type { Ref } from 'react'
import type { StyleProp, TextStyle, View, ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import type { IconName } from '../icon/Icon'
import { ButtonIconInner } from './ButtonIconInner'
import { ButtonLabel, type ButtonWeight } from './ButtonLabel'
import { BUTTON_SIZES, fillsInState, useButtonStyles, type ButtonVariant } from './buttonVariants'

export type ButtonProps = ButtonVariant & {
  trackingId: string
  /**
   * The accessible name joins the three labels in reading order and skips empty ones: labelLeft
   * 'Pay' with labelRight 'now' reads 'Pay now'.
   */
  label?: string
  labelLeft?: string
  labelRight?: string
  iconLeft?: IconName
  iconRight?: IconName
  iconLeftFilled?: boolean
  iconRightFilled?: boolean
  align?: 'left' | 'center' | 'right'
  /**
   * Reaches the main label only; the side labels keep the default weight. The same goes for
   * `labelStyle`.
   */
  weight?: ButtonWeight
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  testID?: string
  ref?: Ref<View>
}

export function Button({
  trackingId,
  label,
  labelLeft,
  labelRight,
  iconLeft,
  iconRight,
  iconLeftFilled,
  iconRightFilled,
  type,
  size,
  align,
  weight,
  disabled,
  onPress,
  style,
  labelStyle,
  testID,
  ref,
}: ButtonProps) {
  const styles = useStyles({ size, align })
  const fills = useButtonStyles(type)
  const variant = { type, size, disabled }

  return (
    <ReportingPressable
      ref={ref}
      trackingId={trackingId}
      testID={testID}
      component="Button"
      role="button"
      aria-label={[labelLeft, label, labelRight].filter(Boolean).join(' ')}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [styles.button, fillsInState(fills, state, disabled), style]}
    >
      {iconLeft && <ButtonIconInner {...variant} icon={iconLeft} filled={iconLeftFilled} />}
      {!!labelLeft && <ButtonLabel {...variant} label={labelLeft} />}
      <ButtonLabel {...variant} label={label} weight={weight} style={[styles.label, labelStyle]} />
      {!!labelRight && <ButtonLabel {...variant} label={labelRight} />}
      {iconRight && <ButtonIconInner {...variant} icon={iconRight} filled={iconRightFilled} />}
    </ReportingPressable>
  )
}

/**
 * With `align` 'left' the auto right margin takes up the free space, which pushes the label left
 * and whatever follows it to the right edge. 'right' mirrors this, and 'center' leaves the placing
 * to the row.
 */
const useStyles = createUseStyles(
  (theme, { size, align = 'center' }: Pick<ButtonProps, 'size' | 'align'>) => {
    // Without a size this is undefined and the spread below adds nothing, so radius, padding,
    // height and gap are up to the caller's style.
    const metrics = size && BUTTON_SIZES[size]
    return {
      button: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        ...(metrics && {
          borderRadius: theme.borders.radius[metrics.radius],
          paddingHorizontal: theme.size[metrics.padding],
          minHeight: theme.size[metrics.height],
          columnGap: theme.size[metrics.gap],
        }),
      },
      label: {
        flexShrink: 1,
        textAlign: align,
        marginLeft: align === 'right' ? 'auto' : 0,
        marginRight: align === 'left' ? 'auto' : 0,
      },
    }
  },
)
