import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'

/** The account's entry points. They also work outside the navigation container. */
export function useAccountActions() {
  const { isLoggedIn, authenticatedUser } = useCustomerAuth()
  const { login, register, logout } = useAuthentication()
  const { reportInteraction } = useReportInteract()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')

  return {
    customerName: authenticatedUser?.name ?? undefined,
    isLoggedIn,
    navigateToAccount: () => {
      if (isLoggedIn) navigate('myAccountModal')
    },
    handleSignIn: () => {
      void reportInteraction('SignIn')
      if (usesIdentityProvider) void login()
      else navigate('login', { initState: 'login' })
    },
    handleSignUp: () => {
      void reportInteraction('SignUp')
      if (usesIdentityProvider) void register()
      else navigate('login', { initState: 'register' })
    },
    handleSignOut: () => {
      void reportInteraction('SignOut')
      void logout()
    },
  }
}
