import type { AddressViewMode } from '../core/address'
import { useAddressSearchConfig } from '../providers/useAddressSearchConfig'
import { useAddressSearchProvider } from '../providers/useAddressSearchProvider'

/** The provider that the flags choose, with the market's settings for that view. */
export function useDeliveryAddressSearchProvider({ viewMode }: { viewMode: AddressViewMode }) {
  return useAddressSearchProvider(useAddressSearchConfig(viewMode))
}
