import { storeQuery } from '#/graphql/generated/documents'
import type { StoreQuery } from '#/graphql/generated/types'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'

/** Loads stores by number without touching the order, whatever the outcome. */
export function useStoreLookup() {
  const [track, { data: store, loading, error }] = useLatestRequest<StoreQuery['store']>()

  function getStore(
    storeNo: number,
    orderTime?: string | null,
    locationId?: string | null,
    language?: string,
  ) {
    const variables = { storeNo, orderTime, locationId, language }
    return track(fetchQuery(storeQuery, variables).then((answer) => answer.store))
  }

  return { getStore, store, loading, error }
}
