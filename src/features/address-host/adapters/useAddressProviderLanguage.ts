/*
 * Gives the package the current language, a setter and the market's languages with their labels.
 * The list is worked out when it is read, not when the hook runs.
 */
import { useTranslation } from 'react-i18next'
import type { Languages } from '#/packages/address-feature/host/hostServices'
import { getLanguageName } from '#/services/language/getLanguageName'
import { useLanguage } from '#/services/language/LanguageContext'
import { getSupportedLanguages } from '#/services/language/marketLanguages'
import { useCountryConfig } from '#/services/market/ConfigContext'

export function useAddressProviderLanguage(): Languages {
  // Without suspense, a caller is not held back while the translations load; until then `t`
  // returns the default.
  const { t } = useTranslation('footer', { useSuspense: false })
  const { COUNTRY } = useCountryConfig()
  const { language, locale, updateLanguage } = useLanguage()

  const listLanguages = () =>
    getSupportedLanguages(COUNTRY).map((value) => {
      // The English name forms the translation key and is also the fallback: `fr` becomes
      // `LanguageFrench`, or plain French if no such text is found.
      const englishName = getLanguageName(value, 'en')
      return { label: t(`Language${englishName}`, { defaultValue: englishName }), value }
    })

  return withLazyList({ language, locale, setLanguage: (code) => void updateLanguage(code) }, listLanguages)
}

/** Naming a language loads locale data. Only the selector reads the list, so a launch need not pay for it. */
function withLazyList(choice: Omit<Languages, 'languages'>, list: () => Languages['languages']): Languages {
  return {
    ...choice,
    // The list is built again on each read. Spreading the returned object would also run this
    // getter and lose the delay.
    get languages() {
      return list()
    },
  }
}
