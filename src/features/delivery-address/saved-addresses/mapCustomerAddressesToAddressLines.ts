/*
 * Turns a customer's stored addresses into list rows. Hidden ones are filtered out first, the rest
 * are split into saved and recent, and each with a store becomes a row that keeps its record in
 * `additionalData`. Undefined addresses give an empty list without even the add row.
 */
import type { TFunction } from 'i18next'
import maxBy from 'lodash/maxBy'
import partition from 'lodash/partition'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'

export type StoredAddressLine = AddressLine<StoredCustomerAddress>

/** Saved addresses first, then recent ones, with the row that leads to a new address at one end. */
export function mapCustomerAddressesToAddressLines(
  addresses: readonly StoredCustomerAddress[] | undefined,
  t: TFunction,
  addRowComesFirst = false,
  withoutAddRow = false,
): StoredAddressLine[] {
  if (!addresses) return []

  const shown = partition(
    addresses.filter(({ hidden }) => !hidden),
    'saved',
  ).flat()
  // Saved addresses compete too: if a saved one was used last, every recent row reads 'Recent
  // Address'.
  const latest = maxBy(shown, 'lastUsed')

  function labelKey(address: StoredCustomerAddress) {
    if (address.saved) return 'SavedAddress'
    return address === latest ? 'Last Address' : 'Recent Address'
  }

  const lines = shown.flatMap((address): StoredAddressLine[] => {
    const { storeNo, saved, displayAddress } = address
    // A store number of 0 is dropped as well, which leaves uid 0 to the add row.
    if (!storeNo) return []
    const icon = saved ? 'favourite' : 'recentIcon'
    return [
      { icon, name: t(labelKey(address)), address: displayAddress, uid: storeNo, additionalData: address },
    ]
  })
  if (withoutAddRow) return lines

  const addRow: StoredAddressLine = {
    icon: 'newAddressIcon',
    name: '',
    address: t('Add New Address'),
    uid: 0,
    suffix: 'caret',
  }
  return addRowComesFirst ? [addRow, ...lines] : [...lines, addRow]
}
