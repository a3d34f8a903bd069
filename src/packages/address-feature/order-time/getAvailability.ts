import type { OrderingTimeSlots, OrderTime } from '../core/orderRecords'
import { findTimeSlotForOrderTime } from './findTimeSlotForOrderTime'
import { takesOrders } from './takesOrders'

/** Whether the store takes an order at this time, and the slot that it would be for. Without a time it is for now. */
export function getAvailability(openingHours: OrderingTimeSlots | undefined, orderTime: OrderTime) {
  const slot = findTimeSlotForOrderTime(openingHours, orderTime)
  const status = orderTime ? slot?.timeSlotStatus : openingHours?.currentStoreStatus
  return { slot, isAvailable: takesOrders(status) }
}
