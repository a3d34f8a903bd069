import { useRef, useState, type ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from '#/platform/web-view'
import { originOf } from '#/platform/web-view/originOf'
import type { LoadError, LoadRequest, WebViewMessage, WebViewProps } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { handleRoktMessage } from './handleRoktMessage'
import { isOnSite } from './isOnSite'
import { openOutside } from './openOutside'
import { PageFailure } from './PageFailure'
import { PageSpinner } from './PageSpinner'
import { withoutBridgeFragment } from './withoutBridgeFragment'
import { withoutFragment } from './withoutFragment'

const PAGE_SCHEMES = /^(https?|intent|about):/i
const FRAME_SCHEMES = /^(https?|about|blob|data):/i
const PRIVATE_SCHEMES = /^(file|content|javascript|data|blob):/i

const FIRST_SERVER_ERROR = 500

type OwnRules = 'trustedOrigin' | 'onMessage' | 'onLoadEnd' | 'renderError'

export type SiteWebViewProps = Omit<WebViewProps, OwnRules> & {
  /** Hears only what the ordering site itself posts. */
  onMessage?: (text: string) => unknown
  /** Adverts are served from other origins, so their link requests are taken from any sender. */
  opensAdvertLinks?: boolean
  loadingTestID?: string
  /** Shows the first page even if the server sends it as an error, as it does with an outage's own page. */
  showsAnyFirstPage?: boolean
  /** Drawn over a page that failed to load, in place of the usual words. */
  renderError?: (loadAgain: () => void) => ReactElement
}

/**
 * The web view of every screen, with a spinner until its first page is there, and another try when a page fails. It may
 * show any page, but obeys only the ordering site's.
 */
export function SiteWebView({
  style,
  shouldLoad,
  onMessage,
  onContentProcessEnd,
  opensAdvertLinks,
  loadingTestID,
  showsAnyFirstPage,
  renderError = (loadAgain) => <PageFailure onRetry={loadAgain} />,
  ...props
}: SiteWebViewProps) {
  const { WEB_UBO_URL } = useCountryConfig()
  const styles = useStyles()
  const [page, setPage] = useState<'loading' | 'shown' | 'failed'>('loading')
  const [attempt, setAttempt] = useState(0)
  /** The address that the server has answered with an error of its own, until that page speaks or has loaded. */
  const refusedUrl = useRef<string>(undefined)
  /** The address of a first page that is shown all the same. It may load again, or the customer come back to it. */
  const acceptedUrl = useRef<string>(undefined)

  /** A redirect inherits the fragment of the address that led to it, also when it leaves the site. */
  const leaksBridgeRecord = (url: string) => !isOnSite(url, WEB_UBO_URL) && withoutBridgeFragment(url) !== url

  /** An address such as "tel:" or a payment app's is no page: it goes to the app that knows it. */
  function filter(request: LoadRequest): boolean {
    // A screen's rules are about its page. They would put a frame, such as 3-D Secure's, in that page's place.
    if (request.isTopFrame === false && FRAME_SCHEMES.test(request.url))
      return !leaksBridgeRecord(request.url)
    if (shouldLoad?.(request) === false) return false
    if (PAGE_SCHEMES.test(request.url) && !leaksBridgeRecord(request.url)) return true
    if (!PRIVATE_SCHEMES.test(request.url)) openOutside(request.url)
    return false
  }

  function receive({ data, origin }: WebViewMessage) {
    if (opensAdvertLinks && handleRoktMessage(data)) return
    if (!isOnSite(origin, WEB_UBO_URL)) return
    // A page that speaks can be used, though a tracker may keep it loading or its server call it an error.
    refusedUrl.current = undefined
    setPage('shown')
    onMessage?.(data)
  }

  function noteServerError(error: LoadError) {
    if (error.code < FIRST_SERVER_ERROR) return
    refusedUrl.current = withoutFragment(error.url)
    props.onError?.(error)
  }

  function endLoad(url: string) {
    const address = withoutFragment(url)
    if (showsAnyFirstPage && page === 'loading') acceptedUrl.current = address
    const isRefused = address === refusedUrl.current && address !== acceptedUrl.current
    if (isRefused) refusedUrl.current = undefined
    setPage(isRefused ? 'failed' : 'shown')
  }

  function endProcess(page: { url: string }) {
    reportWebViewError('WebviewCrashed')(page)
    onContentProcessEnd?.(page)
  }

  function loadAgain() {
    setPage('loading')
    setAttempt(attempt + 1)
    // Android reports nothing until the server answers. Until then, "back" would be meant for the view that is gone.
    props.onNavigationStateChange?.({
      url: props.source && 'uri' in props.source ? props.source.uri : 'about:blank',
      loading: true,
      canGoBack: false,
      canGoForward: false,
      navigationType: 'other',
    })
  }

  return (
    <View style={[styles.frame, style]}>
      <WebView
        key={attempt}
        // The checkout passes a rule of its own.
        onHttpError={noteServerError}
        {...props}
        trustedOrigin={originOf(WEB_UBO_URL)}
        shouldLoad={filter}
        onMessage={receive}
        onLoadEnd={endLoad}
        onContentProcessEnd={endProcess}
        renderError={() => renderError(loadAgain)}
      />
      {page === 'loading' && <PageSpinner testID={loadingTestID} />}
      {page === 'failed' && <View style={styles.failure}>{renderError(loadAgain)}</View>}
    </View>
  )
}

const useStyles = createUseThemedStyles((theme) => ({
  frame: { flex: 1, backgroundColor: theme.colours.backgroundColor },
  failure: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
}))
