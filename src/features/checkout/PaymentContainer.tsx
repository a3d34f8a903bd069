import { useIsFocused } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { Screen } from '#/components/screen/Screen'
import { useOneTimeRoute } from '#/features/prompts/useOneTimeRoute'
import { PageLoadError } from '#/features/tracker/PageLoadError'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { SiteWebView } from '#/features/web-pages/SiteWebView'
import type { LoadError } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAdyenHandler } from './AdyenContext'
import { CheckoutHeader } from './CheckoutHeader'
import { useCheckoutExits } from './useCheckoutExits'
import { useCheckoutMessages } from './useCheckoutMessages'
import { useCheckoutPage } from './useCheckoutPage'
import { useCheckoutProgress } from './useCheckoutProgress'
import { useTrackerSignIn } from './useTrackerSignIn'

const FIRST_SERVER_ERROR = 500

/** The ordering site takes the details and the payment, then shows its tracker; the app follows its steps. */
export function PaymentContainer() {
  const { t } = useTranslation('checkout')
  const isFocused = useIsFocused()
  const offersApplePay = useFeatureBool('ApplePayNative')
  const { webviewRef } = useAdyenHandler()
  const [progress, advance] = useCheckoutProgress()

  const { source, awaitsPrice, handleShouldStartLoad, onLinkPressed, retry } = useCheckoutPage(
    progress,
    advance,
  )
  const handleMessage = useCheckoutMessages(progress, advance)
  const goBack = useCheckoutExits(progress)
  useTrackerSignIn(progress.title)
  useOneTimeRoute('allowNotification', useFeatureBool('SwrveNotificationsEnabled'))

  function handleLoadError(error: LoadError) {
    advance({ type: 'load-failed', url: error.url })
    reportWebViewError('FailToOpenWebView.Checkout')(error)
  }

  function handleHttpError(error: LoadError) {
    if (error.code >= FIRST_SERVER_ERROR) handleLoadError(error)
  }

  function handleBackButton() {
    if (isFocused) goBack()
    return isFocused
  }

  const { page, hasFailed = false, url } = progress
  // Until the next page speaks, the view is blank or shows the one before it, which may be the form that has just been
  // paid with. The first page has the view's own spinner.
  const isOutdated = awaitsPrice || (page === 'awaited' && url !== undefined)

  return (
    <Screen
      backHandler={handleBackButton}
      headerComponent={<CheckoutHeader progress={progress} onBack={goBack} />}
    >
      <View style={styles.page}>
        <View collapsable={false} aria-hidden={isOutdated || hasFailed} style={styles.page}>
          <SiteWebView
            // A new attempt has a new view, which is blank until its page comes.
            key={source.attempt}
            ref={webviewRef}
            testID="webview-checkout"
            aria-label={t('Checkout', 'Checkout')}
            source={source}
            enableApplePay={offersApplePay && progress.title !== TRACKER_TITLE}
            allowsBackForwardGestures={!progress.isLocked}
            opensAdvertLinks
            shouldLoad={handleShouldStartLoad}
            onMessage={handleMessage}
            onNavigationStateChange={onLinkPressed}
            onError={handleLoadError}
            onHttpError={handleHttpError}
            onContentProcessEnd={() => advance({ type: 'page-ended' })}
            renderError={() => <View />}
          />
        </View>
        {isOutdated && !hasFailed && <PageSpinner />}
        {hasFailed && (
          <View style={styles.error}>
            <PageLoadError onRetry={retry} />
          </View>
        )}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  error: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
})
