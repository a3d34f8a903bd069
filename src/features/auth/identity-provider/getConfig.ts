import type { OAuthProvider, OAuthRequest } from '#/platform/oauth/types'
import { settings } from '#/platform/settings'

export const OAUTH_REDIRECT_URL = 'vantaros.auth://oauth2'

const EVENT_PARAMETERS = {
  login: { action: 'login', prompt: 'login' },
  register: { action: 'register', prompt: 'login' },
  updatePassword: { acr_values: 'qorupdatepassword' },
  deleteAccount: { acr_values: 'qordeleteuserglobal' },
}

export type IdentityEvent = keyof typeof EVENT_PARAMETERS

type Inputs = {
  event: IdentityEvent
  locale: string
  COUNTRY: string
  application: string
  orderId: string
  version: string
  /** The provider's base address, which ends in a slash. */
  issuer: string
}

export function getProvider(issuer: string): OAuthProvider {
  return {
    issuer: `${issuer}am/oauth2/alpha`,
    clientId: settings.OAUTH_CLIENT_ID,
    connectionTimeoutSeconds: 5000,
  }
}

export function getConfig({
  event,
  locale,
  COUNTRY,
  application,
  orderId,
  version,
  issuer,
}: Inputs): OAuthRequest {
  return {
    ...getProvider(issuer),
    redirectUrl: OAUTH_REDIRECT_URL,
    scopes: ['openid', 'profile', 'me.read'],
    additionalParameters: {
      locale,
      orderId,
      application,
      market: COUNTRY,
      appVersion: version,
      ...EVENT_PARAMETERS[event],
    },
  }
}
