import type { TextStyle } from 'react-native'
import { baseTheme } from '#/packages/ubo-ux'

export const fontSizeScale = { s: 12, m: 14, l: 16, xl: 18, xxl: 22 }

export const fontSizes = {
  bodyText: 15,
  description: 14,
  cardTitle: 18,
  button: 16,
  textInput: 15,
  heading: 22,
  menuTitle: 20,
  picker: 16,
  notificationCardHeading: 18,
}

export const fontWeights = {
  text: '400',
  description: '400',
  medium: '500',
  semibold: '600',
  callOutText: '600',
  cardTitle: '600',
  menuTitle: '600',
  bold: '700',
} as const

export type FontWeight =
  'light' | 'regular' | 'semibold' | 'bold' | 'black' | (typeof fontWeights)[keyof typeof fontWeights]

const { fontFamily, fontWeight } = baseTheme.text.primitives

const BOOK_WEIGHTS: FontWeight[] = ['light', 'regular', '400']

// The brand's text typeface has two faces. Asking Android for a heavier one would bring up the system font.
const faceOf = (weight: FontWeight = 'regular') => (BOOK_WEIGHTS.includes(weight) ? 'book' : 'demi')

/** @public */
export const nativeFontFamily = (weight?: FontWeight) => fontFamily[faceOf(weight)]
/** @public */
export const nativeFontWeight = (weight?: FontWeight) => fontWeight[faceOf(weight)]

/** The family and weight that together draw `weight` on every platform. */
export const fontFace = (weight?: FontWeight) => ({
  fontFamily: nativeFontFamily(weight),
  fontWeight: nativeFontWeight(weight),
})

export function textStyle(size?: number, weight?: FontWeight) {
  const fontSize = size !== undefined && size > 0 ? size : fontSizes.bodyText
  return { text: { ...fontFace(weight), fontSize } satisfies TextStyle }
}
