import type { ServiceMethod } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { describeStoreStatus } from './describeStoreStatus'
import { useFixedOrderingTimes } from './useFixedOrderingTimes'
import { useStoreDetails } from './useStoreDetails'

type Options = { serviceMethod: ServiceMethod; selectedStore: StoreRecord | undefined; language: string }

/** A store's ordering times, and the line that says how it stands now. */
export function useFetchOrderingTimesAndStatus({ serviceMethod, selectedStore, language }: Options) {
  const openingHours = useFixedOrderingTimes(selectedStore?.storeNo, serviceMethod)
  const storeDetails = useStoreDetails(serviceMethod, selectedStore, openingHours, language)

  return {
    openingHours,
    storeStatusMessage: storeDetails.storeStatusMessage,
    ...describeStoreStatus(storeDetails),
  }
}
