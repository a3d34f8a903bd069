import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'

export type GoogleCaller = { apiKey: string; country: string; language: string }

/** What every request to the map services says about who is asking. */
export function useGoogleCaller(): GoogleCaller {
  const { COUNTRY, GOOGLE_MAPS_API_KEY } = useCountryConfig()
  const { language } = useLanguage()
  return { apiKey: GOOGLE_MAPS_API_KEY, country: COUNTRY, language }
}
