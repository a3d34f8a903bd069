import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import type { AnalyticsParams, AnalyticsService } from './types'

const VALID_EVENT_NAME = /^(?!firebase_|google_|ga_)[a-zA-Z]\w{0,39}$/

/** The events that Firebase logs by itself. */
const RESERVED_EVENT_NAMES = new Set([
  'ad_activeview',
  'ad_click',
  'ad_exposure',
  'ad_query',
  'ad_reward',
  'adunit_exposure',
  'app_background',
  'app_clear_data',
  'app_remove',
  'app_store_refund',
  'app_store_subscription_cancel',
  'app_store_subscription_convert',
  'app_store_subscription_renew',
  'app_update',
  'app_upgrade',
  'dynamic_link_app_open',
  'dynamic_link_app_update',
  'dynamic_link_first_open',
  'error',
  'first_open',
  'first_visit',
  'in_app_purchase',
  'notification_dismiss',
  'notification_foreground',
  'notification_open',
  'notification_receive',
  'os_update',
  'session_start',
  'session_start_with_rollout',
  'user_engagement',
])

let isCollecting = false
let isMeasuringPerformance = false
let defaultParams: AnalyticsParams = {}
const userProperties = new Map<string, string | null>()

function log(name: string, params: AnalyticsParams): Promise<void> {
  if (!VALID_EVENT_NAME.test(name) || RESERVED_EVENT_NAMES.has(name)) {
    const refusal = `Refused analytics event: ${name}`
    // The senders drop what an SDK throws, so this is all that a journey can notice.
    console.error(refusal)
    return Promise.reject(new Error(refusal))
  }
  if (isCollecting) {
    postTelemetry('firebase', name, {
      ...defaultParams,
      ...params,
      user_properties: Object.fromEntries(userProperties),
    })
  }
  return Promise.resolve()
}

export const analyticsService: AnalyticsService = {
  setAnalyticsCollectionEnabled(isEnabled) {
    isCollecting = isEnabled
    return Promise.resolve()
  },
  setPerformanceCollectionEnabled(isEnabled) {
    if (isEnabled && !isMeasuringPerformance) postTelemetry('firebase-performance', '_app_start')
    isMeasuringPerformance = isEnabled
    return Promise.resolve()
  },
  setDefaultEventParameters(params) {
    defaultParams = { ...defaultParams, ...params }
    return Promise.resolve()
  },
  getAppInstanceId: () => Promise.resolve('sandbox-app-instance'),
  setUserProperty(name, value) {
    userProperties.set(name, value)
    return Promise.resolve()
  },
  logEvent: log,
  logScreenView: (screen) => log('screen_view', screen),
  startTrace(name, attributes) {
    const startedAt = Date.now()
    return () => {
      const durationMs = Date.now() - startedAt
      if (isMeasuringPerformance) postTelemetry('firebase-performance', name, { ...attributes, durationMs })
    }
  },
  logCampaignDetails: (details) => log('campaign_details', details),
}
