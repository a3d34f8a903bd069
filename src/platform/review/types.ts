export type Review = {
  isAvailable(): Promise<boolean>
  /** Asks for the store's rating dialog. The system decides whether to show it, and does not say. */
  request(): Promise<void>
}
