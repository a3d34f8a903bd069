/*
 * Signs a customer in with Facebook in two steps, the login and then the fetch of its token. A
 * rejection in either step logs the kit out before it is reported as FAILED, and the kit's own
 * error is dropped.
 */
import { facebookSignIn } from '#/platform/facebook-sign-in/sdk'
import { system } from '#/platform/system'
import { CommonErrorEnum, NativeAuthError } from './NativeAuthError'
import type { SocialAuthService } from './SocialAuthService'

export const FacebookAuthService: SocialAuthService = {
  async performAuth({ provider }) {
    const { isCancelled } = await facebookSignIn.logIn(['public_profile', 'email']).catch(logOutAndFail)
    if (isCancelled) throw facebookError(CommonErrorEnum.CANCELLED)

    const providerToken = await facebookSignIn.currentToken().catch(logOutAndFail)
    // Thrown outside the catch handlers, so a login without a token fails without a logout.
    if (!providerToken) throw facebookError(CommonErrorEnum.FAILED)

    return { provider, providerToken }
  },
  performSignOut: () => Promise.resolve(facebookSignIn.logOut()),
}

// A half-finished login would make the kit refuse the next attempt too.
function logOutAndFail(): never {
  facebookSignIn.logOut()
  throw facebookError(CommonErrorEnum.FAILED)
}

function facebookError(code: string): NativeAuthError {
  return new NativeAuthError({
    code,
    type: system.os === 'ios' ? 'FacebookSignInIOS' : 'FacebookSignInAndroid',
  })
}
