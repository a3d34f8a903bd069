/*
 * Ties the language service to the store in both directions: the session slice's connection flag
 * goes down to LanguageProvider, and a language that it reports as set comes back as an
 * updateLanguage action.
 */
import type { PropsWithChildren } from 'react'
import { LanguageProvider } from '#/services/language/LanguageProvider'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

export function AppLanguageProvider({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch()
  const hasInternetConnected = useAppSelector((state) => state.sessionReducer.hasInternetConnected)

  return (
    <LanguageProvider
      hasInternetConnected={hasInternetConnected}
      onLanguageSet={(language) => dispatch(rootActions.updateLanguage(language))}
    >
      {children}
    </LanguageProvider>
  )
}
