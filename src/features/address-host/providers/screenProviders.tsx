/*
 * Wraps its children in one of three contexts of the address package, each holding an object with
 * a single hook: for navigation, for dispatch or for the current location. The three are separate
 * components, so a screen can mount just the ones it needs. As in AddressProvider, the hook runs
 * in the component that reads the context and not in the provider.
 */
import type { PropsWithChildren } from 'react'
import { AddressDispatchContext } from '#/packages/address-feature/contexts/AddressDispatchContext'
import { AddressLocationServicesContext } from '#/packages/address-feature/contexts/AddressLocationServicesContext'
import { AddressNavigationContext } from '#/packages/address-feature/contexts/AddressNavigationContext'
import { useCurrentLocationService } from '../adapters/locationAdapters'
import { useAddressProviderDispatch } from '../adapters/useAddressProviderDispatch'
import { useAddressProviderNavigation } from '../adapters/useAddressProviderNavigation'

/**
 * Constants of the module, because an object written inline in the JSX would be new on each render
 * and would re-render the readers of the context.
 */
const NAVIGATION = { useNavigation: useAddressProviderNavigation }
const DISPATCH = { useSourceDispatch: useAddressProviderDispatch }
const LOCATION = { useCurrentLocationService }

export function AddressNavigationProvider({ children }: PropsWithChildren) {
  return <AddressNavigationContext value={NAVIGATION}>{children}</AddressNavigationContext>
}

export function AddressDispatchProvider({ children }: PropsWithChildren) {
  return <AddressDispatchContext value={DISPATCH}>{children}</AddressDispatchContext>
}

/**
 * Fills the same context as AddressModalLocationServicesProvider, but with the plain hook instead
 * of the modal one; a reader gets whichever provider is nearest above it.
 */
export function AddressLocationServicesProvider({ children }: PropsWithChildren) {
  return <AddressLocationServicesContext value={LOCATION}>{children}</AddressLocationServicesContext>
}
