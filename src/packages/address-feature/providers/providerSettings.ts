/*
 * Picks the address search settings for one market and one view mode. The exported functions look
 * the market up in the delivery or the pickup table, and `settingsFor` chooses the view's settings
 * before `buildAddressProviderSettings` reshapes them, so callers get one shape with the Azure
 * Maps and Google Maps parts side by side. A market without a row yields undefined, which the
 * caller has to handle.
 */
import type { AddressViewMode } from '../core/address'
import {
  type AddressProviderConfiguration,
  deliveryAddressProviderConfiguration,
  pickupStoreProviderConfiguration,
} from './providerConfiguration'

/** The two setting names are keys of the market configuration, not the secrets themselves. */
export type AddressProviderSettings = {
  azureMapsProviderSettings: {
    subscriptionKeySettingName: string
    autocompleteSettings: { searchIndex: string[]; entityType: string[] }
  }
  googleMapsProviderSettings: AddressProviderConfiguration['googleMapsBaseSettings'] & {
    autocompleteSettings: { types: string[] }
  }
}

type ViewMode = AddressViewMode | 'Default'

function buildAddressProviderSettings(
  row: AddressProviderConfiguration,
  view: AddressProviderConfiguration['viewModeSettings'][ViewMode],
): AddressProviderSettings {
  // A row may have neither the asked view nor a default, so `view` can be undefined here; the
  // lists below then come out empty instead of missing.
  const { azureMaps, googleMaps } = view?.autocompleteSettings ?? {}
  return {
    azureMapsProviderSettings: {
      subscriptionKeySettingName: row.azureMapsBaseSettings.subscriptionConfigKeyName,
      autocompleteSettings: {
        searchIndex: azureMaps?.searchIndex ?? [],
        entityType: azureMaps?.entityType ?? [],
      },
    },
    googleMapsProviderSettings: {
      ...row.googleMapsBaseSettings,
      autocompleteSettings: { types: googleMaps?.types ?? [] },
    },
  }
}

/**
 * The fallback replaces the whole view entry: a view that sets only Google types gets empty Azure
 * lists, not those of `Default`.
 */
function settingsFor(row: AddressProviderConfiguration | undefined, viewMode: ViewMode) {
  return (
    row && buildAddressProviderSettings(row, row.viewModeSettings[viewMode] ?? row.viewModeSettings.Default)
  )
}

export function getAddressProviderConfigurationFile(market: string, viewMode: ViewMode) {
  return settingsFor(deliveryAddressProviderConfiguration[market], viewMode)
}

export function getPickupAddressProviderConfigurationFile(market: string, viewMode: ViewMode) {
  return settingsFor(pickupStoreProviderConfiguration[market], viewMode)
}
