/*
 * Connects the Google address search to the app: it gathers market, language, API key and error
 * logger from contexts and configuration, adds the market's Google settings, and returns the web
 * API's methods as a provider that is loaded from the start.
 */
import { settings } from '#/platform/settings'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage } from '../contexts/AddressFeatureContext'
import {
  getGoogleTypesWithPipeSeparator,
  googleAddressSearchWebApi,
} from '../core/google/googleAddressSearchWebApi'
import { useCountryConfig } from '../host/useCountryConfig'
import type { AddressSearchProvider } from './addressSearchProvider'
import type { AddressProviderSettings } from './providerSettings'
import { useProviderErrorLogger } from './useProviderErrorLogger'

export function useGoogleAddressSearch({
  apiKeyConfigKeyName,
  languageOverride,
  autocompleteSettings,
}: AddressProviderSettings['googleMapsProviderSettings']): AddressSearchProvider {
  const { currentCountryCode } = useCustomer()
  const { language } = useLanguage()
  const logEvent = useProviderErrorLogger()
  const apiKey = useCountryConfig().getConfigValueAsString(apiKeyConfigKeyName)

  // The API language is the override for the current language if there is one, else the language
  // itself: with { zh: 'zh-TW' }, zh becomes zh-TW and en stays en.
  return {
    isLoaded: true,
    ...googleAddressSearchWebApi({
      baseUrl: settings.GOOGLE_MAPS_URL,
      apiKey,
      country: currentCountryCode,
      language,
      apiLanguageOverride: languageOverride?.[language] ?? language,
      googlePlacesTypes: getGoogleTypesWithPipeSeparator(autocompleteSettings.types),
      logEvent,
    }),
  }
}
