/*
 * Fills the held selections in two passes. The first copies the method, store, address and time of
 * the running order, unless a method is already held. The second waits for a last order to load
 * and fills only the method that the customer is not using. Both go through the same merging
 * setter, so the second adds to the first.
 */
import { useEffect, useEffectEvent, useLayoutEffect } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import { useLastOrderFetchDelivery } from '../last-order/useLastOrderFetchDelivery'
import { useLastOrderFetchPickup } from '../last-order/useLastOrderFetchPickup'

/** Starts the held selections from the running order, and those of the other method from the last order. */
export function useSeedOrderDetails(): void {
  const { tempStateChangeOrderDetails: held, setTempStateChangeOrderDetails: hold } =
    useChangeOrderDetailsComponent()
  const { serviceMethod, selectedStore, selectedDeliveryAddress, selectedOrderTime, pickupLocationId } =
    useCustomer()
  const { deliveryDetails } = useLastOrderFetchDelivery()
  const { pickupDetails } = useLastOrderFetchPickup()

  const seed = useEffectEvent(() => {
    // The customer is back from editing one of the details.
    if (held?.selectedServiceMethod || !serviceMethod) return

    // Both methods get the running order's time, so a switch of method keeps it.
    const time = { selectedOrderTime }
    hold({
      selectedServiceMethod: serviceMethod,
      Delivery: serviceMethod === 'Delivery' ? { ...time, selectedStore, selectedDeliveryAddress } : time,
      Pickup: serviceMethod === 'Pickup' ? { ...time, selectedStore, locationId: pickupLocationId } : time,
    })
  })
  // A layout effect runs before the screen is painted, so the seeded details are in the first
  // frame that the customer sees.
  useLayoutEffect(() => seed(), [serviceMethod])

  // Runs when the details of a last order arrive. What is held is read at that moment and is no
  // dependency, so later edits do not start it again.
  const prefill = useEffectEvent(() => {
    if (serviceMethod === 'Pickup' && deliveryDetails && !held?.Delivery.selectedDeliveryAddress) {
      const { deliveryAddress, store } = deliveryDetails
      hold({ Delivery: { selectedDeliveryAddress: deliveryAddress, selectedStore: store } })
    }
    if (serviceMethod === 'Delivery' && pickupDetails && !held?.Pickup.selectedStore) {
      hold({ Pickup: { selectedStore: pickupDetails.store } })
    }
  })
  useEffect(() => prefill(), [deliveryDetails, pickupDetails])
}
