/*
 * Draws nothing until the kit's fonts are reported ready, then gives the children the kit's base
 * theme.
 */
import type { PropsWithChildren } from 'react'
import { baseTheme, FONT_FILES, ThemeProvider } from '#/packages/ubo-ux'
import { useFontFamilies } from '#/platform/fonts'

export function KitThemeProvider({ children }: PropsWithChildren) {
  const hasFonts = useFontFamilies(FONT_FILES)
  return hasFonts && <ThemeProvider theme={baseTheme}>{children}</ThemeProvider>
}
