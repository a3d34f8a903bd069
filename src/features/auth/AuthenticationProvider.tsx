import { useEffect, useState, type PropsWithChildren } from 'react'
import { alerts } from '#/platform/alerts'
import { AuthenticationContext, type Authentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { validateTokenAndGetCustomerId } from '#/services/customer/customerToken'
import { translator } from '#/services/language/translator'
import { useAppSelector } from '#/state/hooks'
import { selectCustomerId } from '#/state/selectors/customerSelectors'
import { passwordUpdated } from './identity-provider/passwordUpdated'
import { useIdentityEvent } from './identity-provider/useIdentityEvent'
import { useSignOut } from './useSignOut'

// With the account gone the provider has no session left, and comes back without the request's state.
const ACCOUNT_DELETED = /State mismatch|Response state param did not match request state/

const PAUSE_AFTER_FAILURE_MS = 1000

function showPasswordAlreadyUpdated() {
  const message = translator.t(
    'login:PasswordAlreadyUpdatedError',
    'Your password has already been successfully updated. Please logout before resetting your password again.',
  )
  alerts.show('', message, [{ text: translator.t('login:OK') }])
}

function useAccessToken() {
  const customerId = useAppSelector(selectCustomerId)
  // The same customer can sign in again over their session, which brings a new token.
  const signIns = useAppSelector((state) => state.sessionReducer.signIns)
  const [token, setToken] = useState('')

  useEffect(() => {
    if (!customerId) return
    let isCurrent = true
    let timer: ReturnType<typeof setTimeout> | undefined
    async function read() {
      const check = await validateTokenAndGetCustomerId()
      if (!isCurrent) return
      if (check.isAuthenticated) setToken(check.token)
      // A keychain can fail once, and the checkout waits for the token.
      else timer = setTimeout(() => void read(), PAUSE_AFTER_FAILURE_MS)
    }
    void read()
    return () => {
      isCurrent = false
      clearTimeout(timer)
      setToken('')
    }
  }, [customerId, signIns])

  return customerId ? token : ''
}

/** The account's operations. All but signing out run on the identity provider's pages. */
export function AuthenticationProvider({ children }: PropsWithChildren) {
  const { isLoggedIn } = useCustomerAuth()
  const accessToken = useAccessToken()
  const runEvent = useIdentityEvent()
  const { signOut, signOutLocally } = useSignOut()

  // Each session allows one change, and so does each launch.
  useEffect(() => void passwordUpdated.set(false), [isLoggedIn])

  const authentication: Authentication = {
    accessToken,
    login: async () => void (await runEvent('login')),
    register: async () => void (await runEvent('register')),
    logout: signOut,

    updatePassword: async () => {
      if (await passwordUpdated.get()) return showPasswordAlreadyUpdated()
      const { isSuccess } = await runEvent('updatePassword')
      if (isSuccess) await passwordUpdated.set(true)
    },

    deleteAccount: async ({ onComplete }) => {
      const outcome = await runEvent('deleteAccount')
      const error = outcome.isSuccess ? undefined : outcome.error
      if (!(error instanceof Error && ACCOUNT_DELETED.test(error.message))) return
      onComplete?.()
      signOutLocally()
    },
  }
  return <AuthenticationContext value={authentication}>{children}</AuthenticationContext>
}
