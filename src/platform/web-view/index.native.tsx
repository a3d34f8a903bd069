import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'
import { system } from '#/platform/system'
import { originOf } from './originOf'
import type { NavigationState, WebViewProps } from './types'
import { useWebViewHandle } from './useWebViewHandle'

// Any narrower list makes the library open other schemes itself, behind the load filter's back.
const EVERY_ORIGIN = ['*']

/** Android loads a source without asking the filter, so there an address waits until we have asked. */
function useApprovedUri(uri: string | undefined, shouldLoad: WebViewProps['shouldLoad']) {
  const [approved, setApproved] = useState<string>()
  const mustAsk = system.os === 'android' && shouldLoad !== undefined
  const ask = useEffectEvent((url: string) => {
    if (shouldLoad?.({ url })) setApproved(url)
  })
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the filter has effects, so a draw cannot ask it
    if (mustAsk && uri !== undefined) ask(uri)
  }, [mustAsk, uri])
  return mustAsk && uri !== undefined ? approved : uri
}

/** Where Android ended the page. Its next view opens there, until another address or attempt is asked for. */
function useResumedUrl(uri: string | undefined, attempt: number) {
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
  const lastState = useRef<NavigationState>(undefined)
  const [generation, setGeneration] = useState(0)
  const askedUri = source && 'uri' in source ? source.uri : undefined
  const uri = useApprovedUri(askedUri, shouldLoad)
  const html = source && 'html' in source ? source.html : ''
  const attempt = source && 'uri' in source ? (source.attempt ?? 0) : 0
  // The view ignores a source equal to its last, so every other attempt spells out the default method.
  const method = attempt % 2 === 1 ? 'GET' : undefined
  const [resumedUrl, resumeAt] = useResumedUrl(uri, attempt)

  // Android also ignores a source that it is already showing, even as an error page.
  useEffect(() => {
    if (system.os === 'android' && askedUri === lastState.current?.url) view.current?.reload()
  }, [askedUri, attempt])

  useWebViewHandle(ref, view)

  const reportEnd = () => props.onContentProcessEnd?.({ url: lastState.current?.url ?? '' })

  /** An Android view that has lost its renderer cannot be used again, and the next one has no history. */
  function replaceView() {
    setGeneration(generation + 1)
    if (lastState.current) {
      resumeAt(lastState.current.url)
      props.onNavigationStateChange?.({ ...lastState.current, canGoBack: false, canGoForward: false })
    }
    reportEnd()
  }

  // A blank page loaded while the first address waits would stay in the view's history.
  if (source && 'uri' in source && uri === undefined) return <View style={[styles.fill, style]} />

  return (
    <NativeWebView
      key={generation}
      ref={view}
      source={uri === undefined ? { html } : { uri: resumedUrl ?? uri, method }}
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
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => shouldLoad?.({ url, isTopFrame }) ?? true}
      onMessage={({ nativeEvent: { data, url } }) => props.onMessage?.({ data, origin: originOf(url) })}
      onNavigationStateChange={(state) => {
        lastState.current = state
        props.onNavigationStateChange?.(state)
      }}
      onLoadEnd={() => props.onLoadEnd?.()}
      onError={({ nativeEvent: { url, domain, code, description } }) =>
        props.onError?.({ url, domain, code, description })
      }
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
