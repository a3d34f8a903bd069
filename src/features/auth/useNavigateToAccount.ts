import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'

/** The headers' account button: the account for a signed-in customer, else the way to sign in or register. */
export function useNavigateToAccount() {
  const { isLoggedIn } = useCustomerAuth()
  const { login, register } = useAuthentication()
  const { reportInteraction } = useReportInteract()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider', false)

  function onAccountButtonPress(initState?: 'login' | 'register', beforeLeaving?: () => void) {
    beforeLeaving?.()
    void reportInteraction(initState === 'register' ? 'SignUp' : 'SignIn')

    if (isLoggedIn) navigate('myAccountModal')
    else if (!usesIdentityProvider || !initState) navigate('login', { initState })
    else if (initState === 'register') void register()
    else void login()
  }

  return { onAccountButtonPress }
}
