import { useEffect, useEffectEvent, useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import { StoreDeliveryErrorCodes } from '../delivery-search/deliverySearchErrorCodes'
import type { SetPickupSearchError } from './pickupSearch'
import { type PickupStores, toPickupStoreRows } from './pickupStoreRows'
import { useStorePickupSearch } from './useStorePickupSearch'

type Options = { point: GeoLocation | undefined; setError?: SetPickupSearchError }

const { ErrorFindingDeliveryStore, OutOfDeliveryArea } = StoreDeliveryErrorCodes

/** The pickup points around a position, nearest first. The last rows stay while the next are loading. */
export function usePickupStoreRows({ point, setError }: Options) {
  const { currentCountryCode } = useCustomer()
  const { language } = useLanguage()
  const { getPickupStoreByGeolocation } = useStorePickupSearch()
  const [found, setFound] = useState<{ point: GeoLocation; stores: PickupStores }>()

  if (!point && found) setFound(undefined)

  const getStores = useEffectEvent(async (around: GeoLocation, signal: AbortSignal) => {
    const { pickupSearchStore: stores, hasFailed } = await getPickupStoreByGeolocation(around)
    if (signal.aborted) return

    setFound({ point: around, stores })
    const errorCode = hasFailed ? ErrorFindingDeliveryStore : OutOfDeliveryArea
    setError?.(stores.length > 0 ? undefined : { errorCode })
  })

  useEffect(() => {
    const lookup = new AbortController()
    if (point) void getStores(point, lookup.signal)
    return () => lookup.abort()
  }, [point])

  return {
    rows: toPickupStoreRows(found?.stores ?? [], currentCountryCode, language),
    loading: found?.point !== point,
  }
}
