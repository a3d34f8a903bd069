import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import { useLoadEffect } from '../core/useLoadEffect'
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
  const [found, setFound] = useState<{ point?: GeoLocation; stores: PickupStores }>()

  if (!point && found) setFound(undefined)

  useLoadEffect(
    point,
    (around) => around && getPickupStoreByGeolocation(around),
    ({ pickupSearchStore: stores, hasFailed }) => {
      setFound({ point, stores })
      const errorCode = hasFailed ? ErrorFindingDeliveryStore : OutOfDeliveryArea
      setError?.(stores.length > 0 ? undefined : { errorCode })
    },
  )

  return {
    rows: toPickupStoreRows(found?.stores ?? [], currentCountryCode, language),
    loading: found?.point !== point,
  }
}
