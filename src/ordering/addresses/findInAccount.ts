import type { Address } from '#/packages/address-feature/core/address'
import { mapStoredCustomerAddressToAddress } from '#/packages/address-feature/core/addressConverters'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { IsSameAddressFromAllSources } from '#/packages/address-feature/fields/addressMatching'

/** The account's entry for a place. The texts can differ, and two flats can have the same. */
export function findInAccount(
  address: Address,
  listed: readonly StoredCustomerAddress[],
): StoredCustomerAddress | undefined {
  return listed.find(
    (entry) =>
      entry.saved &&
      IsSameAddressFromAllSources(
        address,
        mapStoredCustomerAddressToAddress(entry, address.countryCode, 'en'),
      ).IsMatch,
  )
}
