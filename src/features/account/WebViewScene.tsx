/*
 * Shows a web page or a piece of HTML inside the app, driven wholly by the route's parameters. The
 * parameters pick the header, the title and the source, and sourceOf turns the address or HTML
 * into what the web view loads. Both headers lead back through the same goBack.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { CloseButton } from '#/components/buttons/CloseButton'
import { Screen } from '#/components/screen/Screen'
import { NativeAppWebView } from '#/features/web-pages/NativeAppWebView'
import { createUseStyles, TopBarPage } from '#/packages/ubo-ux'
import { SafeAreaView } from '#/platform/safe-area'
import type { WebViewSource } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'

export type WebViewParams = {
  url?: string
  html?: string
  title?: string
  /** Only a close button, in place of the title and the back button. */
  showInlineHeader?: boolean
  /** What a failed load is reported as. */
  errorName?: string
}

/**
 * The address wins when both are given. An empty string counts as missing, so an empty url with
 * some html gives { html }, and neither of them gives undefined.
 */
function sourceOf({ url, html }: WebViewParams): WebViewSource | undefined {
  if (url) return { uri: url }
  return html ? { html } : undefined
}

/** Shows any address or piece of HTML. */
export function WebViewScene() {
  const navigation = useNavigation()
  // The route may be opened without parameters; the empty object then leaves the title '' and the
  // source undefined instead of failing on the destructuring below.
  const params = useRoute<RouteProp<{ webView: WebViewParams | undefined }>>().params ?? {}
  // Without an errorName the web view gets no error handler, so this scene reports nothing for a
  // failed load.
  const { title = '', showInlineHeader, errorName } = params
  const styles = useStyles()
  const goBack = () => navigation.goBack()

  // The navigator's own title follows the parameter, also when the inline header shows no title.
  useEffect(() => navigation.setOptions({ title }), [navigation, title])

  const header = showInlineHeader ? (
    <SafeAreaView edges={['top', 'right']} style={styles.bar}>
      <CloseButton testID="webview-close" label="close webview" style={styles.close} onPress={goBack} />
    </SafeAreaView>
  ) : (
    <TopBarPage
      trackingId="webview-scene-header"
      testID="webview-scene-header"
      pageTitle={title}
      onBack={goBack}
    />
  )

  return (
    <Screen headerComponent={header}>
      <NativeAppWebView
        testID="webview-scene"
        aria-label={title}
        source={sourceOf(params)}
        onError={errorName ? reportWebViewError(errorName) : undefined}
      />
    </Screen>
  )
}

const useStyles = createUseStyles(({ colors, size }) => ({
  bar: {
    alignItems: 'flex-end',
    borderBottomWidth: 1,
    borderBottomColor: colors.border.primary,
    backgroundColor: colors.surface.primary,
  },
  close: { width: size[1200], height: size[1200] },
}))
