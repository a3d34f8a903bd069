import type { AddressViewMode } from '../core/address'
import { usePickupSearchConfig } from '../providers/useAddressSearchConfig'
import { usePickupAddressSearchProvider } from '../providers/useAddressSearchProvider'

/** Throws in a market that has no provider settings. */
export function usePickupStoreSearchProvider({ viewMode }: { viewMode: AddressViewMode }) {
  return usePickupAddressSearchProvider(usePickupSearchConfig(viewMode))
}
