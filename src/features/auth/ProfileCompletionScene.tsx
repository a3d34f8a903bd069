import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Screen } from '#/components/screen/Screen'
import { NativeAppWebView } from '#/features/web-pages/NativeAppWebView'
import { TopBarPage, useTheme } from '#/packages/ubo-ux'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { closeOneScreen } from '#/services/routing/closeOneScreen'
import { useIsProfileCompletionEnabled } from './useNavigateProfileCompletion'

/** The customer either completes their profile here or is signed out. */
export function ProfileCompletionScene() {
  const { t } = useTranslation('login')
  const navigation = useNavigation()
  const backgroundColor = useTheme().colors.fill.primary
  const { WEB_UBO_URL } = useCountryConfig()
  const { isLoggedIn, refreshCustomer } = useCustomerAuth()
  const { logout } = useAuthentication()
  const mayShow = useIsProfileCompletionEnabled() && isLoggedIn
  const isCompleted = useRef(false)

  useEffect(() => {
    if (!mayShow) closeOneScreen(navigation)
  }, [mayShow, navigation])

  const onLeft = useEffectEvent(() => {
    if (!isCompleted.current) void logout()
  })
  // Not the unmount, which an outage brings about as well.
  useEffect(() => navigation.addListener('beforeRemove', () => onLeft()), [navigation])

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
      headerComponent={
        <TopBarPage
          trackingId="profile_completion-view-header"
          testID="profile-completion-header"
          pageTitle={title}
          onBack={() => navigation.goBack()}
        />
      }
    >
      <NativeAppWebView
        testID="webview-profile-completion"
        aria-label={title}
        source={{ uri: `${WEB_UBO_URL}/nativeAppProfileCompletion` }}
        style={{ backgroundColor }}
        onMessage={handleMessage}
        onError={reportWebViewError('FailToOpenWebView.ProfileCompletion')}
      />
    </Screen>
  )
}
