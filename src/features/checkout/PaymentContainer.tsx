import { useIsFocused } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { Screen } from '#/components/screen/Screen'
import { useOneTimeRoute } from '#/features/prompts/useOneTimeRoute'
import { PageLoadError } from '#/features/tracker/PageLoadError'
import { SiteWebView } from '#/features/web-pages/SiteWebView'
import type { LoadError, NavigationState } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAdyenHandler } from './AdyenContext'
import { CheckoutHeader } from './CheckoutHeader'
import { hasFailed } from './checkoutProgress'
import { useCheckoutExits } from './useCheckoutExits'
import { useCheckoutMessages } from './useCheckoutMessages'
import { useCheckoutPage } from './useCheckoutPage'
import { useCheckoutProgress } from './useCheckoutProgress'
import { useSignInUpdates } from './useSignInUpdates'

const FIRST_SERVER_ERROR = 500

/** The ordering site takes the details and the payment, then shows its tracker; the app follows its steps. */
export function PaymentContainer() {
  const { t } = useTranslation('checkout')
  const isFocused = useIsFocused()
  const offersApplePay = useFeatureBool('ApplePayNative')
  const { webviewRef } = useAdyenHandler()
  const [progress, advance] = useCheckoutProgress()

  const { source, handleShouldStartLoad, onLinkPressed, startOver } = useCheckoutPage(() =>
    advance({ type: 'payment-return' }),
  )
  const handleMessage = useCheckoutMessages(progress, advance)
  const goBack = useCheckoutExits(progress)
  useSignInUpdates(progress.title, startOver)
  useOneTimeRoute('allowNotification', useFeatureBool('SwrveNotificationsEnabled'))

  function followPage(page: NavigationState) {
    advance({ type: 'moved', url: page.url })
    onLinkPressed(page)
  }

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

  return (
    <Screen
      backHandler={handleBackButton}
      headerComponent={<CheckoutHeader progress={progress} onBack={goBack} />}
    >
      <View style={styles.page}>
        <View collapsable={false} aria-hidden={hasFailed(progress)} style={styles.page}>
          <SiteWebView
            ref={webviewRef}
            testID="webview-checkout"
            aria-label={t('Checkout', 'Checkout')}
            source={source}
            enableApplePay={offersApplePay && progress.title !== TRACKER_TITLE}
            allowsBackForwardGestures={!progress.isLocked}
            opensAdvertLinks
            shouldLoad={handleShouldStartLoad}
            onMessage={handleMessage}
            onNavigationStateChange={followPage}
            onError={handleLoadError}
            onHttpError={handleHttpError}
            onLoadEnd={() => advance({ type: 'load-ended' })}
            renderError={() => <View />}
          />
        </View>
        {hasFailed(progress) && (
          <View style={styles.error}>
            <PageLoadError />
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
