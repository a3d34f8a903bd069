/*
 * Converts the answer of the ordering time calculation into the OrderingTimeSlots that the order
 * time components read.
 */
import type { CalculatePickupOrderingTimesQuery } from '#/graphql/generated/types'
import type { OrderingTimeSlots } from '../core/orderRecords'

export type CalculatedOrderingTimes = NonNullable<
  CalculatePickupOrderingTimesQuery['calculatePickupOrderingTimes']
>

/** Calculated times in the shape of fixed ones, so that nothing downstream sees the difference. */
export function toOrderingTimeSlots({ asap, dates }: CalculatedOrderingTimes): OrderingTimeSlots {
  // The status of a day is derived from its times: a date with two of them becomes Open, a date
  // with none Closed. An empty message becomes null. Each slot keeps its own store number, which
  // OrderLaterContainer uses to load the store that serves it.
  return {
    storeNo: asap.storeNo,
    currentStoreStatus: asap.status,
    currentStoreStatusMessage: asap.message?.value || null,
    currentStoreDateTime: asap.storeDateTime,
    closesInMinutes: asap.minutesTillClose,
    dayOfTradeTimeSlots: dates.map(({ tradeDate, times }) => ({
      dayOfTrade: tradeDate,
      tradingDayStatus: times.length > 0 ? 'Open' : 'Closed',
      timeSlotAvailabilities: times.map(({ timeSlot, status, storeNo }) => ({
        slotTime: timeSlot,
        timeSlotStatus: status,
        storeNo,
      })),
    })),
  }
}
