import noop from 'lodash/noop'
import { firstValueFrom, from, timeout } from 'rxjs'
import { SIGN_OUT_LIMIT_MS } from '#/flows/logoutEpics'
import { oauth } from '#/platform/oauth'
import { getCustomerToken, resetCustomerToken } from '#/services/customer/customerToken'
import { reportError } from '#/services/errors/reportError'
import { useFeatureBool, useFeatureString } from '#/services/flags/useFeature'
import { translator } from '#/services/language/translator'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getProvider } from './identity-provider/getConfig'

const { logout } = rootActions

export function useSignOut() {
  const dispatch = useAppDispatch()
  const { showSnackbar } = useSnackbar()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')
  const issuer = useFeatureString('IdentityProviderOAuthIssuer')

  const onSuccess = () => showSnackbar({ message: translator.t('login:LogoutSuccessMessage') })
  const signOutLocally = () => void dispatch(logout.success({ onSuccess }))
  const showFailure = () => showSnackbar({ type: 'error', message: translator.t('login:LogoutErrorMessage') })

  async function revokeToken() {
    const readToken = () => getCustomerToken().catch(noop)
    const token = await readToken()
    // Somebody may have signed in on the login page meanwhile, and a late answer is not about them.
    // While the keychain cannot be read, we take it that nobody has.
    async function isAnotherStored() {
      const stored = await readToken()
      const couldRead = token !== undefined && stored !== undefined
      return couldRead && stored !== token
    }

    try {
      if (token) {
        const revocation = from(oauth.revoke(getProvider(issuer), token))
        await firstValueFrom(revocation.pipe(timeout(SIGN_OUT_LIMIT_MS)))
      }
      if (await isAnotherStored()) return
      await resetCustomerToken()
      signOutLocally()
    } catch (error) {
      void reportError('Flow.Error.Generic', { error })
      if (!(await isAnotherStored())) dispatch(logout.failure({ onFailure: showFailure }))
    }
  }

  async function signOut(): Promise<void> {
    if (usesIdentityProvider) await revokeToken()
    else dispatch(logout.request({ onSuccess, onFailure: showFailure }))
  }

  return { signOut, signOutLocally }
}
