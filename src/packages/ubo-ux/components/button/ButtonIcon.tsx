/*
 * Renders a round button around a single icon, with fills from the same variant table that the
 * text button uses. Padding around the icon, not a minimum height, gives the button its size.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import type { IconName } from '../icon/Icon'
import { ButtonIconInner } from './ButtonIconInner'
import {
  BUTTON_SIZES,
  fillsInState,
  useButtonStyles,
  type ButtonSize,
  type ButtonVariant,
} from './buttonVariants'

export type ButtonIconProps = ButtonVariant & {
  trackingId: string
  icon: IconName
  filled?: boolean
  onPress?: () => void
  /**
   * The inner icon is not an accessibility element, so this is the name the button passes on;
   * without it the aria-label stays undefined.
   */
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function ButtonIcon({
  trackingId,
  icon,
  filled,
  type,
  size,
  disabled,
  onPress,
  accessibilityLabel,
  style,
  testID,
}: ButtonIconProps) {
  const styles = useStyles(size)
  const fills = useButtonStyles(type)

  return (
    <ReportingPressable
      trackingId={trackingId}
      testID={testID}
      component="ButtonIcon"
      role="button"
      aria-label={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [styles.circle, fillsInState(fills, state, disabled), style]}
    >
      <ButtonIconInner icon={icon} filled={filled} type={type} size={size} disabled={disabled} />
    </ReportingPressable>
  )
}

/**
 * Without a size the padding is undefined and the circle closes in on the icon; 'xsmall' pads with
 * `theme.size[100]`.
 */
const useStyles = createUseStyles((theme, size: ButtonSize | undefined) => ({
  circle: {
    borderRadius: theme.borders.radius.full,
    padding: size && theme.size[BUTTON_SIZES[size].iconPadding],
  },
}))
