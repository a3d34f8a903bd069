/*
 * Asks the graph for the pickup stores at a position and turns each outcome into an `Answer`.
 * Failures go through `fail`, which logs them and returns an empty list marked `hasFailed`; an
 * empty list without that mark means that the call worked and found nothing.
 */
import { packagePickupSearchStoreQuery } from '#/graphql/generated/documents'
import { useGraphCaller } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import { StoreDeliveryErrorCodes } from '../delivery-search/deliverySearchErrorCodes'
import { useLogErrorEvent } from '../host/useLogErrorEvent'
import type { PickupStores } from './pickupStoreRows'

type Answer = { pickupSearchStore: PickupStores; hasFailed?: true }

const FAILURE = 'Error calling graph to get pickup store by geolocation'

export function useStorePickupSearch() {
  const { query } = useGraphCaller()
  const { logErrorEvent } = useLogErrorEvent()

  function fail(errorMessage: string, errorData?: unknown): Answer {
    logErrorEvent({
      errorCode: StoreDeliveryErrorCodes.ErrorFindingDeliveryStore,
      errorMessage,
      errorLocation: 'AutoCompletePickupSearch',
      errorData,
    })
    return { pickupSearchStore: [], hasFailed: true }
  }

  /** Never rejects. */
  async function getPickupStoreByGeolocation(point: GeoLocation | undefined): Promise<Answer> {
    // No query is sent without a position, and the answer counts as failed.
    if (!point) return fail(`${FAILURE}, no geolocation provided`)

    const variables = { latitude: point.latitude, longitude: point.longitude }
    // A reply without data is handled by the first function, which logs its reason; a rejected
    // query goes to the second.
    return query(packagePickupSearchStoreQuery, { variables }).then(
      ({ data, error }) =>
        data
          ? { pickupSearchStore: data.pickupSearchStore ?? [] }
          : fail(`${FAILURE}. Reason: ${error.reason}`),
      (thrown) => fail(`${FAILURE}.`, thrown),
    )
  }

  return { getPickupStoreByGeolocation }
}
