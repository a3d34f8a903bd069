import { askToSignIn, kitError } from '#/platform/sign-in-prompt/askToSignIn'
import type { AppleSignIn } from './types'

const NATIVE_CODES = {
  UNKNOWN: '1000',
  CANCELED: '1001',
  INVALID_RESPONSE: '1002',
  NOT_HANDLED: '1003',
  FAILED: '1004',
}
const WEB_CODES = {
  NOT_CONFIGURED: 'E_NOT_CONFIGURED_ERROR',
  SIGNIN_CANCELLED: 'E_SIGNIN_CANCELLED_ERROR',
  SIGNIN_FAILED: 'E_SIGNIN_FAILED_ERROR',
}

const TOKEN = 'sandbox-apple-token'
const USER = { givenName: 'Robin', familyName: "O'Hara", email: 'robin@example.com' }

export const appleSignIn: AppleSignIn = {
  native: {
    isSupported: () => true,
    async signIn(nonce) {
      const answer = await askToSignIn('Apple')
      if (answer === 'cancel') throw kitError(NATIVE_CODES.CANCELED, 'The request was cancelled')
      if (answer === 'fail') throw kitError(NATIVE_CODES.FAILED, 'The request failed')
      return { nonce, user: 'sandbox-apple-user', identityToken: TOKEN, ...USER }
    },
    isAuthorized: () => Promise.resolve(true),
    errorCodes: () => NATIVE_CODES,
  },
  web: {
    // Like the real kit, this one says what went wrong in the message and leaves the code unspecified.
    async signIn({ nonce, clientId }) {
      if (!clientId) throw kitError('EUNSPECIFIED', WEB_CODES.NOT_CONFIGURED)
      const answer = await askToSignIn('Apple')
      if (answer === 'cancel') throw kitError('EUNSPECIFIED', WEB_CODES.SIGNIN_CANCELLED)
      if (answer === 'fail') throw kitError('EUNSPECIFIED', WEB_CODES.SIGNIN_FAILED)
      const name = { firstName: USER.givenName, lastName: USER.familyName }
      return { nonce, id_token: TOKEN, user: { name, email: USER.email } }
    },
    errorCodes: () => WEB_CODES,
  },
}
