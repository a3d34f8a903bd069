import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useFeatures } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import type { OrderingTimeSlots, TimeSlotAvailability } from '../core/orderRecords'
import { useLatestTurn } from '../core/useLatestTurn'
import { getAvailability } from './getAvailability'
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
  const startTurn = useLatestTurn()
  const [pendingSlot, setPendingSlot] = useState<TimeSlotAvailability>()
  const openingHours = isDynamic ? dynamic.dynamicOpeningHours : fixed.openingHours
  // Fixed times are asked for only once the host has loaded their store.
  const fixedLoad = selectedStore ? fixed : { hasFailed: hasStoreFailed, retry: reloadStore }
  const { hasFailed, retry } = isDynamic ? dynamic : fixedLoad

  async function start(slot: TimeSlotAvailability | undefined, times: OrderingTimeSlots | undefined) {
    if (await startFromScene(slot, times)) navigateToMenu()
  }

  function chooseTime(slot?: TimeSlotAvailability) {
    startTurn()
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

  /** Another store keeps its own times. When it takes no order at the chosen one, this step offers those instead. */
  async function chooseStore(storeNo: number | undefined) {
    const store = alternatives.changeSelectedStore(storeNo)
    if (!store) return start(pendingSlot, openingHours)

    const isLatest = startTurn()
    const answer = await fixed.fetchOrderingTimes(store.storeNo, 'Delivery')
    const times = answer?.orderingTimeSlots ?? undefined
    const { slot, isAvailable } = getAvailability(times, pendingSlot?.slotTime ?? undefined)
    if (isLatest() && isAvailable) await start(slot, times)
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
    chooseStore: (storeNo: number | undefined) => void chooseStore(storeNo),
  }
}
