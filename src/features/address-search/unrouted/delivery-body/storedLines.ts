/*
 * Turns the stored addresses into at most MAX_RECENT_LINES lines, one fewer if a current location
 * needs the room.
 */
import type { TFunction } from 'i18next'
import sortBy from 'lodash/sortBy'
import { mapCustomerAddressesToAddressLines } from '#/features/delivery-address/saved-addresses/mapCustomerAddressesToAddressLines'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { MAX_RECENT_LINES } from '../../search-card/KnownAddressesCard'

const NAMES_BY_PRIORITY = ['SavedAddress', 'Last Address', 'Recent Address']

/** In a full list, the least important address makes room for the current location. */
export function storedLines(addresses: readonly StoredCustomerAddress[], hasLocation: boolean, t: TFunction) {
  const lines = mapCustomerAddressesToAddressLines(addresses, t, false, true).slice(0, MAX_RECENT_LINES)
  if (!hasLocation || lines.length < MAX_RECENT_LINES) return lines

  // Lines carry translated names, so each key goes through the same t before comparing.
  const priorityOf = (name?: string) => NAMES_BY_PRIORITY.findIndex((key) => t(key) === name)
  // sortBy is stable: the last line of the lowest priority goes, as "used 4" does in the test.
  return sortBy(lines, ({ name }) => priorityOf(name)).slice(0, -1)
}
