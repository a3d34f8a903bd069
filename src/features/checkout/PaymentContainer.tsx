import { useIsFocused } from '@react-navigation/native'
import { useReducer } from 'react'
import { useTranslation } from 'react-i18next'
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
import { checkoutProgress, FIRST_STEP } from './checkoutProgress'
import { useCheckoutExits } from './useCheckoutExits'
import { useCheckoutMessages } from './useCheckoutMessages'
import { useCheckoutPage } from './useCheckoutPage'
import { useSignInUpdates } from './useSignInUpdates'

/** The ordering site takes the details and the payment, then shows its tracker; the app follows its steps. */
export function PaymentContainer() {
  const { t } = useTranslation('checkout')
  const isFocused = useIsFocused()
  const offersApplePay = useFeatureBool('ApplePayNative')
  const { webviewRef } = useAdyenHandler()
  const [progress, advance] = useReducer(checkoutProgress, FIRST_STEP)

  const { source, handleShouldStartLoad, onLinkPressed, startOver } = useCheckoutPage()
  const handleMessage = useCheckoutMessages(progress, advance)
  const goBack = useCheckoutExits(progress)
  useSignInUpdates(progress.title, startOver)
  useOneTimeRoute('allowNotification', useFeatureBool('SwrveNotificationsEnabled'))

  function followPage(page: NavigationState) {
    if (page.loading) advance({ type: 'load-started' })
    onLinkPressed(page)
  }

  function handleLoadError(error: LoadError) {
    advance({ type: 'load-failed' })
    reportWebViewError('FailToOpenWebView.Checkout')(error)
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
      <SiteWebView
        ref={webviewRef}
        testID="webview-checkout"
        aria-label={t('Checkout')}
        source={source}
        enableApplePay={offersApplePay && progress.title !== TRACKER_TITLE}
        allowsBackForwardGestures={!progress.isLocked}
        opensAdvertLinks
        shouldLoad={handleShouldStartLoad}
        onMessage={handleMessage}
        onNavigationStateChange={followPage}
        onError={handleLoadError}
        renderError={() => <PageLoadError />}
      />
    </Screen>
  )
}
