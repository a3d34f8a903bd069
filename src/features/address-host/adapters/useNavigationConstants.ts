/*
 * Gives the package the app's route names under the package's own keys, which can differ from the
 * values: `pickup_manual_search` stands for `pickup_manual`. `satisfies` checks the table against
 * the package's type, while `as const` keeps each value as an exact string.
 */
import type { NavigationConstants } from '#/packages/address-feature/host/hostServices'

// The obsolete names, the base paths and the overlays are not screens: links are only compared with them.
const ROUTE_NAMES = {
  store_search_obsolete: 'storeSearch',
  pickup_address_auto_complete_obsolete: 'pickupAddressAutoComplete',
  pickup_base_path: 'pickup',
  pickup_manual_search: 'pickup_manual',
  pickup_autocomplete: 'pickup_autocomplete',
  pickup_autocomplete_overlay: 'pickup_autocomplete_overlay',
  pickup_fallback: 'pickup_fallback',
  delivery_address_obsolete: 'deliveryAddress',
  delivery_address_list_obsolete: 'deliveryAddressList',
  delivery_address_auto_complete_obsolete: 'deliveryAddressAutoComplete',
  delivery_base_path: 'delivery',
  delivery_manual: 'delivery_manual',
  delivery_manual_address_list: 'delivery_manual_addressList',
  delivery_autocomplete: 'delivery_autocomplete',
  delivery_autocomplete_overlay: 'delivery_autocomplete_overlay',
  delivery_fallback: 'delivery_fallback',
} as const satisfies NavigationConstants

/**
 * It calls no React hook and returns the same table each time.
 */
export const useNavigationConstants = () => ROUTE_NAMES
