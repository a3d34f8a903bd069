/*
 * Loads the stores around a point and keeps the rows together with the point they belong to.
 * Comparing that point with the current one gives the loading state. An empty answer and a failure
 * both end as no rows plus an error code, passed to `setError` if the caller gave one.
 */
import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import { useLoadEffect } from '../core/useLoadEffect'
import { StoreDeliveryErrorCodes } from '../delivery-search/deliverySearchErrorCodes'
import type { PickupSearchError, SetPickupSearchError } from './pickupSearch'
import { type PickupStoreRow, toPickupStoreRows } from './pickupStoreRows'
import { useStorePickupSearch } from './useStorePickupSearch'

type Options = { point: GeoLocation | undefined; setError?: SetPickupSearchError }
type Outcome = { rows: PickupStoreRow[]; error?: PickupSearchError }

const { ErrorFindingDeliveryStore, OutOfDeliveryArea } = StoreDeliveryErrorCodes

/** The pickup points around a position, nearest first. The last rows stay while the next are loading. */
export function usePickupStoreRows({ point, setError }: Options) {
  const { currentCountryCode } = useCustomer()
  const { language } = useLanguage()
  const { getPickupStoreByGeolocation } = useStorePickupSearch()
  const [found, setFound] = useState<{ point?: GeoLocation; rows: PickupStoreRow[] }>()
  // Without a point the old rows go, and `loading` is false because both points are then
  // undefined.
  if (!point && found) setFound(undefined)

  async function getStores(around: GeoLocation): Promise<Outcome> {
    const { pickupSearchStore: stores, hasFailed } = await getPickupStoreByGeolocation(around)
    if (stores.length > 0) return { rows: toPickupStoreRows(stores, currentCountryCode, language) }
    return { rows: [], error: { errorCode: hasFailed ? ErrorFindingDeliveryStore : OutOfDeliveryArea } }
  }

  function show({ rows, error }: Outcome) {
    // Stored even when there are no rows, since this is what ends the loading state.
    setFound({ point, rows })
    setError?.(error)
  }
  useLoadEffect(
    point,
    (around) => around && getStores(around),
    show,
    () => show({ rows: [], error: { errorCode: ErrorFindingDeliveryStore } }),
  )

  // Points are compared by identity: an equal but new object counts as loading until rows are
  // stored for it.
  return { rows: found?.rows ?? [], loading: found?.point !== point }
}
