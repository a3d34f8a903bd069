import type { AppleUser } from '#/platform/apple-sign-in/types'

export interface SocialAuthRequest {
  /** "Apple", "Google" or "Facebook", as the login page names it. */
  provider: string
  countryCode?: string | null
}

export interface SocialAuthResult {
  provider: string
  providerToken: string
  /** Only Apple hands the customer's details to the app, and only the first time. */
  user?: AppleUser
}

export interface SocialAuthService {
  /** Rejects with a `NativeAuthError`. */
  performAuth: (request: SocialAuthRequest) => Promise<SocialAuthResult>
  performSignOut: () => Promise<void>
}
