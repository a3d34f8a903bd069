import {
  getAnalytics,
  getAppInstanceId,
  logCampaignDetails,
  logEvent,
  logScreenView,
  setAnalyticsCollectionEnabled,
  setDefaultEventParameters,
  setUserProperty,
} from '@react-native-firebase/analytics'
import { getPerformance, trace } from '@react-native-firebase/perf'
import mapValues from 'lodash/mapValues'
import noop from 'lodash/noop'
import type { AnalyticsParams, AnalyticsService } from './types'

/** Firebase drops nested values, except for the `items` of its commerce events. */
function flatten(params: AnalyticsParams): AnalyticsParams {
  return mapValues(params, (value, key) =>
    key !== 'items' && typeof value === 'object' && value !== null ? JSON.stringify(value) : value,
  )
}

/** What Firebase holds already. Every event sets all of them, and each call costs Hermes a stack trace. */
const userProperties = new Map<string, string | null>()

export const analyticsService: AnalyticsService = {
  setAnalyticsCollectionEnabled(isEnabled) {
    // Firebase ignores what it is told while collection is off. It takes calls in order, so the next one counts.
    userProperties.clear()
    return setAnalyticsCollectionEnabled(getAnalytics(), isEnabled)
  },
  setPerformanceCollectionEnabled(isEnabled) {
    getPerformance().dataCollectionEnabled = isEnabled
    return Promise.resolve()
  },
  setDefaultEventParameters: (params) => setDefaultEventParameters(getAnalytics(), params),
  getAppInstanceId: () => getAppInstanceId(getAnalytics()),
  async setUserProperty(name, value) {
    if (userProperties.get(name) === value) return
    // Noted first: events that overlap must not each repeat the call, nor skip one that undoes it.
    userProperties.set(name, value)
    await setUserProperty(getAnalytics(), name, value)
  },
  logEvent(name, params) {
    logEvent(getAnalytics(), name, flatten(params))
    return Promise.resolve()
  },
  logScreenView: (screen) => logScreenView(getAnalytics(), screen),
  startTrace(name, attributes) {
    const measurement = trace(getPerformance(), name)
    for (const [key, value] of Object.entries(attributes)) measurement.putAttribute(key, value)
    Promise.resolve(measurement.start()).catch(noop)
    return () => void Promise.resolve(measurement.stop()).catch(noop)
  },
  logCampaignDetails: (details) => logCampaignDetails(getAnalytics(), details),
}
