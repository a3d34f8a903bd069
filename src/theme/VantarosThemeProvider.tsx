/*
 * Hands its children the same standard theme that the context holds by default.
 */
import type { PropsWithChildren } from 'react'
import { standardTheme } from './standardTheme'
import { ThemeContext } from './ThemeContext'

export function VantarosThemeProvider({ children }: PropsWithChildren) {
  return <ThemeContext value={{ theme: standardTheme }}>{children}</ThemeContext>
}
