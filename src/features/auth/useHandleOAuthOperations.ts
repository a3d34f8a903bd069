import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useFeatureBool } from '#/services/flags/useFeature'

/** Gives a handler for the account pages' messages, which answers whether the message was for it. */
export function useHandleOAuthOperations(enabled = false) {
  const { updatePassword, deleteAccount } = useAuthentication()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')

  return (message: string, onComplete?: () => void): boolean => {
    if (!usesIdentityProvider || !enabled) return false

    if (message === 'update-oauth-password') void updatePassword()
    else if (message === 'delete-oauth-account') void deleteAccount({ onComplete })
    else return false
    return true
  }
}
