/*
 * Looks up a store by its number and exposes the latest request's store, loading state and error.
 * getStore also returns the tracked outcome, which useStoreSelect awaits to react to a failure.
 */
import { storeQuery } from '#/graphql/generated/documents'
import type { StoreQueryVariables } from '#/graphql/generated/types'
import { requireStore, type StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'

/**
 * The check for a store runs inside the promise, so whatever requireStore throws is tracked like a
 * failed request.
 */
async function loadStore(variables: StoreQueryVariables): Promise<StoreRecord> {
  return requireStore(await fetchQuery(storeQuery, variables))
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
