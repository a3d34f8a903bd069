import type { Borders } from './borders'
import { COLORS } from './colors'
import type { SizeScale } from './size'

export function getShadows(size: SizeScale, borders: Borders) {
  const shadow = (height: number, shadowRadius: number) => ({
    shadowColor: COLORS.primitives.black[200],
    shadowOffset: { width: 0, height },
    shadowRadius,
    shadowOpacity: 1,
    elevation: 1,
    borderWidth: borders.width.thin,
    borderColor: COLORS.border.primaryAlpha,
  })
  const cast = (direction: 1 | -1) => ({
    xs: shadow(direction * size[25], size[50]),
    sm: shadow(direction * size[50], size[150]),
    md: shadow(direction * size[100], size[300]),
    lg: shadow(direction * size[200], size[600]),
  })
  return { ...cast(1), inverted: cast(-1) }
}
