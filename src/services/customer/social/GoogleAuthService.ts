/*
 * Signs a customer in with Google and passes the kit's token on. A failure is read for its code
 * and message, translated through the table of status codes, and rethrown as a NativeAuthError
 * typed by system.
 */
import { googleSignIn } from '#/platform/google-sign-in/sdk'
import { system } from '#/platform/system'
import { CommonErrorEnum, NativeAuthError, readKitError } from './NativeAuthError'
import type { SocialAuthService } from './SocialAuthService'

const { statusCodes } = googleSignIn

/** @public */
export const GoogleAuthSDKErrorMaps = {
  [statusCodes.PLAY_SERVICES_NOT_AVAILABLE]: 'PLAY_SERVICES_NOT_AVAILABLE',
  [statusCodes.SIGN_IN_CANCELLED]: CommonErrorEnum.CANCELLED,
  [statusCodes.IN_PROGRESS]: 'IN_PROGRESS',
  [statusCodes.SIGN_IN_REQUIRED]: 'SIGN_IN_REQUIRED',
}

export const GoogleAuthService: SocialAuthService = {
  async performAuth({ provider }) {
    try {
      // The await has to stay inside the try: a promise returned as it is would reject past the
      // catch, untranslated.
      return { provider, providerToken: await googleSignIn.signIn() }
    } catch (error) {
      const { code, message } = readKitError(error)
      const type = system.os === 'android' ? 'GoogleSignInAndroid' : 'GoogleSignInIOS'
      throw new NativeAuthError({ code: GoogleAuthSDKErrorMaps[code] ?? code, type, message })
    }
  },
  performSignOut: () => googleSignIn.signOut(),
}
