import { use } from 'react'
import type { Theme } from '../theme/theme'
import { ThemeContext } from '../theme/ThemeProvider'

export function useTheme(): Theme {
  return use(ThemeContext)
}
