import { createContext, use } from 'react'

export type Authentication = {
  /** The customer token while a session runs, else empty. */
  accessToken: string
  login: () => Promise<void>
  register: () => Promise<void>
  logout: () => Promise<void>
  updatePassword: () => Promise<void>
  deleteAccount: (options: { onComplete?: () => void }) => Promise<void>
}

const doNothing = () => Promise.resolve()

export const AuthenticationContext = createContext<Authentication>({
  accessToken: '',
  login: doNothing,
  register: doNothing,
  logout: doNothing,
  updatePassword: doNothing,
  deleteAccount: doNothing,
})

export function useAuthentication(): Authentication {
  return use(AuthenticationContext)
}
