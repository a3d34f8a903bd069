import filter from 'lodash/filter'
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
import { withBlockInUnit } from './malaysianFlat'

/**
 * What `fromAccount` holds: whose account the address is from, and its door there, which the copies need not show. A "|"
 * ends each part, so that no name begins another.
 */
export const nameAccountAddress = (
  customerId: string | undefined,
  { streetNo, streetName, floorNo, unitNo, buildingName }: CustomerAddress,
) => [customerId, streetNo, streetName, floorNo, unitNo, buildingName, ''].join('|')

/** Whether an address is of an account that is no longer signed in. The running order can outlast its session. */
export const isLeftBehind = ({ fromAccount }: Pick<Address, 'fromAccount'>, customerId: string | undefined) =>
  fromAccount !== undefined && !fromAccount.startsWith(`${customerId}|`)

/** Compares only what the account knows of its address, for the customer may have added to the copy. */
function isTakenFrom(source: StoredCustomerAddress, copy: StoredCustomerAddress): boolean {
  const { customerAddress = {} } = copy
  const knownParts = keys(pickBy(source.customerAddress))
  // What was copied before version 2 of the saved state names only its customer.
  const isNamed = startsWith(source.fromAccount, copy.fromAccount)
  return (
    isNamed &&
    [customerAddress, withBlockInUnit(customerAddress)].some((written) =>
      isSameAddress(source, { ...copy, customerAddress: pick(written, knownParts) }),
    )
  )
}

/** The account's address at the door of a copy, or else the one that it was taken from. */
const findSource = (copy: StoredCustomerAddress, accountAddresses: readonly StoredCustomerAddress[]) =>
  accountAddresses.find((entry) => isSameAddress(entry, copy)) ??
  accountAddresses.find((entry) => isTakenFrom(entry, copy))

/** An order's address with what the account tells the driver, which is for its own door and any flat behind that. */
export function withAccountNote(
  address: StoredCustomerAddress,
  known: readonly StoredCustomerAddress[],
): StoredCustomerAddress {
  if (!address.fromAccount) return address
  const source = findSource(address, filter(known, 'saved'))
  return { ...address, deliveryInstructions: source?.deliveryInstructions }
}

/** A copy of an account's address goes with its source, and tells the driver what that does now. */
export function renewAccountCopy(
  copy: Address,
  accountAddresses: readonly StoredCustomerAddress[],
): Address | undefined {
  const source = findSource(mapAddressToStoredCustomerAddress(copy), accountAddresses)
  if (!source) return undefined

  const { fromAccount, deliveryInstructions } = source
  return {
    ...copy,
    fromAccount,
    additionalProperties: { ...copy.additionalProperties, deliveryInstructions },
  }
}
