import type { Address } from '#/packages/address-feature/core/address'
import { joinDisplayAddress } from '#/packages/address-feature/core/displayAddress'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'

/** A copy of an account's address goes with its source, and tells the driver what that does now. */
export function renewAccountCopy(
  address: Address,
  accountAddresses: StoredCustomerAddress[],
): Address | undefined {
  if (!address.fromAccount) return address
  const source = accountAddresses.find(({ fromAccount, displayAddress }) =>
    address.fromAccount === true
      ? displayAddress === joinDisplayAddress(address.displayAddress)
      : fromAccount === address.fromAccount,
  )
  if (!source) return undefined
  const { fromAccount, deliveryInstructions } = source
  return {
    ...address,
    fromAccount,
    additionalProperties: { ...address.additionalProperties, deliveryInstructions },
  }
}
