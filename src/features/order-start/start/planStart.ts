import type { OrderingTimeSlots, TimeSlotAvailability } from '#/packages/address-feature/core/orderRecords'

export const ASAP = 'ASAP'

export type Slot = Partial<TimeSlotAvailability>
export type StoreStatus = Pick<OrderingTimeSlots, 'currentStoreStatus' | 'currentStoreDivertToStoreNo'>

/** When the order is for, and the store that takes it instead when its own is diverted at that time. */
export function planStart(slot?: Slot | null, storeStatus?: StoreStatus | null) {
  const status = slot?.timeSlotStatus ?? storeStatus?.currentStoreStatus
  const storeNo = slot?.timeSlotDivertToStoreNo ?? storeStatus?.currentStoreDivertToStoreNo
  return {
    time: slot?.slotTime || ASAP,
    divertToStoreNo: status === 'ServiceMethodDiverted' && storeNo ? storeNo : undefined,
  }
}
