import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useFeatures } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import type { TimeSlotAvailability } from '../core/orderRecords'
import { useAlternativeStoresController } from './useAlternativeStoresController'
import { useDynamicTerritories } from './useDynamicTerritories'
import { useFixedOrderingTimes } from './useFixedOrderingTimes'

/** The times on offer, and the way from a chosen one to the menu. No slot means now. */
export function useOrderTimeStep() {
  const [isDynamic] = useFeatures().featureEnabled('DynamicTerritories')
  const { selectedStore, serviceMethod } = useCustomer()
  const { startOrder } = useSourceDispatch()
  const { navigateToMenu } = useNavigation()
  const dynamic = useDynamicTerritories()
  const fixedHours = useFixedOrderingTimes(isDynamic ? undefined : selectedStore?.storeNo, serviceMethod)
  const alternatives = useAlternativeStoresController()
  const [pendingSlot, setPendingSlot] = useState<TimeSlotAvailability>()
  const openingHours = isDynamic ? dynamic.dynamicOpeningHours : fixedHours

  function start(slot: TimeSlotAvailability | undefined) {
    startOrder(slot, openingHours)
    navigateToMenu()
  }

  function chooseTime(slot?: TimeSlotAvailability) {
    if (isDynamic && !dynamic.confirmStoreForOrder(slot)) {
      // The slot's store failed to load, and no other store can take the order.
      if (slot?.storeNo) dynamic.fetchStoreIfNeeded(slot.storeNo)
    } else if (alternatives.alternativeStoresEnabled) {
      setPendingSlot(slot)
      alternatives.triggerAlternativeStoreSelection()
    } else {
      start(slot)
    }
  }

  function chooseStore(storeNo: number | undefined) {
    alternatives.changeSelectedStore(storeNo)
    start(pendingSlot)
  }

  return {
    isDynamic,
    openingHours,
    isCalculating: isDynamic && dynamic.isLoadingTimeSlots,
    isNowDisabled: !(isDynamic ? dynamic.currentStore : selectedStore),
    isLaterDisabled: isDynamic ? dynamic.isLoadingStore : !selectedStore,
    fetchStoreIfNeeded: dynamic.fetchStoreIfNeeded,
    alternatives,
    pendingSlot,
    chooseTime,
    chooseStore,
  }
}
