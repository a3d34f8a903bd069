import noop from 'lodash/noop'
import { Networking } from 'react-native'
import type { WebCookies } from './types'

declare module 'react-native' {
  /** Exported, but missing from the library's types. */
  const Networking: { clearCookies(onCleared: (hadCookies: boolean) => void): void }
}

export const webCookies: WebCookies = {
  // Android's web views share their cookies with the app's requests. On iOS this empties only the requests' own, from
  // which a web view with `sharedCookiesEnabled` would bring a cookie back that the site has dropped.
  clear: () => Networking.clearCookies(noop),
}
