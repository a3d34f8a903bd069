export type AnalyticsParams = Record<string, unknown>

/** Firebase Analytics and Performance. Both collect nothing until they are switched on. */
export type AnalyticsService = {
  setAnalyticsCollectionEnabled: (isEnabled: boolean) => Promise<void>
  setPerformanceCollectionEnabled: (isEnabled: boolean) => Promise<void>
  setDefaultEventParameters: (params: AnalyticsParams) => Promise<void>
  getAppInstanceId: () => Promise<string | null>
  /** Null clears the property. */
  setUserProperty: (name: string, value: string | null) => Promise<void>
  logEvent: (name: string, params: AnalyticsParams) => Promise<void>
  logScreenView: (screen: { screen_class: string; screen_name: string }) => Promise<void>
  /** Starts timing something. Gives the function that ends the measurement. */
  startTrace: (name: string, attributes: Record<string, string>) => () => void
  logCampaignDetails: (details: { campaign: string; medium: string; source: string }) => Promise<void>
}
