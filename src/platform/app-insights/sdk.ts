import { ApplicationInsights, type ITelemetryItem } from '@microsoft/applicationinsights-web'
import * as Device from 'expo-device'
import type { LoadAppInsights } from './types'

/** The SDK is made for browsers and knows nothing of the phone by itself. */
function addDeviceContext(item: ITelemetryItem) {
  item.ext = {
    ...item.ext,
    device: { deviceClass: 'Phone', model: Device.modelName },
    os: { name: Device.osName, osVer: Device.osVersion },
  }
}

export const loadAppInsights: LoadAppInsights = (connectionString) => {
  const insights = new ApplicationInsights({
    config: {
      connectionString,
      disableCookiesUsage: true,
      // A request's address can hold the home address being typed, and the map key.
      disableAjaxTracking: true,
      disableFetchTracking: true,
      // The SDK would fetch settings of its own at launch, and lay them over these.
      extensionConfig: { AppInsightsCfgSyncPlugin: { blkCdnCfg: true } },
    },
  })
  insights.loadAppInsights()
  insights.addTelemetryInitializer(addDeviceContext)
  let isLoaded = true

  return {
    trackEvent(name, properties, startTime) {
      // The SDK takes any event's time from here, but its types know it of page views only.
      const event = { name, properties, startTime }
      if (isLoaded) insights.trackEvent(event)
    },
    setTraceId(traceId) {
      const trace = isLoaded ? insights.getTraceCtx() : undefined
      if (trace) trace.traceId = traceId
    },
    unload() {
      isLoaded = false
      void insights.unload(false)
    },
  }
}
