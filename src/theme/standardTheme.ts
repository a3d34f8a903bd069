/*
 * Puts together the one theme that styles are built from, with corners that depend on the
 * platform.
 */
import type { StatusBarStyle } from 'react-native'
import { system } from '#/platform/system'
import { colours } from './colours'
import { fontSizes, fontWeights } from './typography'

const isIos = system.os === 'ios'

export const spacing = { extraSmall: 2, small: 5, medium: 8, large: 11, extraLarge: 16, extraExtraLarge: 20 }

/** @public */
export const borderRadius = isIos
  ? { medium: 15, small: 10, extraSmall: 8 }
  : { medium: 4, small: 0, extraSmall: 0 }

// Both systems draw the status bar over the app, whose top bars are white.
const statusBarStyle: StatusBarStyle = 'dark-content'

/**
 * The radii are spread over three plain fields: medium is 15 on iOS and 4 elsewhere, small is 10
 * or 0.
 */
export const standardTheme = {
  colours,
  fontSizes,
  fontWeights,
  spacing,
  statusBarStyle,
  borderRadius: borderRadius.medium,
  smallBorderRadius: borderRadius.small,
  extraSmallBorderRadius: borderRadius.extraSmall,
}

/**
 * Taken from the value, so a new theme field reaches the style factories' types by itself.
 */
export type AppTheme = typeof standardTheme
