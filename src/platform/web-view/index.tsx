/*
 * Draws the web view in a browser. React owns the outer box and the error overlay, while a
 * `FrameView`, made once per mounted attempt, fills the inner div with iframes. A changed address
 * or text reaches it through `show`, and it answers through `setFailed` and the callbacks in the
 * props.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FrameView } from './FrameView'
import type { WebViewProps } from './types'
import { useWebViewHandle } from './useWebViewHandle'

/** As on a phone, a new attempt has a new view, without history. */
export function WebView(props: WebViewProps) {
  const { source } = props
  // A text, or an address without an attempt, has the key undefined, so going from one to another
  // keeps the same view and its history.
  return <AttemptView key={source && 'uri' in source ? source.attempt : undefined} {...props} />
}

function AttemptView({ ref, ...props }: WebViewProps) {
  const { source, style, testID, renderError } = props
  const container = useRef<HTMLDivElement>(null)
  const view = useRef<FrameView>(null)
  const [failed, setFailed] = useState(false)
  const uri = source && 'uri' in source ? source.uri : undefined
  const html = source && 'html' in source ? source.html : ''

  // The `FrameView` outlives many renders, so it asks for the props when it needs them instead of
  // keeping those of the first.
  const latestProps = useEffectEvent(() => props)
  // Not a layout effect: React undoes those while the screens wait for texts, and the page would be gone.
  useEffect(() => {
    if (!container.current) return
    const frameView = new FrameView(container.current, () => latestProps(), setFailed)
    view.current = frameView
    return () => frameView.dispose()
  }, [])

  // Must stay below the effect that creates the view, since effects run in order and the first
  // `show` needs it. Comparing the strings, not `source`, keeps a new object with equal content
  // from loading again.
  useEffect(() => view.current?.show(uri === undefined ? { html } : { uri }), [uri, html])

  useWebViewHandle(ref, view)

  return (
    <View testID={testID} style={[styles.view, style]}>
      <div ref={container} style={{ position: 'absolute', inset: 0 }} />
      {failed && <View style={styles.error}>{renderError?.() ?? <Text>Error loading page</Text>}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  error: { flex: 1, justifyContent: 'center', backgroundColor: 'white' },
})
