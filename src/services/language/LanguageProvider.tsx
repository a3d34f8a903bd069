import { useEffect, useEffectEvent, useState, type PropsWithChildren } from 'react'
import { I18nextProvider } from 'react-i18next'
import { reportError } from '#/services/errors/reportError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { LanguageContext } from './LanguageContext'
import { getInitialLanguage, getSupportedLanguages } from './marketLanguages'
import { startTranslator, switchTranslator } from './startTranslator'
import { loadLanguage, saveLanguage } from './storedLanguage'
import { getCurrentLanguage, translator } from './translator'

type Props = PropsWithChildren<{
  /** Every change loads the texts again, so that those that failed offline arrive. */
  hasInternetConnected: boolean | null | undefined
  /** Called once the translator speaks the language: after every start and every change. */
  onLanguageSet: (language: string) => void
}>

function reportFailure(error: unknown): undefined {
  if (error instanceof Error) void reportError('Flow.Error.Generic', error)
}

/** Holds its children back until the language is known. */
export function LanguageProvider({ hasInternetConnected, onLanguageSet, children }: Props) {
  const { COUNTRY: market } = useCountryConfig()
  const [language, setLanguage] = useState<string>()

  const initializeLanguage = useEffectEvent((stored: string | undefined) => {
    const chosen = stored ?? getInitialLanguage(market)
    startTranslator(chosen, market).catch(reportFailure)
    setLanguage(chosen)
    onLanguageSet(chosen)
  })

  useEffect(() => {
    void loadLanguage()
      .catch(reportFailure)
      .then((stored) => initializeLanguage(stored))
  }, [hasInternetConnected])

  async function updateLanguage(next: string) {
    if (next === language) return
    const switched = switchTranslator(next, market)
    setLanguage(next)
    await switched
    // A later choice has overtaken this one.
    if (getCurrentLanguage() !== next) return
    // A choice that cannot be saved still holds for this run.
    await saveLanguage(next).then(() => onLanguageSet(next), reportFailure)
  }

  const followMarket = useEffectEvent(() => {
    if (language === undefined) return
    const next = getSupportedLanguages(market).includes(language) ? language : getInitialLanguage(market)
    switchTranslator(next, market)
      .then(() => updateLanguage(next))
      .catch(reportFailure)
  })

  useEffect(() => followMarket(), [market])

  if (language === undefined) return null

  return (
    <I18nextProvider i18n={translator}>
      <LanguageContext value={{ language, locale: `${language}-${market}`, updateLanguage }}>
        {children}
      </LanguageContext>
    </I18nextProvider>
  )
}
