/*
 * Runs the authorization code flow on top of an OAuth library. `grantCode` issues a code for a
 * known customer and `exchangeCode` trades it for a token; both go through `serve`, which
 * translates the request and the outcome between the sandbox and the library. Codes live in the
 * sandbox state, so the two steps must be given the same state.
 */
import { createRequire } from 'node:module'
import type OAuth2Server from '@node-oauth/oauth2-server'
import pick from 'lodash/pick'
import * as v from 'valibot'
import settings from '../../config/sandbox/settings.json'
import { grantToken } from '../chain/accounts'
import { ORIGINS } from '../origins'
import { json, type RouteRequest } from '../routes/route'
import type { SandboxState } from '../state'

export const BROWSER_REDIRECT_PATH = '/back-to-app'

/**
 * The library refuses a redirect address that is not in this list, and a grant type that is not in
 * `grants`.
 */
export const CLIENT = {
  id: settings.OAUTH_CLIENT_ID,
  grants: ['authorization_code'],
  redirectUris: ['vantaros.auth://oauth2', ORIGINS.identity + BROWSER_REDIRECT_PATH],
}

export const formOf = ({ body }: RouteRequest) => Object.fromEntries(new URLSearchParams(body))

function modelOf(state: SandboxState): OAuth2Server.AuthorizationCodeModel {
  // Each request gets a new model and server, so this shared collection is what carries a code
  // from one request to the next.
  const codes = state.authorizationCodes
  return {
    // An unknown id resolves to `false`, which the library reports as an invalid client.
    getClient: (id) => Promise.resolve(id === CLIENT.id && CLIENT),
    saveAuthorizationCode(code, client, user) {
      const saved = { ...code, client, user }
      codes.set(code.authorizationCode, saved)
      return Promise.resolve(saved)
    },
    getAuthorizationCode: (code) => Promise.resolve(codes.get(code)),
    // Deleting gives `true` only the first time, and the library rejects the exchange on `false`,
    // so a code cannot be used twice.
    revokeAuthorizationCode: ({ authorizationCode }) => Promise.resolve(codes.delete(authorizationCode)),
    // The user is what `grantCode` returned from its authenticate handler, kept with the code; the
    // parse throws if its id is not a string.
    generateAccessToken: (_client, user) => Promise.resolve(grantToken(state, v.parse(v.string(), user.id))),
    // The refresh token that the library generates is left out here, as `grants` does not allow
    // refreshing.
    saveToken: (token, client, user) =>
      Promise.resolve({ ...pick(token, 'accessToken', 'accessTokenExpiresAt', 'scope'), client, user }),
    // The provider serves no resources of its own.
    getAccessToken: () => Promise.resolve(false),
  }
}

type Exchange = (
  server: OAuth2Server,
  request: OAuth2Server.Request,
  response: OAuth2Server.Response,
) => Promise<unknown>

async function serve(received: RouteRequest, state: SandboxState, exchange: Exchange): Promise<Response> {
  // Most sandboxes never see a sign-in, so the library loads with the first. Jest has no `import()`.
  const Server = createRequire(__filename)('@node-oauth/oauth2-server') as typeof OAuth2Server
  // The library checks the content type of a form only when the headers announce a body, hence the
  // explicit `content-length`.
  const request = new Server.Request({
    method: received.method,
    headers: { ...received.headers, 'content-length': String(received.body.length) },
    query: Object.fromEntries(received.url.searchParams),
    body: formOf(received),
  })
  const response = new Server.Response()

  try {
    await exchange(new Server({ model: modelOf(state) }), request, response)
  } catch (error) {
    // Only protocol errors become answers; a failure of another kind reaches the caller.
    if (!(error instanceof Server.OAuthError)) throw error
    // When the redirect address is valid, the library reports an authorization error by
    // redirecting to it, so that case goes on to the redirect below. Otherwise the error's code
    // serves as the HTTP status.
    if (!response.headers?.location)
      return json({ error: error.name, error_description: error.message }, error.code)
  }
  const location = response.headers?.location
  return location ? redirect(location) : json(response.body)
}

export const redirect = (location: string) => new Response(null, { status: 302, headers: { location } })

/** Checks an authorization request and sends the customer back to the app with a code. */
export const grantCode = (received: RouteRequest, state: SandboxState, customerId: string) =>
  serve(received, state, (server, request, response) =>
    server.authorize(request, response, { authenticateHandler: { handle: () => ({ id: customerId }) } }),
  )

/** Trades a code, once, for a token. The app has no secret, so only the PKCE verifier can show that it asked. */
export const exchangeCode = (received: RouteRequest, state: SandboxState) =>
  serve(received, state, (server, request, response) => server.token(request, response))
