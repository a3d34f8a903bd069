import { screen } from '@testing-library/react-native'
import { useState, type PropsWithChildren, type ReactNode } from 'react'
import { View } from 'react-native'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { setCustomerToken } from '#/services/customer/customerToken'
import type { Sandbox } from '../sandbox/createSandbox'
import { renderInApp } from './renderInApp'

type Options = Parameters<typeof renderInApp>[1] & { customerId?: string }

/** A `prepare` step: the app starts with this customer's token stored, and signs them in a moment later. */
export function signedInAs(customerId = 'customer-mia') {
  return ({ sandbox }: { sandbox: Sandbox }) => setCustomerToken(sandbox.tokenFor(customerId))
}

function OnceSignedIn({ children }: PropsWithChildren) {
  const { accessToken } = useAuthentication()
  const [hasSignedIn, setHasSignedIn] = useState(false)
  if (accessToken && !hasSignedIn) setHasSignedIn(true)
  return hasSignedIn && <View testID="signed-in">{children}</View>
}

/** Like `renderInApp`, but the subject is drawn once the real providers have signed a sandbox customer in. */
export async function renderSignedIn(subject: ReactNode, { customerId, prepare, ...options }: Options = {}) {
  const app = await renderInApp(<OnceSignedIn>{subject}</OnceSignedIn>, {
    ...options,
    async prepare(prepared) {
      await signedInAs(customerId)(prepared)
      await prepare?.(prepared)
    },
  })
  await screen.findByTestId('signed-in', { includeHiddenElements: true })
  return { ...app, rerender: (content: ReactNode) => app.rerender(<OnceSignedIn>{content}</OnceSignedIn>) }
}
