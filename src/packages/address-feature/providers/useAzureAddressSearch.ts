/*
 * Connects the Azure Maps client to the app: market, language, error logger, base address and
 * subscription key are gathered from contexts and settings and handed to `useAzureMapsApi`, which
 * does the requests.
 */
import { settings } from '#/platform/settings'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage } from '../contexts/AddressFeatureContext'
import { useCountryConfig } from '../host/useCountryConfig'
import type { AddressSearchProvider } from './addressSearchProvider'
import type { AddressProviderSettings } from './providerSettings'
import { useAzureMapsApi } from './useAzureMapsApi'
import { useProviderErrorLogger } from './useProviderErrorLogger'

export function useAzureAddressSearch({
  subscriptionKeySettingName,
  autocompleteSettings,
}: AddressProviderSettings['azureMapsProviderSettings']): AddressSearchProvider {
  const { currentCountryCode } = useCustomer()
  const { language } = useLanguage()
  const logEvent = useProviderErrorLogger()
  // The provider settings carry only the name of the key, so its value is looked up here in the
  // country configuration.
  const subscriptionKey = useCountryConfig().getConfigValueAsString(subscriptionKeySettingName) ?? ''

  return useAzureMapsApi({
    baseUrl: settings.AZURE_MAPS_URL,
    countryCode: currentCountryCode,
    languageCode: language,
    subscriptionKey,
    logEvent,
    autocompleteSettings,
  })
}
