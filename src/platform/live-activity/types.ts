export type ActivityMethod = 'Delivery' | 'Pickup'

export type ActivityStage =
  'SentToStore' | 'QueuedForMaking' | 'Made' | 'Packaged' | 'Dispatched' | 'Delivered' | 'Collected'

export type ActivityAttributes = { orderId: string; serviceMethod: ActivityMethod; status: ActivityStage }

export type ActivityStore = { storeNo: number; media: { name: string } }

/** An order's progress on the lock screen of an iPhone. There is one activity at a time. */
export type LiveActivities = {
  getCurrentActivityAttributes(): Promise<ActivityAttributes | undefined>
  /** The headers of the activity's own requests; "qro-graph-url" says where they go. */
  setGraphQLConfiguration(headers: Record<string, string>): Promise<void>
  /** Ends any earlier activity. */
  startActivity(
    serviceMethod: ActivityMethod,
    orderId: string,
    store: ActivityStore,
    status: ActivityStage,
    etaMax: string | null,
  ): Promise<void>
  /** Lets the backend start the order's activity by push. */
  registerPushToStartToken(orderId: string): Promise<void>
  /** Empty, as is the next, while the system has issued none. */
  getPushToken(): Promise<string>
  getPushToStartToken(): Promise<string>
  /** Moves a test activity on by one stage. */
  updateActivity(): Promise<void>
  endActivity(): Promise<void>
  /** Gives the listener's remover. */
  onPushTokenReceived(listener: (event: { pushToken: string }) => void): () => void
}
