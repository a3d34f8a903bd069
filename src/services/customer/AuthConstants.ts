/** The ordering site's two sign-in pages: the translation key of each one's title, and its path. */
export const AuthConstants = {
  login: { title: 'LogIn', route: '/nativeAppLogin' },
  register: { title: 'CreateAccountTitle', route: '/nativeAppCreateAccount' },
} as const

export type AuthState = keyof typeof AuthConstants

export function isAuthState(value: unknown): value is AuthState {
  return typeof value === 'string' && Object.hasOwn(AuthConstants, value)
}
