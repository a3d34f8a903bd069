/*
 * Looks up stores for a position and holds the result, the loading flag and a retryable error in
 * one state object. Both fetch functions hand a finder to `apply`, which takes a turn, runs the
 * finder and stores its outcome if the turn is still the latest. Delivery and pickup lookups share
 * that one turn, so starting either makes a pending one of the other kind stale. Calling a fetch
 * without an argument resets instead.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { deliverySearchStoreQuery, pickupSearchStoreQuery } from '#/graphql/generated/documents'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { useLatestTurn } from '#/packages/address-feature/core/useLatestTurn'
import { deliveryStoreVariables } from '#/packages/address-feature/delivery-search/position/useStoreDeliverySearch'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { errorMessage } from '#/services/errors/errorMessage'
import { transformPickupSearchResponse, type PickupStoreLine } from './pickupStoreLines'
import { toStoreDetails, type StoreDetails } from './storeDetails'

const MAX_PICKUP_LINES = 10

type Outcome = {
  storeDetails?: StoreDetails
  pickupStoreDetails?: PickupStoreLine[]
  error?: { message: string; retry: () => void }
}

/**
 * A null answer from the backend gives an empty outcome, which is neither a store nor an error.
 */
async function findDeliveryStore({ geo }: DeliveryAddressRequest): Promise<Outcome> {
  const { deliverySearchStore } = await fetchQuery(deliverySearchStoreQuery, deliveryStoreVariables(geo))
  return deliverySearchStore ? { storeDetails: toStoreDetails(deliverySearchStore) } : {}
}

/** Which store delivers to a position, and which lie near it. Only the latest lookup counts. */
export function useAddressSearchDetails() {
  const { t } = useTranslation('menu')
  const startLookup = useLatestTurn()
  const [state, setState] = useState<Outcome & { isLoading: boolean }>({ isLoading: false })

  function reset(): undefined {
    // Taking a turn without using it makes a running lookup stale, so its answer cannot refill the
    // cleared state.
    startLookup()
    setState({ isLoading: false })
  }

  // Failures become an outcome with a message and a `retry`. Retrying runs the same finder through
  // `apply` again, so it takes a fresh turn and can itself be superseded.
  async function apply(find: () => Promise<Outcome>) {
    const isLatest = startLookup()
    setState((held) => ({ ...held, isLoading: true }))
    const outcome = await find().catch((thrown): Outcome => ({
      error: { message: errorMessage(thrown), retry: () => void apply(find) },
    }))
    // A stale lookup leaves `isLoading` alone too, because the flag now belongs to the newer
    // lookup or was cleared by the reset.
    if (!isLatest()) return undefined
    // Merging into the held state lets a delivery answer and pickup lines stand side by side.
    setState((held) => ({ ...held, ...outcome, isLoading: false }))
    return outcome
  }

  /** Never rejects. Gives this lookup's own answer, and nothing when it failed or no longer counts. */
  async function fetchStoreDetails(request?: DeliveryAddressRequest): Promise<StoreDetails | undefined> {
    if (!request) return reset()
    const outcome = await apply(() => findDeliveryStore(request))
    return outcome?.storeDetails
  }

  // Unlike the delivery lookup, this returns nothing to the caller; the lines are read from
  // `pickupStoreDetails`, at most ten of them requested.
  async function fetchPickupStoreDetails(position?: GeoLocation): Promise<void> {
    if (!position) return reset()
    const { latitude, longitude } = position
    await apply(() =>
      fetchQuery(pickupSearchStoreQuery, { latitude, longitude }).then(({ pickupSearchStore: stores }) =>
        stores ? { pickupStoreDetails: transformPickupSearchResponse(t, stores, MAX_PICKUP_LINES) } : {},
      ),
    )
  }

  return { ...state, fetchStoreDetails, fetchPickupStoreDetails, reset }
}
