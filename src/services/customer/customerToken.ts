import { jwtDecode } from 'jwt-decode'
import * as v from 'valibot'
import { secureStorage } from '#/platform/secure-storage'
import { errorMessage } from '#/services/errors/errorMessage'

const TOKEN_KEY = 'customerToken'

const claimsSchema = v.object({ customerId: v.pipe(v.string(), v.nonEmpty()), exp: v.number() })

export type TokenClaims = {
  customerId: string
  /** Seconds since the epoch. */
  expiryTime: number
}

export type TokenCheck =
  | { isAuthenticated: true; customerId: string; token: string; message?: undefined }
  | { isAuthenticated: false; customerId: ''; message?: string }

/** The stored token, or null. Rejects when the secure storage cannot be read. */
export function getCustomerToken(): Promise<string | null> {
  return secureStorage.loadString(TOKEN_KEY)
}

export function setCustomerToken(token: string): Promise<void> {
  return secureStorage.saveString(TOKEN_KEY, token)
}

export function resetCustomerToken(): Promise<void> {
  return secureStorage.remove(TOKEN_KEY)
}

/** Reads a token's claims; the signature is the backend's to check. Throws when they are not a customer's. */
export function decodeToken(token: string): TokenClaims {
  try {
    const { customerId, exp } = v.parse(claimsSchema, jwtDecode(token))
    return { customerId, expiryTime: exp }
  } catch {
    // The decoder's own message can quote the token, and messages end up in telemetry.
    throw new Error('The customer token is unreadable')
  }
}

export function isExpired(expiryTime: number): boolean {
  return expiryTime * 1000 <= Date.now()
}

export async function getCustomerId(): Promise<string | undefined> {
  const token = await getCustomerToken()
  return token ? decodeToken(token).customerId : undefined
}

/** Whether a readable, unexpired token is stored. Having none is ordinary, so it comes without a message. */
export async function validateTokenAndGetCustomerId(): Promise<TokenCheck> {
  try {
    const token = await getCustomerToken()
    if (!token) return { isAuthenticated: false, customerId: '' }

    const { customerId, expiryTime } = decodeToken(token)
    return isExpired(expiryTime)
      ? { isAuthenticated: false, customerId: '', message: 'The customer token has expired' }
      : { isAuthenticated: true, customerId, token }
  } catch (error) {
    return { isAuthenticated: false, customerId: '', message: errorMessage(error) }
  }
}
