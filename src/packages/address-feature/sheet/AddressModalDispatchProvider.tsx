/*
 * Shares the order writes through context, after the hook has chosen between the host's own and
 * those for the held selections.
 */
import type { PropsWithChildren } from 'react'
import { AddressDispatchContext, type DispatchSource } from '../contexts/AddressDispatchContext'
import { useModalSheetDispatchProvider } from './useModalSheetDispatchProvider'

export function AddressModalDispatchProvider({
  props,
  children,
}: PropsWithChildren<{ props: DispatchSource }>) {
  const value = useModalSheetDispatchProvider(props)
  return <AddressDispatchContext value={value}>{children}</AddressDispatchContext>
}
