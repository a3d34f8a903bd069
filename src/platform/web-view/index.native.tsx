import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'
import { system } from '#/platform/system'
import { originOf } from './originOf'
import type { WebViewProps } from './types'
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
  const lastUrl = useRef('')
  const [generation, setGeneration] = useState(0)
  const askedUri = source && 'uri' in source ? source.uri : undefined
  const uri = useApprovedUri(askedUri, shouldLoad)
  const html = source && 'html' in source ? source.html : ''
  const attempt = source && 'uri' in source ? (source.attempt ?? 0) : 0
  // The view ignores a source equal to its last, so every other attempt spells out the default method.
  const method = attempt % 2 === 1 ? 'GET' : undefined

  // Android also ignores a source that it is already showing, even as an error page.
  useEffect(() => {
    if (system.os === 'android' && askedUri === lastUrl.current) view.current?.reload()
  }, [askedUri, attempt])

  useWebViewHandle(ref, view)

  // A blank page loaded while the first address waits would stay in the view's history.
  if (source && 'uri' in source && uri === undefined) return <View style={[styles.fill, style]} />

  return (
    <NativeWebView
      key={generation}
      ref={view}
      source={uri === undefined ? { html } : { uri, method }}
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
        lastUrl.current = state.url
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
      onContentProcessDidTerminate={() => props.onContentProcessEnd?.({ url: lastUrl.current })}
      onRenderProcessGone={() => {
        // An Android view that has lost its renderer cannot be used again.
        setGeneration(generation + 1)
        props.onContentProcessEnd?.({ url: lastUrl.current })
      }}
    />
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  error: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
})
