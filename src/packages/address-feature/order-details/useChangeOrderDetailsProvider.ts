/*
 * Holds the order details that a customer is changing, one set for pickup and one for delivery,
 * and merges each partial update into them. The store and time that it hands out belong to the
 * chosen method, or to pickup while none is chosen. Each update builds on the latest selections,
 * so two in a row both count.
 */
import { useState } from 'react'
import type {
  ChangeOrderDetails,
  MethodSelections,
  OrderSelections,
} from '../contexts/ChangeOrderDetailsContext'

const NOTHING_HELD: OrderSelections = { Pickup: {}, Delivery: {} }

/**
 * A missing or undefined store keeps the held one. A time is cleared by passing selectedOrderTime
 * as undefined, and kept by leaving the key out.
 */
function mergeMethod(held: MethodSelections, update: MethodSelections = {}): MethodSelections {
  return {
    selectedStore: update.selectedStore ?? held.selectedStore,
    selectedOrderTime: 'selectedOrderTime' in update ? update.selectedOrderTime : held.selectedOrderTime,
  }
}

function mergeSelections(held: OrderSelections, update?: Partial<OrderSelections>): OrderSelections {
  // A call without an update clears both methods.
  if (!update) return NOTHING_HELD

  // For pickup the merged store and time are spread last, so that an undefined store in the update
  // cannot wipe the held one.
  return {
    Pickup: { ...held.Pickup, ...update.Pickup, ...mergeMethod(held.Pickup, update.Pickup) },
    Delivery: {
      ...mergeMethod(held.Delivery, update.Delivery),
      selectedDeliveryAddress:
        update.Delivery?.selectedDeliveryAddress ?? held.Delivery.selectedDeliveryAddress,
    },
    selectedServiceMethod: update.selectedServiceMethod || held.selectedServiceMethod,
  }
}

export function useChangeOrderDetailsProvider(): ChangeOrderDetails {
  const [held, setHeld] = useState(NOTHING_HELD)
  const setTempStateChangeOrderDetails = (update?: Partial<OrderSelections>) =>
    setHeld((selections) => mergeSelections(selections, update))
  const { selectedStore, selectedOrderTime } = held[held.selectedServiceMethod ?? 'Pickup']
  const { selectedDeliveryAddress } = held.Delivery

  return {
    tempStateChangeOrderDetails: held.Pickup.selectedStore || selectedDeliveryAddress ? held : undefined,
    setTempStateChangeOrderDetails,
    serviceMethod: held.selectedServiceMethod,
    selectedDeliveryAddress,
    selectedStore,
    selectedOrderTime,
  }
}
