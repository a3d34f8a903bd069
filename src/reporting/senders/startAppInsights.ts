import { loadAppInsights } from '#/platform/app-insights/sdk'
import type { AppInsightsInstance } from '#/platform/app-insights/types'
import { splash } from '#/platform/splash'
import { quietly } from './quietly'

/**
 * Starting the SDK would hold up the first screen, so it waits until that is there. What is reported by then is kept
 * and sent afterwards, in order.
 */
export function startAppInsights(connectionString: string): AppInsightsInstance {
  let instance: AppInsightsInstance | undefined
  let isWanted = true
  const afterSplash = (run: () => void) => void quietly(() => splash.hidden.then(run))

  afterSplash(() => {
    if (isWanted) instance = loadAppInsights(connectionString)
  })

  return {
    trackEvent: (name, properties, time = new Date()) =>
      afterSplash(() => instance?.trackEvent(name, properties, time)),
    setTraceId: (traceId) => afterSplash(() => instance?.setTraceId(traceId)),
    unload() {
      isWanted = false
      afterSplash(() => instance?.unload())
    },
  }
}
