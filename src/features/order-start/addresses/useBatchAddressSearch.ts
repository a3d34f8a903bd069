/*
 * Turns stored addresses into the ones that a store serves. A single query carries all the
 * addresses, its answers are paired with them by position, and the latest answer is kept as
 * request state. On each render that answer is matched against the current addresses, so the
 * result follows the list even before a new answer arrives.
 */
import { generateBatchAddressSearchQuery } from '#/graphql/generateBatchAddressSearchQuery'
import {
  generateBatchAddressSearchVariable,
  mapSearchAddressAndStoreToCustomerAddress,
} from '#/ordering/addresses/batchAddressSearch'
import { isSameAddress } from '#/ordering/addresses/isSameAddress'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'
import { reportError } from '#/services/errors/reportError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { NO_ADDRESSES } from './BatchAddressContext'

async function findStores(addresses: StoredCustomerAddress[], market: string) {
  if (addresses.length === 0) return NO_ADDRESSES

  const answer = await fetchQuery(
    generateBatchAddressSearchQuery(addresses.length),
    generateBatchAddressSearchVariable(addresses, market),
  )
  // The answers are keyed by position, so query0 belongs to the first address. Query, variables
  // and this mapping must all use the same order.
  return addresses.map((address, index) =>
    mapSearchAddressAndStoreToCustomerAddress(address, answer[`query${index}`]),
  )
}

/** The last answer outlasts a slow or failed one, so the addresses may have changed since. */
function keepDeliverable(addresses: StoredCustomerAddress[], answered: StoredCustomerAddress[]) {
  return addresses.flatMap((address) => {
    // An answered address without a store number is no match, so an address that no store serves
    // is left out.
    const storeNo = answered.find((other) => other.storeNo && isSameAddress(other, address))?.storeNo
    return storeNo ? [{ ...address, storeNo }] : []
  })
}

/** Asks, in one request, which store serves each of the addresses today. */
export function useBatchAddressSearch(addresses: StoredCustomerAddress[] = NO_ADDRESSES) {
  const { COUNTRY } = useCountryConfig()
  const [track, { data, loading, error }] = useLatestRequest<StoredCustomerAddress[]>()

  async function fetchBatchedAddresses() {
    const outcome = await track(findStores(addresses, COUNTRY))
    if (!outcome?.error) return
    void reportError('Flow.Error.Generic', {
      message: `Error in useBatchAddressSearch batchAddressSearchQuery: ${outcome.error.message}`,
    })
  }

  // Stays undefined until there is an answer, which is different from an empty list of deliverable
  // addresses.
  const customerAddressesFromQuery = data && keepDeliverable(addresses, data)
  return { fetchBatchedAddresses, customerAddressesFromQuery, loading, error }
}
