/** Each weight is a face of its own, so text styles set a family and no weight. */
export const FONT_FAMILY = {
  book: 'VantarosText-Book',
  demi: 'VantarosText-Demi',
  bold: 'VantarosCond-Bold',
  extraBold: 'VantarosCond-ExtraBold',
}

export const FONT_WEIGHT = { book: '400', demi: '500', bold: '700', extraBold: '800' } as const

export const LETTER_SPACING = { default: 0, dense: -0.4, denser: -0.8, densest: -1.2 }
