import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { isOneDayAgo } from '#/state/isOneDayAgo'
import { latestHistoryOrderSelector } from '#/state/selectors/trackerSelectors'

/** Whether the last order is recent enough for the home screen to offer its tracker. */
export function useViewMyOrder(): boolean {
  const isEnabled = useFeatureBool('EnableViewMyOrderOnHomeScreen')
  const isRecent = useAppSelector((state) => {
    const { orderId, pickUpOrDeliveryTime } = latestHistoryOrderSelector(state)
    return Boolean(orderId && pickUpOrDeliveryTime) && !isOneDayAgo(pickUpOrDeliveryTime)
  })
  return isEnabled && isRecent
}
