export type AppInsightsInstance = {
  trackEvent: (name: string, properties: Record<string, unknown>) => void
  setTraceId: (traceId: string) => void
  /** Ends the instance: it tracks nothing afterwards. */
  unload: () => void
}

export type LoadAppInsights = (connectionString: string) => AppInsightsInstance
