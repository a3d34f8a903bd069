export type InAppBrowser = {
  isAvailable(): Promise<boolean>
  /** Shows a page over the app, without a title and with a "close" button. */
  open(url: string): Promise<void>
}
