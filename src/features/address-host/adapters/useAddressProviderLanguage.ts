import { useTranslation } from 'react-i18next'
import type { Languages } from '#/packages/address-feature/host/hostServices'
import { getLanguageName } from '#/services/language/getLanguageName'
import { useLanguage } from '#/services/language/LanguageContext'
import { getSupportedLanguages } from '#/services/language/marketLanguages'
import { useCountryConfig } from '#/services/market/ConfigContext'

export function useAddressProviderLanguage(): Languages {
  const { t } = useTranslation('footer', { useSuspense: false })
  const { COUNTRY } = useCountryConfig()
  const { language, updateLanguage } = useLanguage()

  const languages = getSupportedLanguages(COUNTRY).map((value) => {
    const englishName = getLanguageName(value, 'en')
    return { label: t(`Language${englishName}`, { defaultValue: englishName }), value }
  })

  return { language, languages, setLanguage: (code) => void updateLanguage(code) }
}
