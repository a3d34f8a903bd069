/*
 * Hands the loyalty theme to components through React context.
 */
import { createContext, use, type PropsWithChildren } from 'react'
import { loyaltyTheme } from './loyaltyTheme'

/**
 * The default is the same theme the provider passes, so `useLoyaltyTheme` also works outside a
 * provider.
 */
const LoyaltyThemeContext = createContext(loyaltyTheme)

export function LoyaltyThemeProvider({ children }: PropsWithChildren) {
  return <LoyaltyThemeContext value={loyaltyTheme}>{children}</LoyaltyThemeContext>
}

export const useLoyaltyTheme = () => use(LoyaltyThemeContext)
