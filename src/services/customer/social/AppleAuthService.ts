/*
 * Signs a customer in with Apple, through the native kit on iOS and the web flow elsewhere. Both
 * paths send a fresh nonce, refuse an answer that carries another one, and require an identity
 * token, which becomes the provider token. Failures of a kit go through that path's own translator
 * and, like the refusals made here, leave as a NativeAuthError whose type depends on the system.
 */
import { appleSignIn } from '#/platform/apple-sign-in/sdk'
import type { AppleCredential, AppleUser } from '#/platform/apple-sign-in/types'
import { system } from '#/platform/system'
import { randomUuid } from '#/platform/uuid'
import { getCountryConfig } from '#/services/market/currentMarket'
import { CommonErrorEnum, NativeAuthError, readKitError } from './NativeAuthError'
import type { SocialAuthRequest, SocialAuthResult, SocialAuthService } from './SocialAuthService'

export const AppleAuthService: SocialAuthService = {
  performAuth: (request) => (system.os === 'ios' ? signInNatively(request) : signInOnTheWeb(request)),
  performSignOut: () => Promise.resolve(),
}

async function signInNatively({ provider }: SocialAuthRequest): Promise<SocialAuthResult> {
  const kit = appleSignIn.native
  if (!kit.isSupported()) throw appleError(CommonErrorEnum.UNSUPPORTED_DEVICE)

  const nonce = randomUuid()
  const credential = await kit.signIn(nonce).catch(throwNativeKitError)
  // An answer made for another request stops here, before the kit is asked about its user.
  if (credential.nonce !== nonce) throw appleError(CommonErrorEnum.INVALID_NONCE)

  const isAuthorized = await kit.isAuthorized(credential.user).catch(throwNativeKitError)
  if (!isAuthorized) throw appleError(CommonErrorEnum.NOT_AUTHORIZED)
  if (!credential.identityToken) throw appleError(CommonErrorEnum.MISS_ID_TOKEN)

  return { provider, providerToken: credential.identityToken, user: userOf(credential) }
}

async function signInOnTheWeb({ provider, countryCode }: SocialAuthRequest): Promise<SocialAuthResult> {
  const nonce = randomUuid()
  const market = countryCode ? getCountryConfig(countryCode) : undefined
  const answer = await appleSignIn.web
    .signIn({
      nonce,
      clientId: market?.APPLEID_CLIENTID ?? '',
      redirectUri: market?.APPLEID_REDIRECT_URI ?? '',
    })
    .catch(throwWebKitError)

  if (answer.nonce !== nonce) throw appleError(CommonErrorEnum.INVALID_NONCE)
  if (!answer.id_token) throw appleError(CommonErrorEnum.MISS_ID_TOKEN)

  return { provider, providerToken: answer.id_token, user: answer.user }
}

function userOf({ givenName, familyName, email }: AppleCredential): AppleUser | undefined {
  const name = givenName || familyName ? { firstName: givenName, lastName: familyName } : undefined
  // Without a name or an email the user is undefined, not an empty object. A family name alone
  // still gives a name, with firstName just as the kit gave it.
  return name || email ? { name, email } : undefined
}

function appleError(code: string, message?: string): NativeAuthError {
  return new NativeAuthError({
    code,
    message,
    type: system.os === 'ios' ? 'AppleSignInIOS' : 'AppleSignInAndroid',
  })
}

/**
 * The never return type lets the awaited kit calls keep the type of their success value. A code
 * that the table lacks passes through unchanged.
 */
function throwNativeKitError(error: unknown): never {
  const kitCodes = appleSignIn.native.errorCodes()
  const codes = {
    [kitCodes.CANCELED]: CommonErrorEnum.CANCELLED,
    [kitCodes.FAILED]: CommonErrorEnum.FAILED,
    [kitCodes.UNKNOWN]: 'UNKNOWN',
    [kitCodes.INVALID_RESPONSE]: 'INVALID_RESPONSE',
    [kitCodes.NOT_HANDLED]: 'NOT_HANDLED',
  }
  const { code, message } = readKitError(error)
  throw appleError(codes[code] ?? code, message)
}

function throwWebKitError(error: unknown): never {
  const kitCodes = appleSignIn.web.errorCodes()
  const codes = {
    [kitCodes.NOT_CONFIGURED]: 'NOT_CONFIGURED',
    [kitCodes.SIGNIN_CANCELLED]: CommonErrorEnum.CANCELLED,
    [kitCodes.SIGNIN_FAILED]: CommonErrorEnum.FAILED,
  }
  const { code, message } = readKitError(error)
  // The Android kit puts its real code in the message.
  const kitCode = code === CommonErrorEnum.EUNSPECIFIED && message ? message : code
  // With the code EUNSPECIFIED and a message equal to the kit's SIGNIN_CANCELLED value, kitCode is
  // that message and the caller gets CANCELLED. With no message the code stays EUNSPECIFIED.
  throw appleError(codes[kitCode] ?? kitCode, message)
}
