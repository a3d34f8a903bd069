import type { AppleUser } from '#/platform/apple-sign-in/types'

export type SocialAuthRequest = {
  /** "Apple", "Google" or "Facebook", as the login page names it. */
  provider: string
  countryCode?: string | null
}

export type SocialAuthResult = {
  provider: string
  providerToken: string
  /** Only Apple hands the customer's details to the app, and only the first time. */
  user?: AppleUser
}

export type SocialAuthService = {
  /** Rejects with a `NativeAuthError`. */
  performAuth: (request: SocialAuthRequest) => Promise<SocialAuthResult>
  performSignOut: () => Promise<void>
}
