/*
 * Runs the authorization-code flow and token revocation against an identity provider. Signing in
 * discovers the endpoints, opens the provider's page in a browser session, checks the returned
 * address and exchanges its code for an access token. One `AuthRequest` must serve the whole flow,
 * as it holds the state and the code verifier.
 */
import { AuthRequest, exchangeCodeAsync, fetchDiscoveryAsync, RevokeTokenRequest } from 'expo-auth-session'
import { firstValueFrom, from, timeout } from 'rxjs'
import { browserSession } from '#/platform/browser-session'
import type { OAuthClient, OAuthProvider } from './types'

/**
 * Rejects once the provider's time is up, but does not abort the request itself. Only network
 * calls go through here; the browser step is left out because signing in may take a user minutes.
 */
function inTime<Answer>({ connectionTimeoutSeconds }: OAuthProvider, request: Promise<Answer>) {
  return firstValueFrom(from(request).pipe(timeout(connectionTimeoutSeconds * 1000)))
}

const discover = (provider: OAuthProvider) => inTime(provider, fetchDiscoveryAsync(provider.issuer))

/**
 * A session without a return address counts as cancelled. Errors are examined before the code, so
 * a refusal is reported as such and not as a missing code.
 */
function readCode(request: AuthRequest, returnUrl: string | null): string {
  const answer = returnUrl === null ? undefined : request.parseReturnUrl(returnUrl)
  if (!answer || !('params' in answer)) throw new Error('The authorization was cancelled')
  if (answer.error?.code === 'state_mismatch') throw new Error('State mismatch')
  // The provider's own description is left out: it must not be able to pass for the error above.
  if (answer.error) throw new Error(`The authorization was refused: ${answer.error.code}`)
  if (!answer.params.code) throw new Error('No authorization code received')
  return answer.params.code
}

export const oauth: OAuthClient = {
  async authorize({ redirectUrl, scopes, additionalParameters, ...provider }) {
    const discovery = await discover(provider)
    // The exchange must name the same redirect address as the authorization, so both take it from
    // this object.
    const client = { clientId: provider.clientId, redirectUri: browserSession.redirectUrl(redirectUrl) }
    const request = new AuthRequest({ ...client, scopes, extraParams: additionalParameters })

    // Building the address also creates the code verifier, so this has to come before it is read
    // below.
    const pageUrl = await request.makeAuthUrlAsync(discovery)
    const code = readCode(request, await browserSession.open(pageUrl, client.redirectUri))

    // The verifier shows the provider that the code is redeemed by whoever began the flow.
    const extraParams = { code_verifier: request.codeVerifier ?? '' }
    const { accessToken } = await inTime(
      provider,
      exchangeCodeAsync({ ...client, code, extraParams }, discovery),
    )
    return { accessToken }
  },

  async revoke(provider, token) {
    const { revocationEndpoint } = await discover(provider)
    if (!revocationEndpoint) throw new Error('The identity provider has no revocation endpoint')

    // A public client's basic authentication has an empty secret.
    const request = new RevokeTokenRequest({ clientId: provider.clientId, clientSecret: '', token })
    // Sent by hand because the library takes any HTTP status for a success.
    const response = await inTime(
      provider,
      fetch(revocationEndpoint, {
        method: 'POST',
        headers: request.getHeaders(),
        body: new URLSearchParams(request.getQueryBody()).toString(),
      }),
    )
    // `fetch` rejects only on network failures, so a refusal by the provider has to be recognised
    // by its status.
    if (!response.ok) throw new Error(`The token could not be revoked (HTTP ${response.status})`)
  },
}
