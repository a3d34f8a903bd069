/*
 * Gives the delivery and pickup searches the provider settings of the customer's current market,
 * or throws during render. Each hook reads the market, fetches its settings and passes them
 * through `checked`, so the code that receives them needs no undefined checks.
 */
import { useCustomer } from '../contexts/AddressCustomerContext'
import type { AddressViewMode } from '../core/address'
import {
  type AddressProviderSettings,
  getAddressProviderConfigurationFile,
  getPickupAddressProviderConfigurationFile,
} from './providerSettings'

/**
 * Every level is optional here, though the real type promises all of it, so that the checks below
 * test what is there at run time.
 */
type UncheckedSettings = { [Key in keyof AddressProviderSettings]?: Partial<AddressProviderSettings[Key]> }

const settingsCheck =
  (provider: string, key: keyof AddressProviderSettings) =>
  (settings: UncheckedSettings | undefined, market: string, viewMode: string) => {
    // Only presence counts: `autocompleteSettings` with empty lists passes, since an object is
    // truthy.
    if (settings?.[key]?.autocompleteSettings) return
    const missing = settings?.[key] ? 'setting autocompleteSettings' : 'settings'
    throw new Error(
      `useDeliveryAddressSearchProvider - Failed to find ${provider} provider ${missing} for market: ${market} and viewMode: ${viewMode}`,
    )
  }

const validateAzureMapsSettingCorrect = settingsCheck('azure maps', 'azureMapsProviderSettings')
const validateGoogleMapsSettingCorrect = settingsCheck('google maps', 'googleMapsProviderSettings')

/**
 * The missing market is tested first so that it gets its own message. Both providers must then
 * have settings, whichever one the feature flags later select.
 */
function checked(
  settings: AddressProviderSettings | undefined,
  search: string,
  market: string,
  viewMode: AddressViewMode,
): AddressProviderSettings {
  if (!settings) {
    throw new Error(`${search} - Failed to find address provider configuration for market: ${market}`)
  }
  validateAzureMapsSettingCorrect(settings, market, viewMode)
  validateGoogleMapsSettingCorrect(settings, market, viewMode)
  return settings
}

/** The delivery search's provider settings. Throws in a market that has none. */
export function useAddressSearchConfig(viewMode: AddressViewMode = 'List') {
  const { currentCountryCode: market } = useCustomer()
  const settings = getAddressProviderConfigurationFile(market, viewMode)
  return checked(settings, 'useDeliveryAddressSearchProvider', market, viewMode)
}

export function usePickupSearchConfig(viewMode: AddressViewMode) {
  const { currentCountryCode: market } = useCustomer()
  const settings = getPickupAddressProviderConfigurationFile(market, viewMode)
  return checked(settings, 'usePickupStoreSearchProvider', market, viewMode)
}
