import { createContext, type PropsWithChildren } from 'react'
import { baseTheme, type Theme } from './theme'

export const ThemeContext = createContext(baseTheme)

export function ThemeProvider({ theme, children }: PropsWithChildren<{ theme: Theme }>) {
  return <ThemeContext value={theme}>{children}</ThemeContext>
}
