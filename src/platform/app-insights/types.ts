export type AppInsightsInstance = {
  /** `time` is when it happened, unless that is now. */
  trackEvent: (name: string, properties: Record<string, unknown>, time?: Date) => void
  setTraceId: (traceId: string) => void
  /** Ends the instance: it tracks nothing afterwards. */
  unload: () => void
}

export type LoadAppInsights = (connectionString: string) => AppInsightsInstance
