import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useFeatures } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import type { OrderingTimeSlots, TimeSlotAvailability } from '../core/orderRecords'
import { useAlternativeStoresController } from './useAlternativeStoresController'
import { useDynamicTerritories } from './useDynamicTerritories'
import { useFixedOrderingTimes } from './useFixedOrderingTimes'
import { useSceneStart } from './useSceneStart'

/** The times on offer, and the way from a chosen one to the menu. No slot means now. */
export function useOrderTimeStep() {
  const [isDynamic] = useFeatures().featureEnabled('DynamicTerritories')
  const { selectedStore, serviceMethod, hasStoreFailed } = useCustomer()
  const { reloadStore } = useSourceDispatch()
  const { startFromScene, isStarting } = useSceneStart()
  const { navigateToMenu } = useNavigation()
  const dynamic = useDynamicTerritories()
  const fixed = useFixedOrderingTimes(isDynamic ? undefined : selectedStore?.storeNo, serviceMethod)
  const alternatives = useAlternativeStoresController()
  const [pendingSlot, setPendingSlot] = useState<TimeSlotAvailability>()
  const openingHours = isDynamic ? dynamic.dynamicOpeningHours : fixed.openingHours
  // Fixed times are asked for only once the host has loaded their store.
  const fixedLoad = selectedStore ? fixed : { hasFailed: hasStoreFailed, retry: reloadStore }
  const { hasFailed, retry } = isDynamic ? dynamic : fixedLoad

  async function start(slot: TimeSlotAvailability | undefined, times: OrderingTimeSlots | undefined) {
    if (await startFromScene(slot, times)) navigateToMenu()
  }

  function chooseTime(slot?: TimeSlotAvailability) {
    if (isDynamic && !dynamic.confirmStoreForOrder(slot)) {
      // The slot's store failed to load, and no other store can take the order.
      if (slot?.storeNo) dynamic.fetchStoreIfNeeded(slot.storeNo)
    } else if (alternatives.alternativeStoresEnabled) {
      setPendingSlot(slot)
      alternatives.triggerAlternativeStoreSelection()
    } else {
      void start(slot, openingHours)
    }
  }

  function chooseStore(storeNo: number | undefined) {
    const hasMoved = alternatives.changeSelectedStore(storeNo)
    // A diversion of the first store must not take the order from the one that the customer chose instead.
    if (hasMoved) void start(pendingSlot && { ...pendingSlot, timeSlotStatus: 'Available' }, undefined)
    else void start(pendingSlot, openingHours)
  }

  return {
    isDynamic,
    openingHours,
    isCalculating: isDynamic && dynamic.isLoadingTimeSlots,
    isUnserved: dynamic.isUnserved,
    hasFailed,
    retry,
    isStarting,
    isNowDisabled: isStarting || !(isDynamic ? dynamic.currentStore : selectedStore),
    isLaterDisabled: isStarting || (isDynamic ? dynamic.isLoadingStore : !selectedStore),
    fetchStoreIfNeeded: dynamic.fetchStoreIfNeeded,
    alternatives,
    pendingSlot,
    chooseTime,
    chooseStore,
  }
}
