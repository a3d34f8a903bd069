import { useState } from 'react'
import { View } from 'react-native'
import { WebView } from '#/platform/web-view'
import { originOf } from '#/platform/web-view/originOf'
import type { LoadRequest, WebViewMessage, WebViewProps } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { handleRoktMessage } from './handleRoktMessage'
import { isOnSite } from './isOnSite'
import { openOutside } from './openOutside'
import { PageSpinner } from './PageSpinner'
import { withoutBridgeFragment } from './withoutBridgeFragment'

const PAGE_SCHEMES = /^(https?|intent|about):/i
const FRAME_SCHEMES = /^(https?|about|blob|data):/i
const PRIVATE_SCHEMES = /^(file|content|javascript|data|blob):/i

export type SiteWebViewProps = Omit<WebViewProps, 'trustedOrigin' | 'onMessage' | 'onContentProcessEnd'> & {
  /** Hears only what the ordering site itself posts. */
  onMessage?: (text: string) => unknown
  /** Adverts are served from other origins, so their link requests are taken from any sender. */
  opensAdvertLinks?: boolean
  loadingTestID?: string
}

/**
 * The web view of every screen, with a spinner until its first page is there. It may show any page, but obeys only
 * the ordering site's.
 */
export function SiteWebView({
  style,
  shouldLoad,
  onMessage,
  onLoadEnd,
  opensAdvertLinks,
  loadingTestID,
  ...props
}: SiteWebViewProps) {
  const { WEB_UBO_URL } = useCountryConfig()
  const styles = useStyles()
  const [hasLoaded, setHasLoaded] = useState(false)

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
    // A page that speaks can be used, though a tracker or a picture may keep it loading.
    setHasLoaded(true)
    onMessage?.(data)
  }

  function endLoad(url: string) {
    setHasLoaded(true)
    onLoadEnd?.(url)
  }

  return (
    <View style={[styles.frame, style]}>
      <WebView
        {...props}
        trustedOrigin={originOf(WEB_UBO_URL)}
        shouldLoad={filter}
        onMessage={receive}
        onLoadEnd={endLoad}
        onContentProcessEnd={reportWebViewError('WebviewCrashed')}
      />
      {!hasLoaded && <PageSpinner testID={loadingTestID} />}
    </View>
  )
}

const useStyles = createUseThemedStyles((theme) => ({
  frame: { flex: 1, backgroundColor: theme.colours.backgroundColor },
}))
