/*
 * Holds the tables and helpers that the button components share. One table maps a type to names of
 * theme colours, the other a size to keys of theme scales. `useButtonStyles` turns a type into
 * four fills, `fillsInState` layers them for the current interaction, and `buttonContentColor`
 * supplies the colour for icons and labels.
 */
import type { ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import type { InteractionState } from '../../runtime/ReportingPressable'
import type { Theme } from '../../theme/theme'

/**
 * `fill` doubles as a stem: 'brand' also needs 'brandHover' and 'brandPressed' among the theme's
 * fills. Where `disabledFill` equals `fill`, the disabled state shows in the content colour alone.
 */
export const BUTTON_TYPES = {
  primary: { fill: 'brandAlt', disabledFill: 'disabled', content: 'primaryInverted' },
  accent: { fill: 'brand', disabledFill: 'disabled', content: 'primaryInverted' },
  secondary: { fill: 'secondary', disabledFill: 'disabled', content: 'primary' },
  tertiary: { fill: 'tertiary', disabledFill: 'tertiary', content: 'primary' },
  neutral: { fill: 'primary', disabledFill: 'disabled', content: 'primaryInverted' },
  overlay: { fill: 'overlay', disabledFill: 'overlay', content: 'primary' },
  overlayAlpha: { fill: 'overlayAlpha', disabledFill: 'overlayAlpha', content: 'primaryInverted' },
  overlayAlphaAlt: { fill: 'overlayAlphaAlt', disabledFill: 'overlayAlphaAlt', content: 'primaryInverted' },
  destructive: { fill: 'secondary', disabledFill: 'disabled', content: 'negative' },
  destructiveAlt: { fill: 'tertiary', disabledFill: 'tertiary', content: 'negative' },
} as const

/**
 * The numbers are keys of `theme.size`, not pixels.
 */
export const BUTTON_SIZES = {
  large: { radius: 'sm', padding: 400, height: 1400, gap: 200, icon: 600, iconPadding: 400, text: 'lg' },
  medium: { radius: 'sm', padding: 350, height: 1200, gap: 200, icon: 600, iconPadding: 300, text: 'md' },
  small: { radius: 'xs', padding: 300, height: 900, gap: 100, icon: 500, iconPadding: 200, text: 'sm' },
  xsmall: { radius: 'xxs', padding: 250, height: 700, gap: 100, icon: 500, iconPadding: 100, text: 'xs' },
} as const

export type ButtonType = keyof typeof BUTTON_TYPES
export type ButtonSize = keyof typeof BUTTON_SIZES
export type ButtonVariant = { type?: ButtonType; size?: ButtonSize; disabled?: boolean }

export function buttonContentColor({ colors }: Theme, { type, disabled }: ButtonVariant): string | undefined {
  // Checked before the type, so a disabled 'destructive' button loses its 'negative' colour, and a
  // button without a type still gets one.
  if (disabled) return colors.content.disabled
  return type && colors.content[BUTTON_TYPES[type].content]
}

type Fills = Record<'enabled' | 'hovered' | 'pressed' | 'disabled', ViewStyle>

export const useButtonStyles = createUseStyles(({ colors, shadows }, type: ButtonType | undefined): Fills => {
  if (!type) return { enabled: {}, hovered: {}, pressed: {}, disabled: {} }
  const { fill, disabledFill } = BUTTON_TYPES[type]
  // The overlay shadow sits in `enabled`, which is applied in every state, so it also stays while
  // hovered, pressed or disabled.
  return {
    enabled: { backgroundColor: colors.fill[fill], ...(type === 'overlay' && shadows.md) },
    hovered: { backgroundColor: colors.fill[`${fill}Hover`] },
    pressed: { backgroundColor: colors.fill[`${fill}Pressed`] },
    disabled: { backgroundColor: colors.fill[disabledFill] },
  }
})

/**
 * Later styles win, so pressed covers hovered and disabled covers both. A secondary button that is
 * hovered and pressed stacks 'secondary', 'secondaryHover' and 'secondaryPressed', and shows the
 * last.
 */
export function fillsInState(fills: Fills, { hovered, pressed }: InteractionState, disabled = false) {
  return [fills.enabled, hovered && fills.hovered, pressed && fills.pressed, disabled && fills.disabled]
}
