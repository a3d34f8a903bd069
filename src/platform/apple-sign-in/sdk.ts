import { appleAuth, appleAuthAndroid } from '@invertase/react-native-apple-authentication'
import type { AppleSignIn } from './types'

// Each half of the kit is empty on the other system, so nothing of it is read before it is needed.
export const appleSignIn: AppleSignIn = {
  native: {
    isSupported: () => appleAuth.isSupported,
    async signIn(nonce) {
      const answer = await appleAuth.performRequest({
        requestedOperation: appleAuth.Operation.LOGIN,
        // The name has to come first, or Apple leaves it out.
        requestedScopes: [appleAuth.Scope.FULL_NAME, appleAuth.Scope.EMAIL],
        nonceEnabled: true,
        nonce,
      })
      return {
        nonce: answer.nonce,
        user: answer.user,
        identityToken: answer.identityToken,
        givenName: answer.fullName?.givenName ?? undefined,
        familyName: answer.fullName?.familyName ?? undefined,
        email: answer.email ?? undefined,
      }
    },
    isAuthorized: async (user) =>
      (await appleAuth.getCredentialStateForUser(user)) === appleAuth.State.AUTHORIZED,
    errorCodes: () => appleAuth.Error,
  },
  web: {
    signIn(request) {
      appleAuthAndroid.configure({
        ...request,
        responseType: appleAuthAndroid.ResponseType.ALL,
        scope: appleAuthAndroid.Scope.ALL,
      })
      return appleAuthAndroid.signIn()
    },
    errorCodes: () => appleAuthAndroid.Error,
  },
}
