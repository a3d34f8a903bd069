/*
 * Builds the customer record that the address scenes read. It starts from the host's record and,
 * while order details are being changed, swaps in the held selections and the held address write.
 * Other fields stay the host's.
 */
import { useEffect, useEffectEvent } from 'react'
import type { CustomerRecord, CustomerSource } from '../contexts/AddressCustomerContext'
import { useModalNavigation } from '../contexts/AddressNavigationContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import { useHeldOrderWrites } from './useHeldOrderWrites'
import { useHostHook } from './useHostHook'

export type HostCustomerSource = { useSourceCustomer: () => CustomerRecord }

/** A change can begin before the running order's store has loaded. */
function useHoldLateStore({ serviceMethod, selectedStore }: CustomerRecord) {
  const { tempStateChangeOrderDetails: held, setTempStateChangeOrderDetails: hold } =
    useChangeOrderDetailsComponent()

  const holdStore = useEffectEvent(() => {
    // Only fills a gap: a store already held for this method is kept.
    if (!held || !serviceMethod || held[serviceMethod].selectedStore || !selectedStore) return
    hold({ [serviceMethod]: { selectedStore } })
  })
  // Edits to the selections do not run this again, since the event reads them without being a
  // dependency.
  useEffect(() => holdStore(), [selectedStore])
}

/** The host's customer record, which shows the held selections while order details are being changed. */
export function useModalSheetCustomerProvider(host: HostCustomerSource): CustomerSource {
  const source = useHostHook(host.useSourceCustomer)
  const held = useChangeOrderDetailsComponent()
  const heldWrites = useHeldOrderWrites()
  useHoldLateStore(source)
  const { isProcessingChangeOrderDetails } = useModalNavigation()

  const { serviceMethod, selectedStore, selectedDeliveryAddress, selectedOrderTime } =
    isProcessingChangeOrderDetails ? held : source
  const addDeliveryAddress = isProcessingChangeOrderDetails
    ? heldWrites.addCustomerAddressToOrder
    : source.addDeliveryAddress

  // `selectedStoreNo` is derived here so that it matches the store shown. `runningDeliveryAddress`
  // reads `source`, and so keeps the running order's address while another one is held.
  const customer: CustomerRecord = {
    ...source,
    addDeliveryAddress,
    serviceMethod,
    selectedStore,
    selectedStoreNo: selectedStore?.storeNo,
    selectedDeliveryAddress,
    selectedOrderTime,
    runningDeliveryAddress: source.serviceMethod === 'Delivery' ? source.selectedDeliveryAddress : undefined,
  }
  return { useCustomer: () => customer }
}
