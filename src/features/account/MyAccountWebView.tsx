/*
 * Shows one account page in a web view, with its address and title taken from the route. The
 * page's messages go to useAccountPageMessages, which also tells whether the sheet about a deleted
 * account is up. The screen needs a session: opened without one it asks for a login, and it closes
 * once the session is over.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { Screen } from '#/components/screen/Screen'
import { NativeAppWebView } from '#/features/web-pages/NativeAppWebView'
import { TopBarPage } from '#/packages/ubo-ux'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { closeOneScreen } from '#/services/routing/closeOneScreen'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { AccountDeletedSheetIOS } from './account-pages/AccountDeletedSheetIOS'
import { getOperationName } from './account-pages/accountPages'
import { useAccountPageMessages } from './account-pages/useAccountPageMessages'

export type MyAccountWebViewParams = { url: string; titleKey: string; defaultValue: string }

export function MyAccountWebView() {
  const { t } = useTranslation('login')
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { url, titleKey, defaultValue } = useRoute<RouteProp<{ page: MyAccountWebViewParams }>>().params
  const { isLoggedIn } = useCustomerAuth()
  const { handleMessage, askToLogInAgain, isDeletedSheetShown, leave } = useAccountPageMessages()

  // A token may be left although nobody is logged in, so it is cleared before the customer is
  // asked to log in again.
  const turnAwayGuest = useEffectEvent(() => {
    if (isLoggedIn) return
    dispatch(rootActions.clearToken())
    askToLogInAgain()
  })
  // Runs only on mounting. A session that ends later just closes the screen, through the effect
  // further down.
  useEffect(() => turnAwayGuest(), [])

  function goBack(): boolean {
    // The screen outlives its visit, under the login page or in a tab that is not shown.
    if (!navigation.isFocused()) return false
    navigation.goBack()
    return true
  }

  // A deletion signs out while its sheet is still open, so the sheet keeps the screen in place
  // until it has been read.
  const hasOutlivedSession = !isLoggedIn && !isDeletedSheetShown
  useEffect(() => {
    if (hasOutlivedSession) closeOneScreen(navigation)
  }, [hasOutlivedSession, navigation])

  // Errors are reported under a name made from defaultValue instead, so that name does not change
  // with the language.
  const title = t(titleKey, defaultValue)

  return (
    <Screen
      backHandler={goBack}
      headerComponent={
        <TopBarPage
          trackingId="my_account-view-header"
          testID="my-account-web-view-header"
          pageTitle={title}
          onBack={goBack}
        />
      }
    >
      <NativeAppWebView
        testID="webview-my-account"
        aria-label={title}
        source={{ uri: url }}
        onMessage={handleMessage}
        onError={reportWebViewError(getOperationName(defaultValue))}
      />
      {isDeletedSheetShown && <AccountDeletedSheetIOS onClose={leave} />}
    </Screen>
  )
}
