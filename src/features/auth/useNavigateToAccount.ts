import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { navigate } from '#/services/routing/navigationRef'
import { useSignIn } from './useSignIn'

/** The headers' account button: the account for a signed-in customer, else the way to sign in or register. */
export function useNavigateToAccount() {
  const { isLoggedIn } = useCustomerAuth()
  const signIn = useSignIn()
  const { reportInteraction } = useReportInteract()

  function onAccountButtonPress(initState?: 'login' | 'register', beforeLeaving?: () => void) {
    beforeLeaving?.()
    void reportInteraction(initState === 'register' ? 'SignUp' : 'SignIn')

    if (isLoggedIn) navigate('myAccountModal')
    else if (initState) signIn({ initState })
    else navigate('login')
  }

  return { onAccountButtonPress }
}
