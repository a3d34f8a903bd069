import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { onMyAccountTabPress } from '#/services/routing/onMyAccountTabPress'
import type { TabRoutes } from '../routes'

/** What a press on an unselected tab does. Some tabs open a screen above the bar instead of switching. */
export function useOpenTab() {
  const { isLoggedIn } = useCustomerAuth()
  const { login } = useAuthentication()
  const { reportQuickCartOpened } = useReportCheckout()
  const forgeRockIdentityProvider = useFeatureBool('ForgeRockIdentityProvider', false)
  const hasQuickCart = useFeatureBool('QuickCartEnabled', false)

  return (tab: keyof TabRoutes) => {
    if (tab === 'myAccount') {
      // Whatever "NavigateMyAccountFromHeader" says: a tab that leads nowhere would look broken.
      onMyAccountTabPress({
        isLoggedIn,
        isNavigateMyAccountFromHeader: true,
        forgeRockIdentityProvider,
        navigate,
        login,
      })
    } else if (tab === 'myOrder' && hasQuickCart) {
      navigate('quickCart')
      void reportQuickCartOpened()
    } else {
      navigate(tab)
    }
  }
}
