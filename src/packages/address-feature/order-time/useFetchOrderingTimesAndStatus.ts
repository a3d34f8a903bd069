/*
 * Joins two hooks for one store: the opening hours that the first loads go into the second, which
 * works out the status texts from them. The result spreads describeStoreStatus last, so its fields
 * win over earlier ones of the same name.
 */
import type { ServiceMethod } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { describeStoreStatus } from './describeStoreStatus'
import { useFixedOrderingTimes } from './useFixedOrderingTimes'
import { useStoreDetails } from './useStoreDetails'

type Options = { serviceMethod: ServiceMethod; selectedStore: StoreRecord | undefined; locale: string }

/** A store's ordering times, and the line that says how it stands now. */
export function useFetchOrderingTimesAndStatus({ serviceMethod, selectedStore, locale }: Options) {
  const times = useFixedOrderingTimes(selectedStore?.storeNo, serviceMethod)
  const storeDetails = useStoreDetails(serviceMethod, selectedStore, times.openingHours, locale)

  return {
    ...times,
    storeStatusMessage: storeDetails.storeStatusMessage,
    ...describeStoreStatus(storeDetails),
  }
}
