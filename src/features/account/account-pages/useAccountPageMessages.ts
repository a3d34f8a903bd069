/*
 * Acts on the text messages that an account web page sends to the app. handleMessage offers a
 * message to one handler after another, and the first that takes it ends the chain: reporting,
 * loyalty coupons, the two account messages, and last the OAuth operations. The deleted sheet's
 * visibility lives here too, so the screen can show it and close it through leave.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useHandleOAuthOperations } from '#/features/auth/useHandleOAuthOperations'
import { useHandleLoyaltyWebviewCoupon } from '#/features/loyalty/useHandleLoyaltyWebviewCoupon'
import { signOutOfProvider } from '#/flows/signOutOfProvider'
import { alerts } from '#/platform/alerts'
import { useReportLoyalty } from '#/reporting/reports/useReportLoyalty'
import { useReportWebView } from '#/reporting/web-pages/useReportWebView'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** What the account pages can ask of the app. */
export function useAccountPageMessages() {
  const { t } = useTranslation('login')
  const { dispatch, getState } = useAppStore()
  const { isLoggedIn } = useCustomerAuth()
  const { showSnackbar } = useSnackbar()
  const { reportWebView } = useReportWebView()
  const { reportLoyaltyVoucherDeclined } = useReportLoyalty()
  const handleOAuthOperation = useHandleOAuthOperations(isLoggedIn)
  const explainsDeletion = useFeatureBool('NativeAppAccountDeletedSheetIOS')
  const [isDeletedSheetShown, setIsDeletedSheetShown] = useState(false)

  /** The account or its token is gone, and so is the session, whatever the backend would say. */
  function signOut() {
    // The state is read before the logout is dispatched, so the provider's sign-out gets the
    // session as it was.
    void signOutOfProvider(getState())
    dispatch(rootActions.logout.success({}))
  }

  // Serves both as the sheet's way out and as the direct route home when no sheet is shown; in the
  // second case the reset changes nothing.
  function leave() {
    setIsDeletedSheetShown(false)
    navigate('home')
  }

  function askToLogInAgain() {
    showSnackbar({ type: 'error', message: t('LoginFailedError') })
    navigate('login')
  }

  // Passed to the coupon handler. False means that the user has already been alerted, the declined
  // voucher reported and the login screen opened, so a caller only has to stop.
  function checkLogin(): boolean {
    if (isLoggedIn) return true
    alerts.show(t('LoginExpired', 'Log in expired. Please log in again.'), '', [{ text: t('OK') }])
    void reportLoyaltyVoucherDeclined({ errorMessage: 'Log in expired.', numOfAvailablePizzas: 0 })
    navigate('login')
    return false
  }

  const handleCoupon = useHandleLoyaltyWebviewCoupon({ checkLogin })

  async function handleMessage(text: string): Promise<void> {
    // Awaited because the result decides whether the message has been dealt with; the steps below
    // run only for the rest.
    if (await reportWebView(text)) return
    // The page of a deleted account has nothing left to ask for.
    if (isDeletedSheetShown) return
    if (handleCoupon(text)) return

    if (text === 'delete-account-successful') {
      // With the flag on, the user stays on the page under the sheet and goes home through leave.
      // Either way the session ends at once, not when the sheet closes.
      if (explainsDeletion) setIsDeletedSheetShown(true)
      else leave()
      signOut()
    } else if (text === 'invalid-webview-token') {
      signOut()
      askToLogInAgain()
    } else {
      // Whatever no earlier step took ends up here, with going home as the callback.
      handleOAuthOperation(text, () => navigate('home'))
    }
  }

  return { handleMessage, askToLogInAgain, isDeletedSheetShown, leave }
}
