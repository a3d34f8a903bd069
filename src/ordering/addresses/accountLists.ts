import type { CustomerDetailsQuery } from '#/graphql/generated/types'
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
  const text = displayAddress || [streetNo, street, suburb].filter(Boolean).join(' ')
  return {
    displayAddress: text,
    customerAddress: fromBackendAddress(address satisfies EveryField<RawAddress>),
    deliveryInstructions: deliveryInstructions ?? undefined,
    saved: true,
    fromAccount: text,
  }
}

export const toSavedStore = ({ store }: Account['stores'][number]): SavedStore => ({ ...store, saved: true })
