import { type PropsWithChildren, useEffect } from 'react'
import { loadAppInsights } from '#/platform/app-insights/sdk'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { useHasAnalyticConsent } from '../consent/useHasAnalyticConsent'
import { appInsightsSlot, getClient } from './appInsightsEvent'
import { quietly } from './quietly'
import { useAppInsightsContext } from './useAppInsights'

export function AppInsightsProvider({ children }: PropsWithChildren) {
  const hasConsent = useHasAnalyticConsent()
  const config = useCountryConfig()
  const client = useAppInsightsContext()
  const orderId = useAppSelector((state) => state.currentOrderDetailsReducer.orderId)

  useEffect(() => {
    if (!hasConsent) return
    void quietly(() =>
      appInsightsSlot.set(loadAppInsights(config.APPINSIGHTS_CONNECTION_STRING ?? 'no-key-found')),
    )
    return () => {
      const { unload } = getClient()
      appInsightsSlot.clear()
      void quietly(() => unload?.())
    }
  }, [hasConsent, config])

  useEffect(() => {
    if (orderId) void quietly(() => client.setTraceId?.(orderId.replaceAll('-', '')))
  }, [client, orderId])

  return children
}
