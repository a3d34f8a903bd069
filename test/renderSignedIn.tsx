/*
 * Starts the app in a customer's session and holds the subject back until the providers report
 * both a login and an access token. The session is prepared before the first draw, and a gate
 * around the subject then watches the two contexts. The returned promise settles once that gate
 * has opened.
 */
import { screen } from '@testing-library/react-native'
import { useState, type PropsWithChildren, type ReactNode } from 'react'
import { View } from 'react-native'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { setCustomerToken } from '#/services/customer/customerToken'
import { rootActions } from '#/state/rootActions'
import { renderInApp } from './renderInApp'

type Options = Parameters<typeof renderInApp>[1] & { customerId?: string }

/** A `prepare` step: the app starts in this customer's session, and loads them a moment later. */
export function signedInAs(customerId = 'customer-mia'): NonNullable<Options['prepare']> {
  return async ({ store, sandbox }) => {
    store.dispatch(rootActions.migrateLogin(customerId))
    await setCustomerToken(sandbox.tokenFor(customerId))
  }
}

function OnceSignedIn({ children }: PropsWithChildren) {
  const { accessToken } = useAuthentication()
  const { isLoggedIn } = useCustomerAuth()
  const [hasSignedIn, setHasSignedIn] = useState(false)
  // Set during render, which React allows for a component's own state; the last condition stops it
  // from looping. Nothing resets it, so the subject stays mounted if the token or the login later
  // goes away.
  if (isLoggedIn && accessToken && !hasSignedIn) setHasSignedIn(true)
  return hasSignedIn && <View testID="signed-in">{children}</View>
}

/** Like `renderInApp`, but the subject is drawn once the real providers have signed a sandbox customer in. */
export async function renderSignedIn(subject: ReactNode, { customerId, prepare, ...options }: Options = {}) {
  const app = await renderInApp(<OnceSignedIn>{subject}</OnceSignedIn>, {
    ...options,
    async prepare(prepared) {
      // The session comes first, so the caller's own step can build on it or change it.
      await signedInAs(customerId)(prepared)
      await prepare?.(prepared)
    },
  })
  await screen.findByTestId('signed-in', { includeHiddenElements: true })
  // Wrapped again so that React keeps the same gate, already open, and only its content changes.
  return { ...app, rerender: (content: ReactNode) => app.rerender(<OnceSignedIn>{content}</OnceSignedIn>) }
}
