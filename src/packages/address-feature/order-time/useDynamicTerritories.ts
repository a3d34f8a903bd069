/*
 * Calculates ordering times for the customer's address or pickup store and looks up the store
 * record that belongs to them. A finished calculation is kept with its attempt number, and the
 * loading, failure and unserved states are derived from it. The order's store changes only when a
 * caller confirms, and only to a record that is already loaded.
 */
import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useFeatures, useStoreSelect } from '../contexts/AddressFeatureContext'
import type { OrderingTimeSlots, TimeSlotAvailability } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { useLoadEffect } from '../core/useLoadEffect'
import { toOrderingTimeSlots } from './calculatedOrderingTimes'
import {
  useCalculateDeliveryOrderingTimes,
  useCalculatePickupOrderingTimes,
} from './useCalculateOrderingTimes'

/** Every store known to this screen, by number: the one selected on opening, and those looked up since. */
function useKnownStores(selectedStore: StoreRecord | undefined) {
  const { getStore, store, isLoading } = useStoreSelect()
  // The initial value is taken on the first render only; a store selected later is not added by
  // this line.
  const [stores, setStores] = useState(() => (selectedStore ? [selectedStore] : []))
  const findStore = (storeNo: number | undefined) => stores.find((known) => known.storeNo === storeNo)

  // Sets state while rendering, which React allows for a component's own state. The check for a
  // known number stops it from repeating without end.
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
  const [attempt, setAttempt] = useState(0)
  // Undefined until a calculation finishes. After that, null times mean that the backend found
  // none, and undefined times that there is no answer.
  const [outcome, setOutcome] = useState<{ attempt: number; times?: OrderingTimeSlots | null }>()
  const [wantedStoreNo, setWantedStoreNo] = useState<number>()

  const dynamicOpeningHours = outcome?.times ?? undefined
  // True from the first render, and again as soon as a retry raises the attempt, before the new
  // outcome arrives.
  const isLoadingTimeSlots = isEnabled && outcome?.attempt !== attempt
  const isUnserved = serviceMethod === 'Delivery' && outcome?.times === null
  // The store of the calculated times comes first, then the one last asked for.
  const missingStoreNo = [dynamicOpeningHours?.storeNo, wantedStoreNo].find(
    (storeNo) => storeNo && !findStore(storeNo),
  )

  function fetchStoreIfNeeded(storeNo: number) {
    if (!isEnabled) return
    setWantedStoreNo(storeNo)
    if (!findStore(storeNo)) void getStore(storeNo)
  }

  /** Writes the store that serves the slot, or an order for now. False when that store is not loaded. */
  function confirmStoreForOrder(slot?: TimeSlotAvailability): boolean {
    // The slot's own store wins; the store of the calculated times is used when there is no slot
    // or it names none.
    const store = findStore(slot?.storeNo ?? dynamicOpeningHours?.storeNo)
    if (store) setStore(store)
    return store !== undefined
  }

  async function calculate() {
    const geolocation = selectedDeliveryAddress?.geoLocation
    // Delivery without a geolocation, like pickup without a store, falls through to undefined and
    // ends as a failure.
    if (serviceMethod === 'Delivery' && geolocation) return fetchDeliveryOrderingTimesAsync(geolocation)
    if (serviceMethod === 'Pickup' && selectedStore?.storeNo) {
      return fetchPickupOrderingTimesAsync(selectedStore.storeNo)
    }
    return undefined
  }

  function onCalculated(times?: OrderingTimeSlots | null) {
    // Stores the attempt with the times, which is what ends the loading state.
    setOutcome({ attempt, times })
    if (times) fetchStoreIfNeeded(times.storeNo)
  }
  useLoadEffect(
    isEnabled && attempt,
    () => (isEnabled ? calculate().then((times) => times && toOrderingTimeSlots(times)) : undefined),
    onCalculated,
    onCalculated,
  )

  // With times at hand, `hasFailed` means that a needed store is missing and no lookup is running.
  // Without times it means any finished outcome except an unserved address, so a null answer for
  // pickup counts as a failure.
  return {
    dynamicOpeningHours,
    isLoadingTimeSlots,
    isLoadingStore,
    /** No store delivers to the address. */
    isUnserved,
    hasFailed: dynamicOpeningHours ? !!missingStoreNo && !isLoadingStore : !!outcome && !isUnserved,
    // When only a store is missing, just that lookup is repeated and the calculated times are
    // kept.
    retry: () => (missingStoreNo ? void getStore(missingStoreNo) : setAttempt(attempt + 1)),
    currentStore: findStore(dynamicOpeningHours?.storeNo),
    fetchStoreIfNeeded,
    confirmStoreForOrder,
  }
}
