import orderBy from 'lodash/orderBy'
import { randomUuid } from '#/platform/uuid'
import type { Address } from '../../core/address'
import { IsSameAddressFromAllSources } from '../../fields/addressMatching'

const DEFAULT_ADDRESS_COUNT = 5

export const isSamePlace = (first: Address, second: Address) =>
  IsSameAddressFromAllSources(first, second).IsMatch

/** The market's addresses, newest first. Of several for one place, the first in the list counts. */
export function filterDeliveryAddresses(
  addresses: readonly Address[],
  market: string,
  count?: number,
): Address[] {
  const distinct = addresses
    .filter(({ countryCode }) => countryCode === market)
    .filter((address, index, all) => !all.slice(0, index).some((earlier) => isSamePlace(address, earlier)))

  return orderBy(distinct, ({ lastUsed = 0 }) => lastUsed, 'desc').slice(0, count || DEFAULT_ADDRESS_COUNT)
}

/** Puts the address first, with an id, in place of the entry of its id or else those for the same place. */
export function addOrUpdateAddressDeliveryModelOnly(
  address: Address,
  list: readonly Address[],
): [Address, ...Address[]] {
  const sameId = list.filter(({ id }) => id && id === address.id)
  const replaced = sameId.length > 0 ? sameId : list.filter((entry) => isSamePlace(address, entry))
  const id = address.id || replaced[0]?.id || randomUuid()

  return [{ ...address, id }, ...list.filter((entry) => !replaced.includes(entry))]
}
