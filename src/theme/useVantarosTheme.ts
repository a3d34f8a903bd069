import { use } from 'react'
import { ThemeContext } from './ThemeContext'

export const useVantarosTheme = () => use(ThemeContext).theme
