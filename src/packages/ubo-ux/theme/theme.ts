import { getBorders } from './borders'
import { COLORS } from './colors'
import { BREAKPOINTS, CONFIG, LOGO_SIZES, OPACITY, Z_INDEX } from './constants'
import { getShadows } from './shadows'
import { scaleSizes, SIZE, type SizeScale } from './size'
import { getText } from './text'

function themeFor(size: SizeScale, config: typeof CONFIG) {
  const borders = getBorders(size)
  return {
    colors: COLORS,
    borders,
    breakpoints: BREAKPOINTS,
    config,
    logoSizes: LOGO_SIZES,
    opacity: OPACITY,
    shadows: getShadows(size, borders),
    size,
    text: getText(size),
    zIndex: Z_INDEX,
  }
}

export type Theme = Readonly<ReturnType<typeof themeFor>>

export const baseTheme: Theme = themeFor(SIZE, CONFIG)

/** A theme whose sizes, borders, shadows and text styles are multiplied by `uiScale`. */
export function buildTheme(uiScale = CONFIG.uiScale): Theme {
  return themeFor(scaleSizes(uiScale), { ...CONFIG, uiScale })
}
