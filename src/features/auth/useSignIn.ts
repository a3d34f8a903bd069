import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import type { LoginParams } from './LoginScene'

/** Signs a customer in, or registers one: at the identity provider while its flag is on, else on the site's page. */
export function useSignIn() {
  const authentication = useAuthentication()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')

  return (params?: LoginParams) => {
    if (usesIdentityProvider) void authentication[params?.initState ?? 'login']()
    else navigate('login', params)
  }
}
