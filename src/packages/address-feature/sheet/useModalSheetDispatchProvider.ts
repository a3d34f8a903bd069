import useLatestCallback from 'use-latest-callback'
import type { DispatchSource, OrderWrites } from '../contexts/AddressDispatchContext'
import { useModalNavigation } from '../contexts/AddressNavigationContext'
import { useHeldOrderWrites } from './useHeldOrderWrites'
import { useHostHook } from './useHostHook'

/** The host's order writes, which go to the held selections while order details are being changed. */
export function useModalSheetDispatchProvider(host: DispatchSource): DispatchSource {
  const source = useHostHook(host.useSourceDispatch)
  const held = useHeldOrderWrites()
  const { isProcessingChangeOrderDetails } = useModalNavigation()
  const target = isProcessingChangeOrderDetails ? held : source

  // A write that follows a request goes where writes go by then, not where they went when it was sent.
  const writes: OrderWrites = {
    restartOrder: useLatestCallback(source.restartOrder),
    reloadStore: useLatestCallback(source.reloadStore),
    resetCurrentStore: useLatestCallback(target.resetCurrentStore),
    resetAutoCompleteScenario: useLatestCallback(target.resetAutoCompleteScenario),
    setServiceMethod: useLatestCallback(target.setServiceMethod),
    addCustomerAddressToOrder: useLatestCallback(target.addCustomerAddressToOrder),
    setStore: useLatestCallback(target.setStore),
    setPickupLocation: useLatestCallback(target.setPickupLocation),
    setOrderTime: useLatestCallback(target.setOrderTime),
    startOrder: useLatestCallback(target.startOrder),
  }
  return { useSourceDispatch: () => writes }
}
