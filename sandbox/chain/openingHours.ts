/*
 * Works out when a store can take an order: its status at a given instant and the order times
 * offered for the coming days. The exported orderingTimeSlots turns the instant into the store's
 * local time once and hands that value to the helpers, so that status, countdown and slots agree
 * on the present. The store's condition, hours, delivery stop and diversion decide the answers,
 * and nothing is kept between calls.
 */
import range from 'lodash/range'
import { DateTime } from 'luxon'
import type { ServiceMethodEnum, StoreStatus, TimedOrderSlotsQuery } from '#/graphql/generated/types'
import { MARKETS } from '../data/markets'
import type { Store } from '../data/stores'

type OrderingTimeSlots = NonNullable<TimedOrderSlotsQuery['orderingTimeSlots']>
type TradingDay = OrderingTimeSlots['dayOfTradeTimeSlots'][number]

export const LEAD_MINUTES = { Delivery: 30, Pickup: 15 }
const SLOT_MINUTES = 15
const DAYS_AHEAD = 4
const CLOSING_SOON_MINUTES = 10
const BUSY_MINUTES = 90

export const storeTime = (store: Store, instant: number) =>
  DateTime.fromMillis(instant, { zone: MARKETS[store.address.market].timeZone })

/**
 * Cutting to the whole second lets suppressMilliseconds drop the fraction. An invalid time, for
 * which toISO gives null, becomes an empty string.
 */
export const toIso = (time: DateTime) => time.startOf('second').toISO({ suppressMilliseconds: true }) ?? ''

const neverCloses = ({ hours }: Store) => hours.closes - hours.opens === 24
const isClosedForToday = ({ condition }: Store) => condition === 'closedToday' || condition === 'closingSoon'
const refuses = (store: Store, method: ServiceMethodEnum) =>
  method === 'Delivery' && Boolean(store.otherStops)
const divertsTo = (store: Store, method: ServiceMethodEnum) =>
  (method === 'Delivery' && store.divertsTo) || null

/**
 * Null stands for a store that never closes. A store that closes at 22 has (22 - 21) * 60 - 52 = 8
 * minutes left at 21:52.
 */
function minutesUntilClosing(store: Store, now: DateTime): number | null {
  if (store.condition === 'closingSoon') return CLOSING_SOON_MINUTES
  return neverCloses(store) ? null : (store.hours.closes - now.hour) * 60 - now.minute
}

/**
 * The first match wins, so the order ranks the reasons: offline outranks a refused delivery, and
 * both outrank the hours. A diversion shows only when nothing else applies.
 */
function statusNow(store: Store, method: ServiceMethodEnum, now: DateTime): StoreStatus {
  const isWithinHours = now.hour >= store.hours.opens && now.hour < store.hours.closes
  if (store.isOffline) return 'ClosedNoOrderingAvailable'
  if (refuses(store, method)) return 'ServiceMethodUnavailable'
  if (store.condition === 'closingSoon') return 'ClosingSoonServiceMethodUnavailable'
  if (store.condition === 'closedToday' || !isWithinHours) return 'Closed'
  if (store.condition === 'busy') return 'Busy'
  if ((minutesUntilClosing(store, now) ?? Infinity) <= CLOSING_SOON_MINUTES) {
    return 'ClosingSoonServiceMethodUnavailable'
  }
  return divertsTo(store, method) ? 'ServiceMethodDiverted' : 'Available'
}

function tradingDay(store: Store, method: ServiceMethodEnum, now: DateTime, day: DateTime): TradingDay {
  // Delivery at 18:07 gives 18:37, so with slots on the quarter-hour the first one offered is
  // 18:45. A busy store marks the slots before 19:37 as Busy, which makes 19:45 the first
  // Available one.
  const earliest = now.plus({ minutes: LEAD_MINUTES[method] })
  const busyUntil = store.condition === 'busy' ? now.plus({ minutes: BUSY_MINUTES }) : now
  const divertTo = divertsTo(store, method)

  function slotStatus(time: DateTime) {
    if (refuses(store, method)) return 'ServiceMethodUnavailable'
    if (time < busyUntil) return 'Busy'
    return divertTo ? 'ServiceMethodDiverted' : 'Available'
  }

  // Stepping through real time gives the right slots on the days when the clocks change.
  const [opening, closing] = [day.set({ hour: store.hours.opens }), day.set({ hour: store.hours.closes })]
  // The end of the range is left out, so no slot falls on the closing time itself.
  const times = range(0, closing.diff(opening).as('minutes'), SLOT_MINUTES)
    .map((minutes) => opening.plus({ minutes }))
    .filter((time) => time >= earliest)

  return {
    dayOfTrade: day.toISODate() ?? '',
    tradingDayStatus: refuses(store, method) ? 'ServiceMethodUnavailable' : 'Open',
    timeSlotAvailabilities: times.map((time) => ({
      slotTime: toIso(time),
      timeSlotStatus: slotStatus(time),
      timeSlotDivertToStoreNo: divertTo,
    })),
  }
}

export function orderingTimeSlots(
  store: Store,
  method: ServiceMethodEnum,
  instant: number,
): OrderingTimeSlots {
  const now = storeTime(store, instant)
  const status = statusNow(store, method, now)
  const opensLaterToday = now.hour < store.hours.opens && !isClosedForToday(store)
  const nextOpening = now
    .startOf('day')
    .plus({ days: opensLaterToday ? 0 : 1 })
    .set({ hour: store.hours.opens })
  // Offsets count days from today: 0 to 4, or 1 to 4 when the store is shut for the day.
  const days = store.isOffline ? [] : range(isClosedForToday(store) ? 1 : 0, DAYS_AHEAD + 1)

  // The prefix 'Clos' also catches the closing-soon status, which therefore gets a next opening as
  // well as a countdown. 'Closed' does not match it, so the countdown is dropped just for the two
  // closed statuses. Days without a slot left are removed.
  return {
    storeNo: store.storeNo,
    currentStoreStatus: status,
    currentStoreStatusMessage: status === 'Busy' ? 'Our ovens are full right now.' : null,
    currentStoreDivertToStoreNo: divertsTo(store, method),
    currentStoreDateTime: toIso(now),
    nextOpenDateTime: status.startsWith('Clos') ? toIso(nextOpening) : null,
    closesInMinutes: status.startsWith('Closed') ? null : minutesUntilClosing(store, now),
    leadTime: LEAD_MINUTES[method],
    dayOfTradeTimeSlots: days
      .map((offset) => tradingDay(store, method, now, now.startOf('day').plus({ days: offset })))
      .filter((day) => day.timeSlotAvailabilities.length > 0),
  }
}
