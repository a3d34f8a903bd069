/*
 * Turns the addresses and stores of the customer's account, as the backend's query returns them,
 * into the records that the app keeps for saved ones. Both mappers set `saved`, by which
 * `withAccountNote` picks the account's entries out of all known addresses.
 */
import isUndefined from 'lodash/isUndefined'
import omitBy from 'lodash/omitBy'
import type { CustomerDetailsQuery } from '#/graphql/generated/types'
import { joinPresent } from '#/packages/address-feature/core/addressText'
import type { RawAddress, StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { SavedStore } from '#/packages/address-feature/core/storeRecord'
import type { EveryField } from '../EveryField'
import { fromBackendAddress } from './customerAddresses'

type Account = NonNullable<CustomerDetailsQuery['customer']>

export function toSavedAddress({
  address,
  displayAddress,
  deliveryInstructions,
}: Account['addresses'][number]): StoredCustomerAddress {
  const { streetNo, street, suburb } = address
  // An empty text counts as none, so number 12, Wattle Street, Harbourside then reads "12 Wattle
  // Street Harbourside". Parts that are missing leave no double space.
  const text = displayAddress || [streetNo, street, suburb].filter(Boolean).join(' ')
  // The device stores nothing that is undefined, and an address that is read again should equal the stored one.
  const customerAddress = omitBy(fromBackendAddress(address satisfies EveryField<RawAddress>), isUndefined)
  return {
    displayAddress: text,
    customerAddress,
    ...(deliveryInstructions && { deliveryInstructions }),
    saved: true,
    // The text need not tell the flat.
    fromAccount: joinPresent('|', ...Object.values(customerAddress)) || text,
  }
}

/**
 * `saved` comes after the spread, so it holds whatever the store itself brings.
 */
export const toSavedStore = ({ store }: Account['stores'][number]): SavedStore => ({ ...store, saved: true })
