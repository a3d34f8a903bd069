import type { SizeScale } from './size'

export function getBorders(size: SizeScale) {
  return {
    width: { none: size[0], thin: size[25], thick: size[50], thicker: size[100] },
    radius: {
      none: size[0],
      xxs: size[100],
      xs: size[150],
      sm: size[200],
      md: size[250],
      lg: size[300],
      xl: size[350],
      xxl: size[400],
      full: 9999,
    },
  }
}

export type Borders = ReturnType<typeof getBorders>
