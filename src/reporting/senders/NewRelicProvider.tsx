/*
 * Starts the New Relic agent when analytics consent is given and shuts it down when consent is
 * withdrawn. The client made by `init` is kept in `newRelicSlot`, which also serves as the record
 * of whether the agent is running.
 */
import { type PropsWithChildren, useEffect, useEffectEvent } from 'react'
import { newRelicAgent } from '#/platform/new-relic/sdk'
import { system } from '#/platform/system'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useHasAnalyticConsent } from '../consent/useHasAnalyticConsent'
import { type NewRelicClient, newRelicSlot } from './newRelicEvent'
import { quietly } from './quietly'

const AGENT_SETTINGS = {
  analyticsEventEnabled: true,
  crashReportingEnabled: true,
  interactionTracingEnabled: true,
  networkRequestEnabled: true,
  networkErrorRequestEnabled: true,
  httpRequestBodyCaptureEnabled: true,
  loggingEnabled: true,
  webViewInstrumentation: true,
  nativeCrashReportingEnabled: false,
  distributedTracingEnabled: false,
}

function init(screenName: string, appToken = ''): NewRelicClient {
  newRelicAgent.start(appToken, AGENT_SETTINGS)
  newRelicAgent.setJSAppVersion(system.version)
  newRelicAgent.recordBreadcrumb('navigation', { screenName })
  return {
    recordMetric: (eventType, attributes) =>
      newRelicAgent.recordCustomEvent(eventType, String(attributes.EventName), attributes),
    error: (failure) => newRelicAgent.recordError(failure),
  }
}

export function NewRelicProvider({ children }: PropsWithChildren) {
  const hasConsent = useHasAnalyticConsent()
  const { NEW_RELIC_APP_KEY } = useCountryConfig()

  // Only a withdrawal stops the agent, not a change of market or a remount: once shut down, it stays down
  // until the next launch.
  const followConsent = useEffectEvent((isGranted: boolean) => {
    // Consent and slot already agree, so there is nothing to do. This also covers a start without
    // consent: the slot is empty, and the agent isn't shut down.
    if (isGranted === newRelicSlot.isFilled()) return
    if (isGranted) {
      // `init` runs before the slot is set, so if it throws, the slot stays empty.
      void quietly(() => newRelicSlot.set(init('Home', NEW_RELIC_APP_KEY)))
    } else {
      // Emptied first, so that no sender finds a client whose agent is being shut down.
      newRelicSlot.clear()
      void quietly(() => newRelicAgent.shutdown())
    }
  })

  useEffect(() => followConsent(hasConsent), [hasConsent])

  return children
}
