import { useLanguage } from '../contexts/AddressFeatureContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import type { ServiceMethod } from '../core/orderRecords'
import { getAvailability } from '../order-time/getAvailability'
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

  const { slot, isAvailable } = getAvailability(openingHours, selectedOrderTime)
  const canConfirm = hasPlace && isAvailable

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
