import { useNavigation } from '@react-navigation/native'
import { isAuthState } from '#/services/customer/AuthConstants'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useFeatureBool } from '#/services/flags/useFeature'

export function useNavigateToAuth() {
  const navigation = useNavigation()
  const authentication = useAuthentication()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')

  /** Starts the sign-in or registration that a page asks for. Gives whether it asked for either. */
  function handleNavigateToAuth(initState: string, redirectFrom?: string, orderId?: string): boolean {
    if (!isAuthState(initState)) return false
    if (usesIdentityProvider) void authentication[initState]()
    else navigation.navigate('login', { orderId, redirectFrom, initState })
    return true
  }

  return { handleNavigateToAuth }
}
