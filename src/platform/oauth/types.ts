export type OAuthProvider = {
  /** The provider's endpoints are discovered from it. */
  issuer: string
  clientId: string
  connectionTimeoutSeconds: number
}

export type OAuthRequest = OAuthProvider & {
  redirectUrl: string
  scopes: string[]
  additionalParameters: Record<string, string>
}

export type OAuthClient = {
  /**
   * The authorization-code flow with PKCE. Rejects when it is cancelled or refused, and with
   * "State mismatch" when the answer is not to this request.
   */
  authorize(request: OAuthRequest): Promise<{ accessToken?: string }>
  revoke(provider: OAuthProvider, token: string): Promise<void>
}
