/*
 * Chooses the address search provider by feature flag, separately for delivery and for pickup.
 * Both exported hooks pass their search name to `useFlaggedProvider`, which builds the flag names
 * from it.
 */
import { useFeatures } from '../contexts/AddressFeatureContext'
import { type AddressSearchProvider, nullAddressSearchProvider } from './addressSearchProvider'
import type { AddressProviderSettings } from './providerSettings'
import { useAzureAddressSearch } from './useAzureAddressSearch'
import { useGoogleAddressSearch } from './useGoogleAddressSearch'

function useFlaggedProvider(
  search: 'DeliveryAddressSearch' | 'PickupStoreSearch',
  settings: AddressProviderSettings,
): AddressSearchProvider {
  const [isGoogleOn, isAzureOn] = useFeatures().featureEnabled(
    `${search}-UseGoogleAddressProvider`,
    `${search}-UseAzureMapsAddressProvider`,
  )
  // Both provider hooks run on every render, whichever flag is on, because React needs the same
  // hooks in the same order each time.
  const google = useGoogleAddressSearch(settings.googleMapsProviderSettings)
  const azure = useAzureAddressSearch(settings.azureMapsProviderSettings)

  // Google wins when both flags are on; with neither, the null provider stands in, so callers
  // always have an object to call.
  if (isGoogleOn) return google
  return isAzureOn ? azure : nullAddressSearchProvider
}

export function useAddressSearchProvider(settings: AddressProviderSettings) {
  return useFlaggedProvider('DeliveryAddressSearch', settings)
}

export function usePickupAddressSearchProvider(settings: AddressProviderSettings) {
  return useFlaggedProvider('PickupStoreSearch', settings)
}
