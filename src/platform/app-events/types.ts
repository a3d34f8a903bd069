/** Facebook App Events. */
export type AppEventsService = {
  /** Switches the SDK's own events (installs, launches) and its use of the advertising identifier. */
  setCollectionEnabled: (isEnabled: boolean) => void
  logPurchase: (amount: number, currency: string, content: { type: string; items: unknown[] }) => void
  logCompletedRegistration: (method: string) => void
}
