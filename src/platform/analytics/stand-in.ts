import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import type { AnalyticsParams, AnalyticsService } from './types'

const VALID_EVENT_NAME = /^[a-zA-Z]\w{0,39}$/

let isCollecting = false
let isMeasuringPerformance = false
let defaultParams: AnalyticsParams = {}
const userProperties = new Map<string, string | null>()

function log(name: string, params: AnalyticsParams): Promise<void> {
  if (!VALID_EVENT_NAME.test(name)) return Promise.reject(new Error(`Invalid analytics event name: ${name}`))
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
