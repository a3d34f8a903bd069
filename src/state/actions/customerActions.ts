import { createAction } from '@reduxjs/toolkit'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { Address } from '#/packages/address-feature/core/address'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { AccountLists } from '#/services/backend/fetchCustomer'
import { createFieldAction } from './createFieldAction'

export const customerActions = {
  addCustomerAddress: createFieldAction(
    'CUSTOMER:add-customer-address',
    (address: StoredCustomerAddress) => ({
      address,
    }),
  ),
  addCustomerStoredAddresses: createFieldAction(
    'CUSTOMER:add-customer-addresses',
    (addresses: StoredCustomerAddress[]) => ({ addresses }),
  ),
  /** What a sign-in or a launch has read of the account. A list that could not be read is left out. */
  retrievedAccountLists: createAction<AccountLists>('CUSTOMER:retrieved-account-lists'),
  /** The entries of these lists have taken the place of the account's last ones. */
  renewedAccountLists: createAction<AccountLists>('CUSTOMER:renewed-account-lists'),
  addSearchAddress: createFieldAction('CUSTOMER:add-search-address', (address?: DeliveryAddressRequest) => ({
    address,
  })),
  setDeliveryAddresses: createFieldAction('CUSTOMER:set-delivery-addresses', (addresses: Address[]) => ({
    addresses,
  })),
  savePickupStoreLocationId: createFieldAction(
    'CUSTOMER:save-pickup-store-location-id',
    (locationId?: string) => ({ locationId }),
  ),
  resetAutoCompleteScenario: createAction('CUSTOMER:reset-autocomplete-scenario'),
  increaseDeliverySearchToolTipDisplayCount: createAction(
    'CUSTOMER:increase-delivery-search-tooltip-display-count',
  ),
  updateNotSeenVouchersBadge: createAction<number>('CUSTOMER:update-not-seen-vouchers-badge'),
  updateDoNotShowCrustUpsell: createAction<string>('CUSTOMER:update-do-not-show-crust-upsell'),
}
