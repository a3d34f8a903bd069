/*
 * Sends App Insights events through the client it is given, and keeps the current client in a slot
 * that starts as an empty object.
 */
import type { AppInsightsInstance } from '#/platform/app-insights/types'
import { createClientSlot } from './createClientSlot'
import { EVENT_PREFIX } from './eventPrefix'
import { type CommonParamsSource, readCommonParams } from './telemetryCommonParams'
import type { SendAppInsights } from './types'

/** Empty while there is no consent. */
type AppInsightsClient = Partial<AppInsightsInstance>

export const appInsightsSlot = createClientSlot<AppInsightsClient>({})

export const getClient = appInsightsSlot.get

export function appInsightsEvent(client: AppInsightsClient, commonParams?: CommonParamsSource) {
  const sendAppInsights: SendAppInsights = async (name, properties = {}) => {
    if (!client.trackEvent) return {}
    try {
      // Properties are spread last, so a caller's CountryCode replaces the common one. A failed
      // read of the common params also lands in the catch.
      client.trackEvent(EVENT_PREFIX + name, { ...(await readCommonParams(commonParams)), ...properties })
      return properties
    } catch {
      return {}
    }
  }
  return { sendAppInsights }
}
