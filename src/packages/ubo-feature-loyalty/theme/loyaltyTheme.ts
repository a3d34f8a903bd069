/*
 * Defines the colours, measures and fonts that the loyalty components draw with. Fonts come from
 * the shared base theme, and corner radii depend on the platform. The exported types are derived
 * from the object itself, so it is the single place to edit.
 */
import { baseTheme } from '#/packages/ubo-ux'
import { system } from '#/platform/system'

const INK = 'rgb(33,33,33)'
const CREAM = 'rgb(248, 238, 221)'
const BLUE = 'rgb(0, 122, 255)'
const RED = '#E41837'

/**
 * The platform's row is picked once, when this module loads. A `small` radius is 10 on iOS and 0
 * on Android, which gives buttons square corners there.
 */
const RADII = {
  ios: { medium: 15, small: 10, extraSmall: 8 },
  android: { medium: 4, small: 0, extraSmall: 0 },
}

const { fontFamily, fontWeight } = baseTheme.text.primitives

/**
 * A colour entry pairs a foreground with the background it sits on, and `LoyaltyButton` takes both
 * from one key. Some styles use just one half: the progress bar fills with the primary foreground.
 */
export const loyaltyTheme = {
  colors: {
    text: { foreground: INK, background: 'transparent' },
    primary: { foreground: 'rgb(173, 123, 0)', background: CREAM },
    secondary: { foreground: INK, background: 'rgb(225, 187, 119)' },
    vantarosBlue: { foreground: CREAM, background: BLUE },
    red: { foreground: 'white', background: RED },
    error: { foreground: RED, background: 'white' },
    textButton: { foreground: BLUE, background: 'transparent' },
    gray: { foreground: INK, background: 'rgb(200, 199, 204)' },
    lighterGray: { foreground: INK, background: '#EAEAEA' },
    disabled: { foreground: 'white', background: '#9B9B9B' },
    surface: { foreground: INK, background: 'white' },
  },
  dimensions: {
    spacing: { extraSmall: 2, small: 5, medium: 10, large: 11, extraLarge: 15, extraExtraLarge: 20 },
    radius: RADII[system.os],
  },
  // The brand's typeface has one family for each weight.
  fonts: {
    regular: { fontFamily: fontFamily.book, fontWeight: fontWeight.book },
    strong: { fontFamily: fontFamily.demi, fontWeight: fontWeight.demi },
  },
}

export type LoyaltyTheme = typeof loyaltyTheme
/**
 * A new entry in `colors` becomes a valid `colors` value for `LoyaltyButton` at once.
 */
export type LoyaltyColorKey = keyof LoyaltyTheme['colors']
