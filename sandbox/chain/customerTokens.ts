import { jwtDecode } from 'jwt-decode'
import type { Customer } from '../data/customers'
import type { SandboxState } from '../state'

const LIFETIME_SECONDS = 24 * 60 * 60

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')

/** An unsigned token: the sandbox's customers are made up and have nothing to protect. */
export function issueToken(state: SandboxState, customerId: string): string {
  // The app judges expiry by the device's clock, which need not agree with ours.
  const exp = Math.floor(Math.max(state.clock(), Date.now()) / 1000) + LIFETIME_SECONDS
  return `${encode({ alg: 'none', typ: 'JWT' })}.${encode({ sub: customerId, customerId, exp })}.`
}

/** The customer whom a request's bearer token names. */
export function customerOf(
  state: SandboxState,
  { authorization = '' }: Record<string, string>,
): Customer | undefined {
  try {
    const { customerId } = jwtDecode<{ customerId?: string }>(authorization.replace(/^bearer /i, ''))
    return state.data.customers.find(({ id }) => id === customerId)
  } catch {
    return undefined
  }
}
