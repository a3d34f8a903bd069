import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Screen } from '#/components/screen/Screen'
import { NativeAppWebView } from '#/features/web-pages/NativeAppWebView'
import { TopBarPage } from '#/packages/ubo-ux'
import type { NavigationState, WebViewHandle } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { AuthConstants, type AuthState } from '#/services/customer/AuthConstants'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { closeOneScreen } from '#/services/routing/closeOneScreen'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { loginAddress } from './login/loginAddresses'
import { useIsLegalPage } from './login/useIsLegalPage'
import { useLoginMessages } from './login/useLoginMessages'

export type LoginParams = {
  initState?: AuthState
  orderId?: string
  /** Where the customer was sent here from, for the sign-in reports. */
  redirectFrom?: string
  fromHome?: boolean
}

export function LoginScene() {
  const { t } = useTranslation('login')
  const isLegalPage = useIsLegalPage()
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<{ login: LoginParams | undefined }>>()
  const { initState = 'login', orderId, redirectFrom } = params ?? {}
  const { backgroundColor } = useVantarosTheme().colours
  const { WEB_UBO_URL } = useCountryConfig()
  const hasAccounts = useFeatureBool('customers')
  const { isLoggedIn } = useCustomerAuth()
  const isUniversal = useFeatureBool('UniversalAuthentication')

  const webView = useRef<WebViewHandle>(null)
  const [page, setPage] = useState(initState)
  const [shown, setShown] = useState<NavigationState>()
  const handleMessage = useLoginMessages(webView, redirectFrom, setPage)

  useEffect(() => {
    if (!hasAccounts) navigation.goBack()
  }, [hasAccounts, navigation])

  // A link can open the menu over this page, and the customer then signs in from there.
  useEffect(() => {
    if (isLoggedIn && !navigation.isFocused()) closeOneScreen(navigation)
  }, [isLoggedIn, navigation])

  function handleBack(): boolean {
    // A link's screens can open above this one.
    if (!navigation.isFocused()) return false
    // On iOS, a legal page that failed to load has no page before it.
    const staysInView = shown?.canGoBack && (isLegalPage(shown.url) || !isUniversal)
    if (staysInView) webView.current?.goBack()
    else navigation.goBack()
    return true
  }

  const title = t(AuthConstants[page].title)

  return (
    <Screen
      backgroundColor={backgroundColor}
      backHandler={handleBack}
      headerComponent={
        <TopBarPage
          trackingId="login-view-header"
          testID="login-header"
          pageTitle={title}
          onBack={handleBack}
        />
      }
    >
      <NativeAppWebView
        ref={webView}
        testID="webview-login"
        aria-label={title}
        source={{ uri: loginAddress(WEB_UBO_URL, initState, isUniversal ? orderId : undefined) }}
        onMessage={handleMessage}
        onNavigationStateChange={setShown}
        onError={reportWebViewError('FailToOpenWebView.Login')}
      />
    </Screen>
  )
}
