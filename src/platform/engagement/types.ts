/** Swrve. Every launch begins unstarted, and drops what it is told until `identify` has ended. */
export type EngagementService = {
  event: (name: string, payload?: Record<string, unknown>) => void
  unvalidatedIap: (cost: number, currency: string, productId: string, quantity: number) => void
  identify: (externalUserId: string) => Promise<void>
  getUserId: () => Promise<string>
  getExternalUserId: () => Promise<string>
  isStarted: () => Promise<boolean>
  stopTracking: () => void
  userUpdate: (attributes: Record<string, string>) => void
  sendQueuedEvents: () => void
  refreshCampaignsAndResources: () => void
  /** The listener gets the payload text of each push that the customer opens. */
  setPushListener: (listener: (payload: string) => void) => void
}
