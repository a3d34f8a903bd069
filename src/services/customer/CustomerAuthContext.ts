import noop from 'lodash/noop'
import { createContext, use } from 'react'
import type { CustomerDetailsQuery } from '#/graphql/generated/types'

export type Customer = NonNullable<CustomerDetailsQuery['customer']>

export type CustomerDetails = {
  customer?: Customer | null
}

export type CustomerAuth = {
  /** Whether a session runs. */
  isLoggedIn: boolean
  /** Null until the session's customer has been loaded, which an outage can put off for long. */
  authenticatedUser: Customer | null
  /** True while a stored token's customer is being looked up: at start, and again after each failure. */
  isVerifyingAuthStatus: boolean
  setCustomerDetails: (details: CustomerDetails | null) => void
  /** Reads the signed-in customer again, whose points an order has changed. */
  refreshCustomer: () => Promise<void>
}

export const LOGGED_OUT: CustomerAuth = {
  isLoggedIn: false,
  authenticatedUser: null,
  isVerifyingAuthStatus: false,
  setCustomerDetails: noop,
  refreshCustomer: () => Promise.resolve(),
}

export const CustomerAuthContext = createContext(LOGGED_OUT)

export function useCustomerAuth(): CustomerAuth {
  return use(CustomerAuthContext)
}
