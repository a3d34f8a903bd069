import type { ApolloLink } from '@apollo/client'
import { SetContextLink } from '@apollo/client/link/context'
import * as v from 'valibot'
import { randomUuid } from '#/platform/uuid'
import { getValidBearerToken } from '../getValidBearerToken'

/** Who is asking, as every request tells the backend. */
export type RequestIdentity = {
  application: string
  /** The operating system's version. */
  applicationVersion: string | number
  /** The app's version. */
  version: string
  language: string
  countryCode: string
  sessionID: string
  environment: string
}

const headersSchema = v.optional(v.record(v.string(), v.string()))

export function identityHeaders(identity: RequestIdentity) {
  return {
    'qor-correlationid': randomUuid(),
    'qor-application': identity.application,
    'qor-application-version': String(identity.applicationVersion),
    'qor-version': identity.version,
    'qor-language': identity.language,
    'qor-country': identity.countryCode,
    'qor-sessionid': identity.sessionID,
    'qor-env': identity.environment,
  }
}

export function headerMiddleware(identity: RequestIdentity, onTokenExpired: () => void): ApolloLink {
  return new SetContextLink(async (context) => {
    const headers = v.parse(headersSchema, context.headers)
    const authorization = await getValidBearerToken(onTokenExpired)
    return {
      headers: {
        ...(authorization && { authorization }),
        ...headers,
        ...identityHeaders(identity),
      },
    }
  })
}
