import { isAuthState } from '#/services/customer/AuthConstants'
import { useSignIn } from './useSignIn'

export function useNavigateToAuth() {
  const signIn = useSignIn()

  /** Starts the sign-in or registration that a page asks for. Gives whether it asked for either. */
  function handleNavigateToAuth(initState: string, redirectFrom?: string, orderId?: string): boolean {
    if (!isAuthState(initState)) return false
    signIn({ orderId, redirectFrom, initState })
    return true
  }

  return { handleNavigateToAuth }
}
