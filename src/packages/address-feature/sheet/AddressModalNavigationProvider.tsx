/*
 * Keeps the sheet's scene history through its hook and shares it, together with the navigation
 * steps, with everything below in one context.
 */
import type { PropsWithChildren } from 'react'
import { AddressNavigationContext } from '../contexts/AddressNavigationContext'
import { type PageNavigationSource, useModalSheetNavigation } from './useModalSheetNavigation'

export function AddressModalNavigationProvider({
  props,
  children,
}: PropsWithChildren<{ props: PageNavigationSource }>) {
  const value = useModalSheetNavigation(props)
  return <AddressNavigationContext value={value}>{children}</AddressNavigationContext>
}
