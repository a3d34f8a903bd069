import { useLanguage } from '../contexts/AddressFeatureContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import type { ServiceMethod } from '../core/orderRecords'
import { findTimeSlotForOrderTime } from '../order-time/findTimeSlotForOrderTime'
import { takesOrders } from '../order-time/takesOrders'
import { useFetchOrderingTimesAndStatus } from '../order-time/useFetchOrderingTimesAndStatus'

/** How the held store stands, and whether it takes an order at the held time. */
export function useHeldOrderTime(serviceMethod: ServiceMethod, hasPlace: boolean) {
  const { selectedStore, selectedOrderTime } = useChangeOrderDetailsComponent()
  const { locale } = useLanguage()
  const { openingHours, storeStatus, storeStatusColor, storeStatusMessage, hasFailed, retry } =
    useFetchOrderingTimesAndStatus({
      serviceMethod,
      selectedStore,
      locale,
    })

  const slot = findTimeSlotForOrderTime(openingHours, selectedOrderTime)
  const status = selectedOrderTime ? slot?.timeSlotStatus : openingHours?.currentStoreStatus
  const canConfirm = hasPlace && takesOrders(status)

  return {
    statusLine: { supportText: storeStatus, supportTextColor: storeStatusColor },
    timeRow: {
      serviceMethod,
      selectedOrderTime,
      storeStatusMessage,
      locale,
      showEdit: hasPlace,
      // A time is not called unavailable before the store has said so.
      timeslotAvailable: canConfirm || !openingHours,
    },
    confirmation: { slot, openingHours, hasFailed, retry, disabled: !canConfirm },
  }
}
