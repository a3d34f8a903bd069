import partition from 'lodash/partition'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { useBatchAddress } from './BatchAddressContext'

/** The deliverable stored addresses, those saved in the account first. */
export function useDeliveryAddress(): StoredCustomerAddress[] {
  return partition(useBatchAddress(), 'saved').flat()
}
