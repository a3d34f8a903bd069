import type { Address } from '#/packages/address-feature/core/address'
import { mapAddressToStoredCustomerAddress } from '#/packages/address-feature/core/addressConverters'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'

const BLANK = { buildingName: '', floorNo: '', postCode: '', state: '', streetNo: '', suburb: '', unitNo: '' }

/** The last order's address as a new order takes it. */
export function quickStartAddress(lastAddress?: Address): StoredCustomerAddress | undefined {
  if (!lastAddress?.countryCode) return undefined

  const stored = mapAddressToStoredCustomerAddress({
    ...lastAddress,
    deliveryAddressStatus: 'CanDelivery',
    methodAddressSelected: 'RecentAddress',
  })
  return {
    bewareOfAnimal: stored.bewareOfAnimal ?? false,
    deliveryInstructions: stored.deliveryInstructions,
    customerAddress: stored.customerAddress ?? { ...BLANK, streetName: '' },
    displayAddress: stored.displayAddress ?? '',
    geo: stored.geo,
    lastUsed: stored.lastUsed ?? 0,
    locale: stored.locale ?? '',
    rawAddress: stored.rawAddress ?? { ...BLANK, street: '' },
    storeNo: stored.storeNo ?? 0,
    saved: false,
    fromAccount: stored.fromAccount,
    hidden: false,
  }
}
