import { generateBatchAddressSearchQuery } from '#/graphql/generateBatchAddressSearchQuery'
import {
  generateBatchAddressSearchVariable,
  mapSearchAddressAndStoreToCustomerAddress,
} from '#/ordering/addresses/batchAddressSearch'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'
import { reportError } from '#/services/errors/reportError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { NO_ADDRESSES } from './BatchAddressContext'

async function keepDeliverable(addresses: StoredCustomerAddress[], market: string) {
  if (addresses.length === 0) return NO_ADDRESSES

  const answer = await fetchQuery(
    generateBatchAddressSearchQuery(addresses.length),
    generateBatchAddressSearchVariable(addresses, market),
  )
  return addresses.flatMap((address, index) => {
    const validated = mapSearchAddressAndStoreToCustomerAddress(address, answer[`query${index}`], market)
    return validated?.storeNo ? [validated] : []
  })
}

const isAccounts = ({ saved, fromAccount }: StoredCustomerAddress) => Boolean(saved || fromAccount)

/** The last answer outlasts a slow or failed validation, and may be that of a customer who has signed out. */
function keepStored(validated: StoredCustomerAddress[], addresses: StoredCustomerAddress[]) {
  return validated.flatMap((address) => {
    const stored = addresses.filter(
      (entry) => entry.displayAddress === address.displayAddress && isAccounts(entry) === isAccounts(address),
    )
    // An address that the account's hid shows again.
    const hidden = address.hidden && stored.some((entry) => entry.hidden)
    return stored.length > 0 ? [{ ...address, hidden }] : []
  })
}

/** Asks, in one request, which store serves each of the addresses today. */
export function useBatchAddressSearch(addresses: StoredCustomerAddress[] = NO_ADDRESSES) {
  const { COUNTRY } = useCountryConfig()
  const [track, { data, loading, error }] = useLatestRequest<StoredCustomerAddress[]>()

  async function fetchBatchedAddresses() {
    const outcome = await track(keepDeliverable(addresses, COUNTRY))
    if (!outcome?.error) return
    void reportError('Flow.Error.Generic', {
      message: `Error in useBatchAddressSearch batchAddressSearchQuery: ${outcome.error.message}`,
    })
  }

  const customerAddressesFromQuery = data && keepStored(data, addresses)
  return { fetchBatchedAddresses, customerAddressesFromQuery, loading, error }
}
