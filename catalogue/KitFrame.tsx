/*
 * Supplies fonts, safe area, theme and overlays to whatever section the catalogue shows.
 */
import { useFonts } from 'expo-font'
import type { PropsWithChildren } from 'react'
import { baseTheme, FONT_FILES, OverlayProvider, ThemeProvider } from '#/packages/ubo-ux'
import { SafeAreaProvider } from '#/platform/safe-area'

/** The least that the design kit needs around it. */
export function KitFrame({ children }: PropsWithChildren) {
  const [hasFonts] = useFonts(FONT_FILES)
  // Nothing is drawn until the fonts have loaded, so text never appears in a fallback font.
  if (!hasFonts) return null

  return (
    <SafeAreaProvider>
      <ThemeProvider theme={baseTheme}>
        <OverlayProvider>{children}</OverlayProvider>
      </ThemeProvider>
    </SafeAreaProvider>
  )
}
