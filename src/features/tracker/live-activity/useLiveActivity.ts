import noop from 'lodash/noop'
import { useEffect } from 'react'
import type { OrderQuery, OrderStatus } from '#/graphql/generated/types'
import type { BasketHeaderData } from '#/ordering/order/orderHeader'
import { LiveActivityManager } from '#/platform/live-activity/sdk'
import { LIVE_ACTIVITY_STATUS_MAPPING } from '#/platform/live-activity/stages'
import { platformVersion, version } from '#/services/application/identity'
import { useFeatureBool, useFeatureString } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { useOrder } from '../useOrder'
import { ActivityStatus, getActivityStatusForOrder } from './getActivityStatusForOrder'
import { setLiveActivityGraphQLConfig } from './setLiveActivityGraphQLConfig'
import { isLiveActivityBackEndPushSupported, isLiveActivitySupported } from './support'

type Order = NonNullable<OrderQuery['order']>
type ScheduleType = BasketHeaderData['scheduleType']

const TERMINAL_ORDER_STATUSES: OrderStatus[] = ['Complete', 'Cancelled', 'Unknown']

function latestEstimate({ store, eta }: Order): string | null {
  const storeShowsIt = store.features?.some(
    ({ featureName, isEnabled }) => featureName === 'EstimatedTimeInTracker' && isEnabled,
  )
  return storeShowsIt && eta ? eta.max : null
}

function useGraphQLSettings(enabled: boolean) {
  const application = useAppSelector((state) => state.applicationReducer.application)
  const sessionID = useAppSelector((state) => state.sessionReducer.sessionID)
  const { language } = useLanguage()
  const { COUNTRY: countryCode, GRAPH_URL: url } = useCountryConfig()
  const environment = useFeatureString('release-environment', 'Blue')

  useEffect(() => {
    if (!enabled) return
    void setLiveActivityGraphQLConfig({
      application,
      applicationVersion: platformVersion,
      version,
      language,
      countryCode,
      sessionID,
      environment,
      url,
    })
  }, [enabled, application, language, countryCode, sessionID, environment, url])
}

export function useLiveActivity() {
  const liveActivityEnabled = useFeatureBool('NativeAppLiveActivities') && isLiveActivitySupported()
  const backendStartsIt =
    useFeatureBool('NativeAppLiveActivitiesBackendPush') && isLiveActivityBackEndPushSupported()
  const showsEstimate = useFeatureBool('EstimatedTimeInTracker')
  const { fetchOrderAsync } = useOrder()
  useGraphQLSettings(liveActivityEnabled)

  async function start(orderId: string, scheduleType: ScheduleType) {
    if ((await getActivityStatusForOrder(orderId)) !== ActivityStatus.NOT_STARTED) return
    const { order } = await fetchOrderAsync(orderId)
    const method = order?.details.header.serviceMethod
    if (!order || !method || TERMINAL_ORDER_STATUSES.includes(order.status.status)) return
    if (backendStartsIt) return LiveActivityManager.registerPushToStartToken(orderId)

    // An order for later gets its activity once the kitchen has begun.
    const stage =
      LIVE_ACTIVITY_STATUS_MAPPING[method][order.status.status] ??
      (scheduleType === 'NOW' ? 'SentToStore' : undefined)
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
