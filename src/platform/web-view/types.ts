import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebViewSource = { uri: string; attempt?: number } | { html: string }

export type WebViewMessage = {
  data: string
  /** The sender's origin as the platform reports it, which a page cannot forge; "null" for inline HTML. */
  origin: string
}

export type LoadRequest = {
  url: string
  /** False for a frame within the page. Only iOS tells. */
  isTopFrame?: boolean
}

export type NavigationState = {
  url: string
  loading: boolean
  canGoBack: boolean
  canGoForward: boolean
  navigationType: 'click' | 'formsubmit' | 'backforward' | 'reload' | 'formresubmit' | 'other'
}

export type LoadError = { url: string; domain?: string; code: number; description: string }

export type WebViewHandle = {
  injectJavaScript(script: string): void
  /** Raises a "message" event in the page: on its window on iOS, on its document on Android. */
  postMessage(data: string): void
  reload(): void
  stopLoading(): void
  goBack(): void
}

/** Pages have scripts and storage, and post to the app with `window.ReactNativeWebView.postMessage(text)`. */
export type WebViewProps = {
  ref?: Ref<WebViewHandle>
  /** A new address, text or attempt loads; a new object with the same content does not. */
  source?: WebViewSource
  'aria-label'?: string
  testID?: string
  style?: StyleProp<ViewStyle>
  /** Runs in each document, of any origin, before its own scripts (on Android, only just before). */
  startScript?: string
  /**
   * The only origin whose pages may read the text of our scripts. No page can on a phone; in the browser, pages of
   * other origins are then sent no script at all.
   */
  trustedOrigin?: string
  /** The load filter. It is asked about every source, link and redirect, whatever the scheme. */
  shouldLoad?: (request: LoadRequest) => boolean
  onMessage?: (message: WebViewMessage) => void
  onNavigationStateChange?: (state: NavigationState) => void
  /** After a load, whether it succeeded or failed. Android also ends one that was refused or overtaken. */
  onLoadEnd?: (url: string) => void
  onError?: (error: LoadError) => void
  /** The page came with the status in `code`, 400 or above. It is shown, and its load ends, like any other. */
  onHttpError?: (error: LoadError) => void
  /** Drawn over a page that failed to load. */
  renderError?: () => ReactElement
  onOpenWindow?: (url: string) => void
  /** The system ended the page's process. The page is loaded again, on Android in a view without its history. */
  onContentProcessEnd?: (page: { url: string }) => void
  /** iOS only, as are the next two. */
  allowsBackForwardGestures?: boolean
  /** iOS runs no script of ours in a view that has Apple Pay on. */
  enableApplePay?: boolean
  sharedCookiesEnabled?: boolean
}
