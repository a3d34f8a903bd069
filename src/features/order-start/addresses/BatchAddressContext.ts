import { createContext, use } from 'react'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'

export const NO_ADDRESSES: StoredCustomerAddress[] = []

export const BatchAddressContext = createContext(NO_ADDRESSES)

/** The customer's stored addresses that a store delivers to today, in their stored order. */
export function useBatchAddress(): StoredCustomerAddress[] {
  return use(BatchAddressContext)
}
