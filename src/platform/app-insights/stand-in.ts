import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import type { LoadAppInsights } from './types'

export const loadAppInsights: LoadAppInsights = () => {
  let isLoaded = true
  let traceID: string | undefined

  return {
    trackEvent(name, properties) {
      if (isLoaded) postTelemetry('app-insights', name, { ...properties, traceID })
    },
    setTraceId(traceId) {
      traceID = traceId
    },
    unload() {
      isLoaded = false
    },
  }
}
