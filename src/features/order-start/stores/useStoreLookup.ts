import { storeQuery } from '#/graphql/generated/documents'
import type { StoreQueryVariables } from '#/graphql/generated/types'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'

/** An answer without a store, or with one that has no number to order from, is a failed load. */
async function loadStore(variables: StoreQueryVariables): Promise<StoreRecord> {
  const { store } = await fetchQuery(storeQuery, variables)
  if (!store?.storeNo) throw new Error(`Store ${variables.storeNo} was not found`)
  return store
}

/** Loads stores by number without touching the order, whatever the outcome. */
export function useStoreLookup() {
  const [track, { data: store, loading, error }] = useLatestRequest<StoreRecord>()

  function getStore(
    storeNo: number,
    orderTime?: string | null,
    locationId?: string | null,
    language?: string,
  ) {
    const variables = { storeNo, orderTime, locationId, language }
    return track(loadStore(variables))
  }

  return { getStore, store, loading, error }
}
