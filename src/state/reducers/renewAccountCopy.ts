import type { Address } from '#/packages/address-feature/core/address'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'

/** A copy of an account's address goes with its source, and tells the driver what that does now. */
export function renewAccountCopy(
  address: Address,
  accountAddresses: StoredCustomerAddress[],
): Address | undefined {
  if (!address.fromAccount) return address
  const source = accountAddresses.find(({ fromAccount }) => fromAccount === address.fromAccount)
  if (!source) return undefined
  const { deliveryInstructions } = source
  return { ...address, additionalProperties: { ...address.additionalProperties, deliveryInstructions } }
}
