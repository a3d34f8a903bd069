/*
 * Gives screens the customer's login state, with a missing user as undefined, never null.
 */
import { useCustomerAuth } from './CustomerAuthContext'

export function useCustomerDetails() {
  const { isLoggedIn, authenticatedUser, isVerifyingAuthStatus } = useCustomerAuth()
  return { isLoggedIn, customer: authenticatedUser ?? undefined, customerIsLoading: isVerifyingAuthStatus }
}
