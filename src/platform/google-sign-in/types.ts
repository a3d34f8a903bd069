export type GoogleSignIn = {
  /** Gives the access token. Every failure, cancelling included, is an error with a `code`. */
  signIn: () => Promise<string>
  signOut: () => Promise<void>
  statusCodes: Record<
    'PLAY_SERVICES_NOT_AVAILABLE' | 'SIGN_IN_CANCELLED' | 'IN_PROGRESS' | 'SIGN_IN_REQUIRED',
    string
  >
}
