/*
 * Offers a way to start a live activity for an order, and passes the backend settings on again
 * when they change. Set-up stops early when the phone cannot show activities, one already exists
 * for the order, or the fetched order is over. Otherwise either the backend is left to start the
 * activity through a push token, or the app starts it with a stage and perhaps an estimate. Set-up
 * does not consult `liveActivityEnabled`, which is returned for the caller to read.
 */
import noop from 'lodash/noop'
import { useEffect } from 'react'
import type { OrderQuery, OrderStatus } from '#/graphql/generated/types'
import type { BasketHeaderData } from '#/ordering/order/orderHeader'
import { LiveActivityManager } from '#/platform/live-activity/sdk'
import { LIVE_ACTIVITY_STATUS_MAPPING } from '#/platform/live-activity/stages'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLinkConfig } from '#/state/useLinkConfig'
import { useOrder } from '../useOrder'
import { ActivityStatus, getActivityStatusForOrder } from './getActivityStatusForOrder'
import { setLiveActivityGraphQLConfig } from './setLiveActivityGraphQLConfig'
import { isLiveActivityBackEndPushSupported, isLiveActivitySupported } from './support'

type Order = NonNullable<OrderQuery['order']>
type ScheduleType = BasketHeaderData['scheduleType']

const TERMINAL_ORDER_STATUSES: OrderStatus[] = ['Complete', 'Cancelled', 'Unknown']

function latestEstimate({ store, eta }: Order): string | null {
  // The store must have the feature enabled as well as the app's flag being on, or no estimate is
  // given.
  const storeShowsIt = store.features?.some(
    ({ featureName, isEnabled }) => featureName === 'EstimatedTimeInTracker' && isEnabled,
  )
  return storeShowsIt && eta ? eta.max : null
}

export function useLiveActivity() {
  const liveActivityEnabled = useFeatureBool('NativeAppLiveActivities') && isLiveActivitySupported()
  const backendStartsIt =
    useFeatureBool('NativeAppLiveActivitiesBackendPush') && isLiveActivityBackEndPushSupported()
  const showsEstimate = useFeatureBool('EstimatedTimeInTracker')
  const { fetchOrderAsync } = useOrder()
  const linkConfig = useLinkConfig()

  useEffect(() => {
    // The promise can be dropped because the function catches and logs its own failures.
    if (liveActivityEnabled) void setLiveActivityGraphQLConfig(linkConfig)
  }, [liveActivityEnabled, linkConfig])

  async function start(orderId: string, scheduleType: ScheduleType) {
    // Checked before the fetch, so a repeated call for the same order costs no request. `ERROR`
    // stops here as well.
    if ((await getActivityStatusForOrder(orderId)) !== ActivityStatus.NOT_STARTED) return
    const { order } = await fetchOrderAsync(orderId)
    const method = order?.details.header.serviceMethod
    if (!order || !method || TERMINAL_ORDER_STATUSES.includes(order.status.status)) return
    // Returning here keeps the two ways apart: the app must not start an activity that the backend
    // will start.
    if (backendStartsIt) return LiveActivityManager.registerPushToStartToken(orderId)

    // An order for later gets its activity once the kitchen has begun.
    const stage =
      LIVE_ACTIVITY_STATUS_MAPPING[method][order.status.status] ??
      (scheduleType === 'NOW' ? 'SentToStore' : undefined)
    // A pickup order at "SentToStore" has no mapped stage: with "NOW" it starts at that stage,
    // without a schedule it ends here. A mapped stage wins whatever the schedule, as for a
    // delivery that is "Leaving", which becomes "Dispatched".
    if (!stage) return
    await LiveActivityManager.startActivity(
      method,
      order.id,
      { ...order.store, media: order.store.media ?? { name: '' } },
      stage,
      showsEstimate ? latestEstimate(order) : null,
    )
  }

  return {
    liveActivityEnabled,
    /** Never rejects: the tracker page shows the order's progress with or without an activity. */
    setupLiveActivity: (orderId: string, scheduleType?: ScheduleType) =>
      start(orderId, scheduleType).catch(noop),
  }
}
