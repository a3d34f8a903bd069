import { useRef } from 'react'
import { useLiveActivity } from '#/features/tracker/live-activity/useLiveActivity'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { scheduleTypeSelector, selectCurrentOrderTime } from '#/state/selectors/orderSelectors'

/** Closes the books on the current order and makes way for the next. */
export function useRecordPlacedOrder(): () => void {
  const store = useAppStore()
  const keepsHistory = useFeatureBool('EnableViewMyOrderOnHomeScreen')
  const { refreshCustomer } = useCustomerAuth()
  const { liveActivityEnabled, setupLiveActivity } = useLiveActivity()
  // A page that reloads announces its order again, when the current order is already the next, empty one.
  const isRecorded = useRef(false)

  return () => {
    if (isRecorded.current) return
    isRecorded.current = true

    const placed = store.getState()
    const orderId = getBasket(placed).id

    store.dispatch(rootActions.saveNewLastOrder({ ...placed.lastOrderDetailsReducer, lastOrderId: orderId }))
    store.dispatch(rootActions.finalizeKivSession())
    if (orderId) store.dispatch(rootActions.addToLocalKivOrderHistory(orderId))
    if (orderId && keepsHistory) {
      const pickUpOrDeliveryTime = selectCurrentOrderTime(placed)
      store.dispatch(rootActions.saveNewHistoryOrder({ orderId, pickUpOrDeliveryTime }))
    }
    store.dispatch(rootActions.saveBasket())
    store.dispatch(rootActions.restartOrder())
    store.dispatch(rootActions.addOrdersCount())
    void refreshCustomer()
    if (orderId && liveActivityEnabled) void setupLiveActivity(orderId, scheduleTypeSelector(placed))
  }
}
