/*
 * Runs App Insights while analytics consent is given, and shares the running instance through
 * `appInsightsSlot`. Apart from that, it ties the context's client to the order in progress.
 */
import { type PropsWithChildren, useEffect } from 'react'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { useHasAnalyticConsent } from '../consent/useHasAnalyticConsent'
import { appInsightsSlot } from './appInsightsEvent'
import { startAppInsights } from './startAppInsights'
import { useAppInsightsContext } from './useAppInsights'

export function AppInsightsProvider({ children }: PropsWithChildren) {
  const hasConsent = useHasAnalyticConsent()
  const config = useCountryConfig()
  const client = useAppInsightsContext()
  const orderId = useAppSelector((state) => state.currentOrderDetailsReducer.orderId)

  useEffect(() => {
    if (!hasConsent) return
    const instance = startAppInsights(config.APPINSIGHTS_CONNECTION_STRING ?? 'no-key-found')
    appInsightsSlot.set(instance)
    // Runs when consent or the country's configuration changes and on unmount. The slot is emptied
    // before the unload, so nobody can pick up an instance that is shutting down.
    return () => {
      appInsightsSlot.clear()
      instance.unload()
    }
  }, [hasConsent, config])

  useEffect(() => {
    // The order id without its hyphens serves as trace id: `1a-2b` gives `1a2b`. When there is no
    // order, the last trace id stays.
    if (orderId) client.setTraceId?.(orderId.replaceAll('-', ''))
  }, [client, orderId])

  return children
}
