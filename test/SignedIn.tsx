import type { ReactNode } from 'react'
import { AuthenticationContext, useAuthentication } from '#/services/customer/AuthenticationContext'
import { CustomerAuthContext, LOGGED_OUT } from '#/services/customer/CustomerAuthContext'

type Props = { token: string; isLoggedIn?: boolean; children: ReactNode }

/** Shows its children a customer who holds this access token, or by default nobody when it is empty. */
export function SignedIn({ token, isLoggedIn = token !== '', children }: Props) {
  const authentication = useAuthentication()

  return (
    <CustomerAuthContext value={{ ...LOGGED_OUT, isLoggedIn }}>
      <AuthenticationContext value={{ ...authentication, accessToken: token }}>
        {children}
      </AuthenticationContext>
    </CustomerAuthContext>
  )
}
