/*
 * Nests the address package's context providers around `children`, in an order that decides which
 * value each reader meets. React gives a consumer the nearest provider above it, so what
 * `ModalSheetProvider` draws reads the modal providers outside it, while `children` come under the
 * three screen providers first. Navigation, customer data and order writes enter as hooks rather
 * than as values. The hooks live in the `adapters` folder, which ties them to the app's store,
 * flags and routes.
 */
import type { PropsWithChildren } from 'react'
import { BatchAddressProvider } from '#/features/order-start/addresses/BatchAddressProvider'
import { ChangeOrderDetailsProvider } from '#/packages/address-feature/order-details/ChangeOrderDetailsProvider'
import { AddressModalCustomerProvider } from '#/packages/address-feature/sheet/AddressModalCustomerProvider'
import { AddressModalDispatchProvider } from '#/packages/address-feature/sheet/AddressModalDispatchProvider'
import { AddressModalNavigationProvider } from '#/packages/address-feature/sheet/AddressModalNavigationProvider'
import { ModalSheetProvider } from '#/packages/address-feature/sheet/ModalSheetProvider'
import { useAddressProviderCustomer } from './adapters/useAddressProviderCustomer'
import { useAddressProviderDispatch } from './adapters/useAddressProviderDispatch'
import { useAddressProviderNavigation } from './adapters/useAddressProviderNavigation'
import { AddressModalLocationServicesProvider } from './providers/AddressModalLocationServicesProvider'
import { AddressProvider } from './providers/AddressProvider'
import {
  AddressDispatchProvider,
  AddressLocationServicesProvider,
  AddressNavigationProvider,
} from './providers/screenProviders'
import { SceneErrorBoundary } from './SceneErrorBoundary'

/**
 * These objects are made once, outside the component, so every render passes the same `props`
 * references and the same hooks. A hook must not be swapped for another between renders, since
 * React matches hook state by call order.
 */
const PAGE_NAVIGATION = { usePageNavigation: useAddressProviderNavigation }
const CUSTOMER = { useSourceCustomer: useAddressProviderCustomer }
const DISPATCH = { useSourceDispatch: useAddressProviderDispatch }

/**
 * Hosts the address package. Its sheet sees the values above `ModalSheetProvider`; the three providers
 * below it give the app's screens routes in place of scenes, and writes that always reach the order.
 */
export function AddressProviders({ children }: PropsWithChildren) {
  // Lifting a screen provider above `ModalSheetProvider` would put it in reach of the sheet's
  // scenes as well. The boundary goes in as a component, which leaves the sheet to place it.
  return (
    <ChangeOrderDetailsProvider>
      <BatchAddressProvider>
        <AddressProvider>
          <AddressModalNavigationProvider props={PAGE_NAVIGATION}>
            <AddressModalCustomerProvider props={CUSTOMER}>
              <AddressModalDispatchProvider props={DISPATCH}>
                <AddressModalLocationServicesProvider>
                  <ModalSheetProvider SceneBoundary={SceneErrorBoundary}>
                    <AddressNavigationProvider>
                      <AddressDispatchProvider>
                        <AddressLocationServicesProvider>{children}</AddressLocationServicesProvider>
                      </AddressDispatchProvider>
                    </AddressNavigationProvider>
                  </ModalSheetProvider>
                </AddressModalLocationServicesProvider>
              </AddressModalDispatchProvider>
            </AddressModalCustomerProvider>
          </AddressModalNavigationProvider>
        </AddressProvider>
      </BatchAddressProvider>
    </ChangeOrderDetailsProvider>
  )
}
