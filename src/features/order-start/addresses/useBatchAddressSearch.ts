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

  // Without waiting for the next validation: the addresses may be those of a customer who just signed out.
  const customerAddressesFromQuery = addresses.length === 0 ? NO_ADDRESSES : data
  return { fetchBatchedAddresses, customerAddressesFromQuery, loading, error }
}
