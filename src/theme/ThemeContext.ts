import { createContext } from 'react'
import { standardTheme } from './standardTheme'

/** The default serves overlays, which are drawn above the provider. */
export const ThemeContext = createContext({ theme: standardTheme })
