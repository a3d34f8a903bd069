import type { OrderingTimeSlots, OrderTime, TimeSlotAvailability } from '../core/orderRecords'
import { readStoreTime } from './readStoreTime'

const HOUR_MS = 3_600_000

const wallClock = (iso: string) => readStoreTime(iso).setZone('utc', { keepLocalTime: true }).toMillis()

/** The slot that shows the same date and time on the clock, even at a store in another zone. */
export function findTimeSlotForOrderTime(
  openingHours: OrderingTimeSlots | undefined,
  orderTime: OrderTime,
): TimeSlotAvailability | undefined {
  if (!openingHours || !orderTime) return undefined
  const time = wallClock(orderTime)

  return (
    openingHours.dayOfTradeTimeSlots
      // A trading day may run until six the next morning.
      .filter(({ dayOfTrade }) => Math.abs(wallClock(dayOfTrade) + 6 * HOUR_MS - time) < 24 * HOUR_MS)
      .flatMap((day) => day.timeSlotAvailabilities)
      .find(({ slotTime }) => slotTime && wallClock(slotTime) === time)
  )
}
