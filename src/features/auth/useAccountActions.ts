import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { navigate } from '#/services/routing/navigationRef'
import { useSignIn } from './useSignIn'

/** The account's entry points. They also work outside the navigation container. */
export function useAccountActions() {
  const { isLoggedIn, authenticatedUser } = useCustomerAuth()
  const { logout } = useAuthentication()
  const signIn = useSignIn()
  const { reportInteraction } = useReportInteract()

  return {
    customerName: authenticatedUser?.name ?? undefined,
    isLoggedIn,
    navigateToAccount: () => {
      if (isLoggedIn) navigate('myAccountModal')
    },
    handleSignIn: () => {
      void reportInteraction('SignIn')
      signIn({ initState: 'login' })
    },
    handleSignUp: () => {
      void reportInteraction('SignUp')
      signIn({ initState: 'register' })
    },
    handleSignOut: () => {
      void reportInteraction('SignOut')
      void logout()
    },
  }
}
