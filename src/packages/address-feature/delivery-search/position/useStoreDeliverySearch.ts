/*
 * Asks the graph which store delivers to a position at this moment. getDeliveryStoreByGeolocation
 * sends the position and the current time, and mapDeliverySearchStoreResult turns the answer into
 * either a store or an error code. The caller tells the two apart by canDeliver.
 */
import { DateTime } from 'luxon'
import { deliverySearchStoreQuery } from '#/graphql/generated/documents'
import type { DeliverySearchStoreQuery } from '#/graphql/generated/types'
import { useGraphCaller } from '../../contexts/AddressFeatureContext'
import type { GeoLocation } from '../../core/address'
import { StoreDeliveryErrorCodes } from '../deliverySearchErrorCodes'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'

/**
 * The undefined members let a caller destructure storeNo and errorCode without first checking
 * canDeliver.
 */
export type DeliveryStoreSearchResult =
  | { canDeliver: true; storeNo?: number; errorCode?: undefined }
  | { canDeliver: false; storeNo?: undefined; errorCode?: keyof typeof StoreDeliveryErrorCodes }

const { ErrorFindingDeliveryStore, OutOfDeliveryArea } = StoreDeliveryErrorCodes
const LOOKUP_FAILED: DeliveryStoreSearchResult = { canDeliver: false, errorCode: ErrorFindingDeliveryStore }

/**
 * The time is taken at each call, so variables built earlier ask about an earlier moment.
 */
export const deliveryStoreVariables = (position: GeoLocation | undefined) => ({
  latitude: position?.latitude,
  longitude: position?.longitude,
  // The default zone is that of the last store, which need not be the device's.
  deliveryLocationDateTime: DateTime.now().setZone('system').toISO(),
})

export function mapDeliverySearchStoreResult({
  deliverySearchStore,
}: DeliverySearchStoreQuery): DeliveryStoreSearchResult {
  if (!deliverySearchStore) return LOOKUP_FAILED
  // A refusal is an answer, with a code of its own, and is not logged.
  if (!deliverySearchStore.canDeliver) return { canDeliver: false, errorCode: OutOfDeliveryArea }

  // The first store listed wins. canDeliver with no store in the list counts as a failed lookup,
  // since there would be no store to order from.
  const store = deliverySearchStore.deliveryStoresAvailable?.[0]
  return store ? { canDeliver: true, storeNo: store.storeNo } : LOOKUP_FAILED
}

/** Finds the store that delivers to a position now. A failure is a result, never a rejection. */
export function useStoreDeliverySearch() {
  const { query } = useGraphCaller()
  const { logErrorEvent } = useDeliverySearchEventLogger()

  function failed(message: string) {
    logErrorEvent(ErrorFindingDeliveryStore, message)
    return LOOKUP_FAILED
  }

  async function getDeliveryStoreByGeolocation(position?: GeoLocation): Promise<DeliveryStoreSearchResult> {
    if (!position) {
      return failed('Error calling graph to get delivery store by geolocation, no geolocation provided')
    }

    const { data, error } = await query(deliverySearchStoreQuery, {
      variables: deliveryStoreVariables(position),
    })
    // error is read only when data is missing.
    return data
      ? mapDeliverySearchStoreResult(data)
      : failed(`Error calling graph to get delivery store by geolocation. Reason: ${error.reason}`)
  }

  return { getDeliveryStoreByGeolocation }
}
