import { useNavigation, type EventArg, type NavigationAction } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Screen } from '#/components/screen/Screen'
import { NativeAppWebView } from '#/features/web-pages/NativeAppWebView'
import { TopBarPage, useTheme } from '#/packages/ubo-ux'
import type { WebViewHandle } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { closeOneScreen } from '#/services/routing/closeOneScreen'
import { navigate } from '#/services/routing/navigationRef'
import { useIsLegalPage } from './login/useIsLegalPage'
import { useIsProfileCompletionEnabled } from './useNavigateProfileCompletion'

/** The customer either completes their profile here or goes back, which signs them out. */
export function ProfileCompletionScene() {
  const { t } = useTranslation('login')
  const navigation = useNavigation()
  const backgroundColor = useTheme().colors.fill.primary
  const { WEB_UBO_URL } = useCountryConfig()
  const { isLoggedIn, refreshCustomer } = useCustomerAuth()
  const { logout } = useAuthentication()
  const mayShow = useIsProfileCompletionEnabled() && isLoggedIn
  const isLegalPage = useIsLegalPage()
  const webView = useRef<WebViewHandle>(null)
  const [address, setAddress] = useState('')
  const isCompleted = useRef(false)

  useEffect(() => {
    if (!mayShow) closeOneScreen(navigation)
  }, [mayShow, navigation])

  const onLeft = useEffectEvent(({ data }: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
    if (!mayShow || isCompleted.current) return
    if (data.action.type === 'GO_BACK') void logout()
    // iOS itself takes a modal screen away when another one opens or closes beneath it.
    else requestAnimationFrame(() => navigate('profileCompletion'))
  })
  // Not the unmount, which an outage brings about as well.
  useEffect(() => navigation.addListener('beforeRemove', (event) => onLeft(event)), [navigation])

  function goBack(): boolean {
    if (isLegalPage(address)) webView.current?.goBack()
    else navigation.goBack()
    return true
  }

  function handleMessage(text: string) {
    if (text !== 'profile-completion-successful' || isCompleted.current) return
    isCompleted.current = true
    navigation.goBack()
    void refreshCustomer()
  }

  if (!mayShow) return null
  const title = t('ProfileCompletionPopupTitle')

  return (
    <Screen
      screenName="profile-completion"
      screenClass="profile-completion"
      backgroundColor={backgroundColor}
      backHandler={goBack}
      headerComponent={
        <TopBarPage
          trackingId="profile_completion-view-header"
          testID="profile-completion-header"
          pageTitle={title}
          onBack={goBack}
        />
      }
    >
      <NativeAppWebView
        ref={webView}
        testID="webview-profile-completion"
        aria-label={title}
        source={{ uri: `${WEB_UBO_URL}/nativeAppProfileCompletion` }}
        style={{ backgroundColor }}
        onMessage={handleMessage}
        onNavigationStateChange={({ url }) => setAddress(url)}
        onError={reportWebViewError('FailToOpenWebView.ProfileCompletion')}
      />
    </Screen>
  )
}
