import { randomUUID } from 'node:crypto'
import * as v from 'valibot'
import type { Customer } from '../data/customers'
import type { SandboxState } from '../state'
import { customerOf, issueToken } from './customerTokens'
import { cookieCustomerId } from './siteCookie'

// The sandbox keeps no passwords: its customers are made up, so any password signs one in.

export const registration = v.object({
  name: v.string(),
  email: v.pipe(v.string(), v.email()),
  phoneNumber: v.optional(v.string()),
  joinsRewards: v.optional(v.string()),
})

type Outcome = { customer: Customer; problem?: undefined } | { customer?: undefined; problem: string }

const findByEmail = (state: SandboxState, email: string) =>
  state.data.customers.find((customer) => customer.email?.toLowerCase() === email.trim().toLowerCase())

export function signIn(state: SandboxState, email: string): Outcome {
  const customer = findByEmail(state, email)
  return customer ? { customer } : { problem: 'We have no account with that email address.' }
}

export function register(
  state: SandboxState,
  { joinsRewards, ...contact }: v.InferOutput<typeof registration>,
): Outcome {
  if (findByEmail(state, contact.email)) return { problem: 'That email address already has an account.' }

  const customer: Customer = {
    ...contact,
    id: `customer-${randomUUID()}`,
    termsAndConditionsAccepted: true,
    storeNos: [],
    addresses: [],
    vouchers: [],
    ...(joinsRewards && { points: 0 }),
  }
  state.data.customers.push(customer)
  return { customer }
}

export function deleteAccount(state: SandboxState, customerId: string | undefined): void {
  state.data.customers = state.data.customers.filter(({ id }) => id !== customerId)
}

export function grantToken(state: SandboxState, customerId: string): string {
  const token = issueToken(state, customerId)
  // Two tokens of one second read the same.
  state.revokedTokens.delete(token)
  return token
}

/** Who is on the ordering site: the holder of the token that the app handed over, else whoever logged in there. */
export function siteCustomer(
  state: SandboxState,
  headers: Record<string, string>,
  token: string | undefined,
): Customer | undefined {
  if (!token) return state.data.customers.find(({ id }) => id === cookieCustomerId(headers))
  return state.revokedTokens.has(token) ? undefined : customerOf(state, { authorization: token })
}
