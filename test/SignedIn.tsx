import type { ReactNode } from 'react'
import { AuthenticationContext, useAuthentication } from '#/services/customer/AuthenticationContext'
import { CustomerAuthContext, LOGGED_OUT } from '#/services/customer/CustomerAuthContext'

type Props = { token: string; children: ReactNode }

/** Shows its children a customer who holds this access token, or nobody when it is empty. */
export function SignedIn({ token, children }: Props) {
  const authentication = useAuthentication()

  return (
    <CustomerAuthContext value={{ ...LOGGED_OUT, isLoggedIn: token !== '' }}>
      <AuthenticationContext value={{ ...authentication, accessToken: token }}>
        {children}
      </AuthenticationContext>
    </CustomerAuthContext>
  )
}
