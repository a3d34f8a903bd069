/** A browser window of the system's, which the app can neither read nor script. */
export type BrowserSession = {
  /** The address on which this build hears the way back, given the app's own. */
  redirectUrl(appRedirectUrl: string): string
  /** Shows a page until it leads to the redirect address. Gives that address, or null when closed before. */
  open(url: string, redirectUrl: string): Promise<string | null>
}
