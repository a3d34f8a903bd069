/*
 * Sends what the agent would record to the telemetry sink, provided that `start` has been called.
 * Events before that or after `shutdown` are dropped, not queued.
 */
import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import type { NewRelicAgent, NewRelicAttributes } from './types'

let isRunning = false

function record(eventType: string, name: string, attributes: NewRelicAttributes) {
  if (isRunning) postTelemetry('new-relic', name, { eventType, ...attributes })
}

export const newRelicAgent: NewRelicAgent = {
  start() {
    isRunning = true
  },
  setJSAppVersion: () => undefined,
  recordBreadcrumb: (name, attributes) => record('MobileBreadcrumb', name, attributes),
  recordCustomEvent: record,
  recordError(error) {
    record('MobileHandledException', error.message, { cause: error.cause })
    // Resolves even when nothing was posted, so callers can wait for it in either state.
    return Promise.resolve()
  },
  // Records the crash as an event; the app keeps running.
  crashNow: (message) => record('MobileCrash', message, {}),
  shutdown() {
    isRunning = false
  },
}
