export type AppleUser = {
  name?: { firstName?: string; lastName?: string }
  email?: string
}

export type AppleCredential = {
  nonce: string
  /** Apple's id of the user. */
  user: string
  identityToken: string | null
  givenName?: string
  familyName?: string
  email?: string
}

/** Every failure is an error with a `code`. */
export type AppleSignIn = {
  /** The system's own sheet, on iOS. */
  native: {
    isSupported: () => boolean
    /** Asks for the full name and the e-mail address. */
    signIn: (nonce: string) => Promise<AppleCredential>
    isAuthorized: (user: string) => Promise<boolean>
    errorCodes: () => Record<'CANCELED' | 'FAILED' | 'UNKNOWN' | 'INVALID_RESPONSE' | 'NOT_HANDLED', string>
  }
  /** Apple's web flow, on Android. */
  web: {
    signIn: (request: {
      nonce: string
      clientId: string
      redirectUri: string
    }) => Promise<{ nonce?: string; id_token?: string; user?: AppleUser }>
    errorCodes: () => Record<'NOT_CONFIGURED' | 'SIGNIN_CANCELLED' | 'SIGNIN_FAILED', string>
  }
}
