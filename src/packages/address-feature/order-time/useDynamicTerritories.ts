import { useEffect, useEffectEvent, useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useFeatures, useStoreSelect } from '../contexts/AddressFeatureContext'
import type { OrderingTimeSlots, TimeSlotAvailability } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { toOrderingTimeSlots } from './calculatedOrderingTimes'
import {
  useCalculateDeliveryOrderingTimes,
  useCalculatePickupOrderingTimes,
} from './useCalculateOrderingTimes'

/** Every store known to this screen, by number: the one selected on opening, and those looked up since. */
function useKnownStores(selectedStore: StoreRecord | undefined) {
  const { getStore, store, isLoading } = useStoreSelect()
  const [stores, setStores] = useState(() => (selectedStore ? [selectedStore] : []))
  const findStore = (storeNo: number | undefined) => stores.find((known) => known.storeNo === storeNo)

  if (store && !findStore(store.storeNo)) setStores([...stores, store])
  return { findStore, getStore, isLoading }
}

/** Ordering times that the backend calculates, together with the store that serves each of them. */
export function useDynamicTerritories() {
  const [isEnabled] = useFeatures().featureEnabled('DynamicTerritories')
  const { serviceMethod, selectedStore, selectedDeliveryAddress } = useCustomer()
  const { setStore } = useSourceDispatch()
  const { fetchDeliveryOrderingTimesAsync } = useCalculateDeliveryOrderingTimes()
  const { fetchPickupOrderingTimesAsync } = useCalculatePickupOrderingTimes()
  const {
    findStore,
    getStore,
    isLoading: isLoadingStore,
  } = useKnownStores(isEnabled ? selectedStore : undefined)
  const [dynamicOpeningHours, setDynamicOpeningHours] = useState<OrderingTimeSlots>()
  const [isLoadingTimeSlots, setIsLoadingTimeSlots] = useState(isEnabled)

  function fetchStoreIfNeeded(storeNo: number) {
    if (isEnabled && !findStore(storeNo)) void getStore(storeNo)
  }

  /** Writes the store that serves the slot, or an order for now. False when that store is not loaded. */
  function confirmStoreForOrder(slot?: TimeSlotAvailability): boolean {
    const store = findStore(slot?.storeNo ?? dynamicOpeningHours?.storeNo)
    if (store) setStore(store)
    return store !== undefined
  }

  async function calculate() {
    const geolocation = selectedDeliveryAddress?.geoLocation
    if (serviceMethod === 'Delivery' && geolocation) return fetchDeliveryOrderingTimesAsync(geolocation)
    if (serviceMethod === 'Pickup' && selectedStore?.storeNo) {
      return fetchPickupOrderingTimesAsync(selectedStore.storeNo)
    }
    return undefined
  }

  function onCalculated(openingHours: OrderingTimeSlots | undefined) {
    setDynamicOpeningHours(openingHours)
    if (openingHours) fetchStoreIfNeeded(openingHours.storeNo)
    setIsLoadingTimeSlots(false)
  }

  const loadOnOpening = useEffectEvent(() => {
    if (!isEnabled) return
    calculate()
      .then((times) => times && toOrderingTimeSlots(times))
      .then(onCalculated, () => onCalculated(undefined))
  })
  useEffect(() => loadOnOpening(), [])

  return {
    dynamicOpeningHours,
    isLoadingTimeSlots,
    isLoadingStore,
    currentStore: findStore(dynamicOpeningHours?.storeNo),
    fetchStoreIfNeeded,
    confirmStoreForOrder,
  }
}
