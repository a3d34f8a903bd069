export type NewRelicAttributes = Record<string, unknown>

export type NewRelicAgent = {
  start: (appToken: string, settings: Record<string, boolean>) => void
  setJSAppVersion: (version: string) => void
  recordBreadcrumb: (name: string, attributes: NewRelicAttributes) => void
  recordCustomEvent: (eventType: string, eventName: string, attributes: NewRelicAttributes) => void
  recordError: (error: Error) => Promise<void>
  /** Ends the app with a native crash, to prove that crashes are reported. */
  crashNow: (message: string) => void
  /** Stops all capturing. The native agent starts again only with the app's next launch. */
  shutdown: () => void
}
