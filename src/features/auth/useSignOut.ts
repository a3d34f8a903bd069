import { oauth } from '#/platform/oauth'
import { resetCustomerToken } from '#/services/customer/customerToken'
import { reportError } from '#/services/errors/reportError'
import { useFeatureBool, useFeatureString } from '#/services/flags/useFeature'
import { translator } from '#/services/language/translator'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getProvider } from './identity-provider/getConfig'

const { logout } = rootActions

export function useSignOut(accessToken: string) {
  const dispatch = useAppDispatch()
  const { showSnackbar } = useSnackbar()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')
  const issuer = useFeatureString('IdentityProviderOAuthIssuer')

  const onSuccess = () => showSnackbar({ message: translator.t('login:LogoutSuccessMessage') })
  const signOutLocally = () => void dispatch(logout.success({ onSuccess }))
  const showFailure = () => showSnackbar({ type: 'error', message: translator.t('login:LogoutErrorMessage') })

  async function revokeToken() {
    if (accessToken) await oauth.revoke(getProvider(issuer), accessToken)
    await resetCustomerToken()
  }

  async function signOut(onFailure: () => void): Promise<void> {
    if (!usesIdentityProvider) {
      dispatch(logout.request({ onSuccess, onFailure }))
      return
    }
    await revokeToken().then(signOutLocally, (error: unknown) => {
      void reportError('Flow.Error.Generic', { error })
      dispatch(logout.failure({ onFailure }))
    })
  }

  return {
    signOut: () => signOut(showFailure),
    /** Nobody may stay signed in to an account that is gone, whatever the server answers. */
    signOutOfDeletedAccount: () => signOut(signOutLocally),
  }
}
