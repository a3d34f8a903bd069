/*
 * Builds the customer source from the host's `props` and puts it into context, so that everything
 * below reads the sheet's version of the record.
 */
import type { PropsWithChildren } from 'react'
import { AddressCustomerContext } from '../contexts/AddressCustomerContext'
import { type HostCustomerSource, useModalSheetCustomerProvider } from './useModalSheetCustomerProvider'

export function AddressModalCustomerProvider({
  props,
  children,
}: PropsWithChildren<{ props: HostCustomerSource }>) {
  const value = useModalSheetCustomerProvider(props)
  return <AddressCustomerContext value={value}>{children}</AddressCustomerContext>
}
