/*
 * Draws the icon inside a button in the size and colour of its variant, and keeps it out of
 * accessibility because the pressable around it carries the name.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { useTheme } from '../../runtime/useTheme'
import { Icon, type IconName } from '../icon/Icon'
import { BUTTON_SIZES, buttonContentColor, type ButtonVariant } from './buttonVariants'

type Props = ButtonVariant & { icon: IconName; filled?: boolean; style?: StyleProp<ViewStyle> }

/**
 * Without a `size`, the icon receives undefined for it.
 */
export function ButtonIconInner({ icon, filled, style, type, size, disabled }: Props) {
  const theme = useTheme()
  return (
    <Icon
      name={icon}
      size={size && theme.size[BUTTON_SIZES[size].icon]}
      color={buttonContentColor(theme, { type, disabled })}
      filled={filled}
      style={style}
      accessible={false}
    />
  )
}
