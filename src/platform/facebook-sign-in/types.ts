export type FacebookSignIn = {
  logIn: (permissions: string[]) => Promise<{ isCancelled: boolean }>
  /** The authentication token on iOS, the access token on Android; empty when there is none. */
  currentToken: () => Promise<string>
  logOut: () => void
}
