/*
 * Gathers the link's settings from the store, the market's configuration, the language and a
 * feature flag. As a hook it must run below the providers of these.
 */
import { platformVersion, version } from '#/services/application/identity'
import type { LinkConfig } from '#/services/backend/createApolloLink'
import { useFeatureString } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from './hooks'

/** Where the backend is, and what each request tells it of this app and its session. */
export function useLinkConfig(): LinkConfig {
  const application = useAppSelector((state) => state.applicationReducer.application)
  const sessionID = useAppSelector((state) => state.sessionReducer.sessionID)
  const { COUNTRY: countryCode, GRAPH_URL: url } = useCountryConfig()
  const { language } = useLanguage()
  const environment = useFeatureString('release-environment', 'Blue')
  // Two versions travel side by side: applicationVersion carries platformVersion, and version
  // carries the app identity's own version. Swapping them would still look plausible.
  return {
    url,
    application,
    applicationVersion: platformVersion,
    version,
    language,
    countryCode,
    sessionID,
    environment,
  }
}
