/*
 * Calls the hook in one place and shares its value, so that the components below work on the same
 * held details.
 */
import type { PropsWithChildren } from 'react'
import { ChangeOrderDetailsContext } from '../contexts/ChangeOrderDetailsContext'
import { useChangeOrderDetailsProvider } from './useChangeOrderDetailsProvider'

export function ChangeOrderDetailsProvider({ children }: PropsWithChildren) {
  const value = useChangeOrderDetailsProvider()
  return <ChangeOrderDetailsContext value={value}>{children}</ChangeOrderDetailsContext>
}
