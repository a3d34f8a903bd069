import { useSignIn } from '#/features/auth/useSignIn'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import type { TabRoutes } from '../routes'

/** What a press on an unselected tab does. Some tabs open a screen above the bar instead of switching. */
export function useOpenTab() {
  const { isLoggedIn } = useCustomerAuth()
  const signIn = useSignIn()
  const { reportQuickCartOpened } = useReportCheckout()
  const hasQuickCart = useFeatureBool('QuickCartEnabled')

  return (tab: keyof TabRoutes) => {
    if (tab === 'myAccount') {
      // Whatever "NavigateMyAccountFromHeader" says: a tab that leads nowhere would look broken.
      if (isLoggedIn) navigate('myAccountModal')
      else signIn()
    } else if (tab === 'myOrder' && hasQuickCart) {
      navigate('quickCart')
      void reportQuickCartOpened()
    } else {
      navigate(tab)
    }
  }
}
