import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useHandleOAuthOperations } from '#/features/auth/useHandleOAuthOperations'
import { useHandleLoyaltyWebviewCoupon } from '#/features/loyalty/useHandleLoyaltyWebviewCoupon'
import { alerts } from '#/platform/alerts'
import { useReportLoyalty } from '#/reporting/reports/useReportLoyalty'
import { useReportWebView } from '#/reporting/web-pages/useReportWebView'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

const { logout } = rootActions

/** What the account pages can ask of the app. */
export function useAccountPageMessages() {
  const { t } = useTranslation('login')
  const dispatch = useAppDispatch()
  const { isLoggedIn } = useCustomerAuth()
  const { showSnackbar } = useSnackbar()
  const { reportWebView } = useReportWebView()
  const { reportLoyaltyVoucherDeclined } = useReportLoyalty()
  const handleOAuthOperation = useHandleOAuthOperations(isLoggedIn)
  const explainsDeletion = useFeatureBool('NativeAppAccountDeletedSheetIOS')
  const [isDeletedSheetShown, setIsDeletedSheetShown] = useState(false)

  /** The account or its token is gone, so the backend may well refuse. The app signs out either way. */
  function signOut() {
    dispatch(logout.request({ onFailure: () => dispatch(logout.success({})) }))
  }

  function onAccountDeleted() {
    setIsDeletedSheetShown(false)
    signOut()
    navigate('home')
  }

  function askToLogInAgain() {
    showSnackbar({ type: 'error', message: t('LoginFailedError') })
    navigate('login')
  }

  function checkLogin(): boolean {
    if (isLoggedIn) return true
    alerts.show(t('LoginExpired', 'Log in expired. Please log in again.'), '', [{ text: t('OK') }])
    void reportLoyaltyVoucherDeclined({ errorMessage: 'Log in expired.', numOfAvailablePizzas: 0 })
    navigate('login')
    return false
  }

  const handleCoupon = useHandleLoyaltyWebviewCoupon({ checkLogin })

  async function handleMessage(text: string): Promise<void> {
    if (await reportWebView(text)) return
    if (handleCoupon(text)) return

    if (text === 'delete-account-successful') {
      if (explainsDeletion) setIsDeletedSheetShown(true)
      else onAccountDeleted()
    } else if (text === 'invalid-webview-token') {
      signOut()
      askToLogInAgain()
    } else {
      handleOAuthOperation(text, () => navigate('home'))
    }
  }

  return { handleMessage, askToLogInAgain, isDeletedSheetShown, onAccountDeleted }
}
