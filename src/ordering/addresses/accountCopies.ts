import find from 'lodash/find'
import omit from 'lodash/omit'
import pickBy from 'lodash/pickBy'
import type { Address } from '#/packages/address-feature/core/address'
import { mapAddressToStoredCustomerAddress } from '#/packages/address-feature/core/addressConverters'
import type {
  CustomerAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import { isSameAddress } from './isSameAddress'

/** What `fromAccount` holds. Two customers of one phone can share a house, so the name begins with the customer. */
export const nameAccountAddress = (customerId: string | undefined, address: CustomerAddress) =>
  [customerId, ...Object.entries(pickBy(address)).flat()].join('|')

/** Whether an address is of an account that is no longer signed in. The running order can outlast its session. */
export function isLeftBehind({ fromAccount }: Pick<Address, 'fromAccount'>, customerId: string | undefined) {
  if (!fromAccount) return false
  return customerId === undefined || (fromAccount !== true && !fromAccount.startsWith(`${customerId}|`))
}

const withoutFlat = (address: StoredCustomerAddress): StoredCustomerAddress => ({
  ...address,
  customerAddress: omit(address.customerAddress, 'floorNo', 'unitNo'),
})

/** A copy of an account's address goes with its source, and tells the driver what that does now. */
export function renewAccountCopy(
  copy: Address,
  accountAddresses: readonly StoredCustomerAddress[],
): Address | undefined {
  const address = mapAddressToStoredCustomerAddress(copy)
  const findSame = (place: StoredCustomerAddress) =>
    accountAddresses.find((entry) => isSameAddress(entry, place))
  // The customer may have added a flat to the copy. Its source is then known by name or, without one, by its house.
  const source =
    findSame(address) ??
    (copy.fromAccount === true
      ? findSame(withoutFlat(address))
      : find(accountAddresses, ['fromAccount', copy.fromAccount]))
  if (!source) return undefined

  const { fromAccount, deliveryInstructions } = source
  return {
    ...copy,
    fromAccount,
    additionalProperties: { ...copy.additionalProperties, deliveryInstructions },
  }
}
