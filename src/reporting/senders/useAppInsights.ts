/*
 * Ties the App Insights slot to React: one hook redraws when the client changes, the other offers
 * a sender.
 */
import { useSyncExternalStore } from 'react'
import { appInsightsEvent, appInsightsSlot, getClient } from './appInsightsEvent'
import { useCommonParams } from './telemetryCommonParams'
import type { SendAppInsights } from './types'

export function useAppInsightsContext() {
  return useSyncExternalStore(appInsightsSlot.subscribe, getClient)
}

export function useAppInsights(): { sendAppInsights: SendAppInsights } {
  const commonParams = useCommonParams()
  return {
    // The client is looked up at each send, so a replaced one is used without a redraw.
    sendAppInsights: (name, properties) =>
      appInsightsEvent(getClient(), commonParams).sendAppInsights(name, properties),
  }
}
