export type Links = {
  /** The link that started the app, or the latest one, which `subscribe` may have given too. */
  launchLink(): Promise<string | null>
  /** Keeps iOS from naming that link again. Android gives each to one launch only. */
  forgetLaunchLink(): void
  /** Calls the listener for each link that reaches the running app. Gives its remover. */
  subscribe(listener: (url: string) => void): () => void
  /** False for any scheme that the native configuration does not declare. */
  canOpen(url: string): Promise<boolean>
  /** Opens an address outside the app. Rejects when no app takes it. */
  open(url: string): Promise<void>
  /** Opens the app's page in the system settings. */
  openSettings(): Promise<void>
}
