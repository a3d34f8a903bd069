import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'
import { system } from '#/platform/system'
import { originOf } from './originOf'
import type { LoadRequest, NavigationState, WebViewProps } from './types'
import { useWebViewHandle } from './useWebViewHandle'

// Any narrower list makes the library open other schemes itself, behind the load filter's back.
const EVERY_ORIGIN = ['*']

/** Without a `uri`, the source is a text. */
type Address = { uri?: string; attempt: number }

/** Android loads a source without asking the filter, so there an address waits until we have asked. */
function useApprovedAddress(asked: Address, shouldLoad: WebViewProps['shouldLoad']): Address {
  const { uri, attempt } = asked
  const [approved, setApproved] = useState<Address>({ attempt })
  const mustAsk = system.os === 'android' && shouldLoad !== undefined
  const ask = useEffectEvent((url: string) => {
    if (shouldLoad?.({ url })) setApproved(asked)
  })
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the filter has effects, so a draw cannot ask it
    if (mustAsk && uri !== undefined) ask(uri)
  }, [mustAsk, uri, attempt])
  return mustAsk && uri !== undefined ? approved : asked
}

/** Where Android ended the page. Its next view opens there, until another address or attempt is asked for. */
function useResumedUrl({ uri, attempt }: Address) {
  const asked = `${attempt} ${uri}`
  const [resumed, setResumed] = useState<{ asked: string; url: string }>()
  if (resumed && resumed.asked !== asked) setResumed(undefined)

  return [resumed?.url, (url: string) => setResumed({ asked, url })] as const
}

export function WebView({
  ref,
  source,
  style,
  shouldLoad,
  renderError,
  onOpenWindow,
  ...props
}: WebViewProps) {
  const view = useRef<NativeWebView>(null)
  /** Undefined until a page answers to the source that was given last. */
  const lastState = useRef<NavigationState>(undefined)
  /** What the page has asked to load, until there is news of a page. */
  const request = useRef<{ url: string; isAllowed: boolean }>(undefined)
  const [generation, setGeneration] = useState(0)
  const html = source && 'html' in source ? source.html : ''
  const asked: Address = source && 'uri' in source ? { attempt: 0, ...source } : { attempt: 0 }
  const address = useApprovedAddress(asked, shouldLoad)
  const { uri, attempt } = address
  const [resumedUrl, resumeAt] = useResumedUrl(address)

  // A new attempt has a new view, which shows nothing yet.
  useEffect(() => {
    lastState.current = undefined
  }, [attempt])

  useEffect(() => {
    // Android ignores a source that it is already showing, even as an error page.
    if (system.os === 'android' && uri === lastState.current?.url) view.current?.reload()
    // The system may have ended the page before, and tell us only now that the customer is back with another address.
    lastState.current = undefined
  }, [uri])

  useWebViewHandle(ref, view)

  const reportEnd = () => props.onContentProcessEnd?.({ url: lastState.current?.url ?? '' })

  /** An Android view that has lost its renderer cannot be used again, and the next one has no history. */
  function replaceView() {
    setGeneration(generation + 1)
    if (lastState.current) {
      resumeAt(request.current?.isAllowed ? request.current.url : lastState.current.url)
      props.onNavigationStateChange?.({ ...lastState.current, canGoBack: false, canGoForward: false })
    }
    reportEnd()
  }

  function mayLoad({ url, isTopFrame }: LoadRequest): boolean {
    const isAllowed = shouldLoad?.({ url, isTopFrame }) ?? true
    if (isTopFrame !== false) request.current = { url, isAllowed }
    return isAllowed
  }

  function follow(state: NavigationState) {
    // Android announces the end of a refused load as if its page were on show.
    const isRefused = request.current?.url === state.url && !request.current.isAllowed
    request.current = undefined
    if (system.os === 'android' && isRefused) return
    lastState.current = state
    props.onNavigationStateChange?.(state)
  }

  // A blank page loaded while the first address waits would stay in the view's history.
  if (asked.uri !== undefined && uri === undefined) return <View style={[styles.fill, style]} />

  return (
    <NativeWebView
      // A view ignores an address that it shows, even as an error page, or still waits for.
      key={`${generation} ${attempt}`}
      ref={view}
      source={uri === undefined ? { html } : { uri: resumedUrl ?? uri }}
      aria-label={props['aria-label']}
      testID={props.testID}
      containerStyle={style}
      originWhitelist={EVERY_ORIGIN}
      decelerationRate={system.os === 'ios' ? 'normal' : undefined}
      webviewDebuggingEnabled={false}
      allowsBackForwardNavigationGestures={props.allowsBackForwardGestures}
      enableApplePay={props.enableApplePay}
      sharedCookiesEnabled={props.sharedCookiesEnabled}
      injectedJavaScriptBeforeContentLoaded={props.startScript}
      onShouldStartLoadWithRequest={mayLoad}
      onMessage={({ nativeEvent: { data, url } }) => props.onMessage?.({ data, origin: originOf(url) })}
      onNavigationStateChange={follow}
      onLoadEnd={({ nativeEvent }) => props.onLoadEnd?.(nativeEvent.url)}
      onError={({ nativeEvent: { url, domain, code, description } }) => {
        // iOS names the page that the view has gone back to.
        const failedUrl = system.os === 'ios' ? (lastState.current?.url ?? url) : url
        props.onError?.({ url: failedUrl, domain, code, description })
      }}
      onHttpError={({ nativeEvent: { url, statusCode, description } }) =>
        props.onHttpError?.({ url, domain: 'http', code: statusCode, description })
      }
      renderError={renderError && (() => <View style={styles.error}>{renderError()}</View>)}
      onOpenWindow={onOpenWindow && (({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl))}
      onContentProcessDidTerminate={() => {
        reportEnd()
        view.current?.reload()
      }}
      onRenderProcessGone={replaceView}
    />
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  error: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
})
