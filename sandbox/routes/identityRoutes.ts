import * as v from 'valibot'
import { deleteAccount, register, registration, signIn } from '../chain/accounts'
import { backToAppPage, journeyPage, type Journey } from '../identity/identityPages'
import {
  BROWSER_REDIRECT_PATH,
  CLIENT,
  exchangeCode,
  formOf,
  grantCode,
  redirect,
} from '../identity/oauthServer'
import { ORIGINS } from '../origins'
import type { SandboxState } from '../state'
import { json, type Route, type RouteRequest } from './route'

const origin = ORIGINS.identity
const REALM = '/am/oauth2/alpha'
const issuer = origin + REALM

function journeyOf({ url: { searchParams } }: RouteRequest): Journey {
  if (searchParams.get('acr_values') === 'qorupdatepassword') return 'updatePassword'
  if (searchParams.get('acr_values') === 'qordeleteuserglobal') return 'deleteAccount'
  return searchParams.get('action') === 'register' ? 'register' : 'login'
}

function showJourney(request: RouteRequest, state: SandboxState) {
  const email = state.data.customers.find(({ id }) => id === state.identityCustomerId)?.email
  return journeyPage(journeyOf(request), { email })
}

function finishJourney(request: RouteRequest, state: SandboxState) {
  const journey = journeyOf(request)
  const form = formOf(request)
  const { customer, problem } =
    journey === 'register' ? register(state, v.parse(registration, form)) : signIn(state, form.email ?? '')
  if (!customer) return journeyPage(journey, { email: form.email, problem })

  state.identityCustomerId = customer.id
  if (journey !== 'deleteAccount') return grantCode(request, state, customer.id)

  // Like the real provider, it comes back from a deletion with neither a code nor the request's state.
  const returnUrl = v.parse(v.picklist(CLIENT.redirectUris), request.url.searchParams.get('redirect_uri'))
  deleteAccount(state, customer.id)
  return redirect(returnUrl)
}

function revoke(request: RouteRequest, state: SandboxState) {
  const { token } = v.parse(v.object({ token: v.string(), client_id: v.literal(CLIENT.id) }), formOf(request))
  state.revokedTokens.add(token)
  return json({})
}

export const identityRoutes: Route[] = [
  {
    origin,
    path: `${REALM}/.well-known/openid-configuration`,
    handle: () =>
      json({
        issuer,
        authorization_endpoint: `${issuer}/authorize`,
        token_endpoint: `${issuer}/access_token`,
        revocation_endpoint: `${issuer}/token/revoke`,
        response_types_supported: ['code'],
        code_challenge_methods_supported: ['S256'],
      }),
  },
  { origin, path: `${REALM}/authorize`, handle: showJourney },
  { origin, method: 'POST', path: `${REALM}/authorize`, handle: finishJourney },
  { origin, method: 'POST', path: `${REALM}/access_token`, handle: exchangeCode },
  { origin, method: 'POST', path: `${REALM}/token/revoke`, handle: revoke },
  { origin, path: BROWSER_REDIRECT_PATH, handle: backToAppPage },
]
