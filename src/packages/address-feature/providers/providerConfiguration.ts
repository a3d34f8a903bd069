/*
 * Builds the address provider settings for each market, in one table for delivery and one for
 * pickup. Both take their markets from `DELIVERY_VIEWS` and pass through `marketRow`, which adds
 * the key names and the language override. They differ in the view settings: delivery keeps those
 * listed for the market, while pickup has a single unrestricted `Default`.
 */
import mapValues from 'lodash/mapValues'
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { AddressViewMode } from '../core/address'

type ViewModeSettings = {
  autocompleteSettings: {
    azureMaps: { searchIndex: string[]; entityType?: string[] }
    googleMaps: { types: string[] }
  }
}

export type AddressProviderConfiguration = {
  /**
   * The name under which the key is configured, not the key itself.
   */
  azureMapsBaseSettings: { subscriptionConfigKeyName: string }
  googleMapsBaseSettings: {
    apiKeyConfigKeyName: string
    /** The language sent to the provider, by the app's language. */
    languageOverride?: Partial<Record<string, string>>
  }
  /**
   * A view mode may be absent: `JP` has no `Default`, and `BE` has nothing else.
   */
  viewModeSettings: Partial<Record<AddressViewMode | 'Default', ViewModeSettings>>
}

export type ProviderConfigurationTable = Partial<Record<string, AddressProviderConfiguration>>

/** Address ranges and point addresses. */
const AZURE_ADDRESS_INDEXES = ['Addr', 'PAD']

/**
 * Only the Google types differ between callers; the Azure indexes are the same.
 */
const addressesOf = (...types: string[]): ViewModeSettings => ({
  autocompleteSettings: { azureMaps: { searchIndex: AZURE_ADDRESS_INDEXES }, googleMaps: { types } },
})

/**
 * Empty lists name no index or type to narrow the search by.
 */
const ANYTHING: ViewModeSettings = {
  autocompleteSettings: { azureMaps: { searchIndex: [] }, googleMaps: { types: [] } },
}
const HOUSES = addressesOf('premise', 'street_address')
const HOUSES_AND_STREETS = addressesOf('premise', 'route', 'street_address')
const POSTCODES = addressesOf('postal_code')

/**
 * `satisfies` checks the rows against the settings type while keeping the exact market keys.
 */
const DELIVERY_VIEWS = {
  AU: { Default: HOUSES, List: HOUSES, Map: ANYTHING },
  BE: { Default: HOUSES_AND_STREETS },
  DE: { Default: addressesOf('subpremise', 'premise', 'route', 'street_address') },
  DK: { Default: HOUSES },
  FR: { Default: HOUSES_AND_STREETS },
  JP: { List: POSTCODES, Map: POSTCODES },
  KH: { Default: HOUSES },
  LU: { Default: HOUSES },
  MY: { List: HOUSES, Map: ANYTHING },
  NL: { Default: HOUSES_AND_STREETS },
  NZ: { Default: HOUSES },
  SG: { List: HOUSES, Map: ANYTHING },
  TW: { List: HOUSES, Map: ANYTHING },
} satisfies ByMarket<AddressProviderConfiguration['viewModeSettings']>

/**
 * For `TW` the app's `zh` is sent as `zh-TW`; other markets have no override.
 */
const marketRow = (
  market: string,
  viewModeSettings: AddressProviderConfiguration['viewModeSettings'],
): AddressProviderConfiguration => ({
  azureMapsBaseSettings: { subscriptionConfigKeyName: 'AZURE_MAPS_SUBSCRIPTION_KEY' },
  googleMapsBaseSettings: {
    apiKeyConfigKeyName: 'GOOGLE_MAPS_API_KEY',
    languageOverride: market === 'TW' ? { zh: 'zh-TW' } : undefined,
  },
  viewModeSettings,
})

export const deliveryAddressProviderConfiguration: ProviderConfigurationTable = mapValues(
  DELIVERY_VIEWS,
  (views, market) => marketRow(market, views),
)

/**
 * Only the market codes are used here, so a market added to `DELIVERY_VIEWS` gets a pickup row
 * too.
 */
export const pickupStoreProviderConfiguration: ProviderConfigurationTable = mapValues(
  DELIVERY_VIEWS,
  (_views, market) => marketRow(market, { Default: ANYTHING }),
)
