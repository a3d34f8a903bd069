import keys from 'lodash/keys'
import pick from 'lodash/pick'
import pickBy from 'lodash/pickBy'
import startsWith from 'lodash/startsWith'
import type { Address } from '#/packages/address-feature/core/address'
import { mapAddressToStoredCustomerAddress } from '#/packages/address-feature/core/addressConverters'
import type {
  CustomerAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import { isSameAddress } from './isSameAddress'

/**
 * What `fromAccount` holds: whose account the address is from, and its door there. The customer may have added a flat to
 * a copy, and the account may have corrected the rest since.
 */
export const nameAccountAddress = (
  customerId: string | undefined,
  { streetNo, floorNo, unitNo }: CustomerAddress,
) => [customerId, streetNo, floorNo, unitNo].join('|')

/** Whether an address is of an account that is no longer signed in. The running order can outlast its session. */
export const isLeftBehind = ({ fromAccount }: Pick<Address, 'fromAccount'>, customerId: string | undefined) =>
  fromAccount !== undefined && !fromAccount.startsWith(`${customerId}|`)

/** Compares only what the account knows of its address, for the customer may have added to the copy. */
const isTakenFrom = (source: StoredCustomerAddress, { customerAddress, ...copy }: StoredCustomerAddress) =>
  // What was copied before version 2 of the saved state names only its customer.
  startsWith(source.fromAccount, copy.fromAccount) &&
  isSameAddress(source, {
    ...copy,
    customerAddress: pick(customerAddress, keys(pickBy(source.customerAddress))),
  })

/** A copy of an account's address goes with its source, and tells the driver what that does now. */
export function renewAccountCopy(
  copy: Address,
  accountAddresses: readonly StoredCustomerAddress[],
): Address | undefined {
  const address = mapAddressToStoredCustomerAddress(copy)
  const source =
    accountAddresses.find((entry) => isSameAddress(entry, address)) ??
    accountAddresses.find((entry) => isTakenFrom(entry, address))
  if (!source) return undefined

  const { fromAccount, deliveryInstructions } = source
  return {
    ...copy,
    fromAccount,
    additionalProperties: { ...copy.additionalProperties, deliveryInstructions },
  }
}
