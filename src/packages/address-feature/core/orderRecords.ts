import type {
  ServiceMethodEnum,
  StoresAlternativeStoresQuery,
  TimedOrderSlotsQuery,
} from '#/graphql/generated/types'
import type { Address } from './address'

export type ServiceMethod = ServiceMethodEnum

/** ISO 8601 with the store's offset; null or absent for as soon as possible. */
export type OrderTime = string | null | undefined

type FixedTimes = NonNullable<TimedOrderSlotsQuery['orderingTimeSlots']>
type FixedDay = FixedTimes['dayOfTradeTimeSlots'][number]
type FixedSlot = FixedDay['timeSlotAvailabilities'][number]

/** Calculated ordering times know nothing of these. */
type FixedOnly = 'currentStoreDivertToStoreNo' | 'nextOpenDateTime' | 'leadTime'

export type TimeSlotAvailability = Pick<FixedSlot, 'slotTime' | 'timeSlotStatus'> &
  Partial<FixedSlot> & {
    /** The store that serves the slot; only calculated slots name one. */
    storeNo?: number
  }

export type DayOfTradeTimeSlots = Omit<FixedDay, 'timeSlotAvailabilities'> & {
  timeSlotAvailabilities: TimeSlotAvailability[]
}

/** A store's status now and its trading days, the current one first. */
export type OrderingTimeSlots = Omit<FixedTimes, FixedOnly | 'dayOfTradeTimeSlots'> &
  Partial<Pick<FixedTimes, FixedOnly>> & { dayOfTradeTimeSlots: DayOfTradeTimeSlots[] }

export type AlternativeStore = NonNullable<
  NonNullable<StoresAlternativeStoresQuery['storeAlternativeStores']>['stores']
>[number]

/** The last pickup store and the last delivery address side by side, and which of them was used last. */
export type LastOrderDetails = {
  lastServiceMethod?: ServiceMethod
  storeNo?: number
  deliveryAddress?: Address
  lastOrderId?: string
}
