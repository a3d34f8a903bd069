/*
 * Turns a store's opening hours into the short texts of a store card: its status with a colour
 * theme, a detail about today, the next opening and a note on the store type. Each text is worked
 * out separately and may be undefined, and the last function joins those that exist into one line.
 * Clock times and dates are read at the offset in the hours themselves, so the device's zone does
 * not shift them.
 */
import type { TFunction } from 'i18next'
import type { DayOfTradeTimeSlots, OrderingTimeSlots, ServiceMethod } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { SupportTextColor, type SupportTextColorName } from '../core/supportTextColor'
import { readStoreTime } from './readStoreTime'

type StatusTheme = 'open' | 'alert' | 'closingSoon' | 'closed'
type StoreStatusMessage = { value: string; theme: StatusTheme }

const DAY_SECONDS = 86_400

/**
 * The Record type makes a new theme fail to compile until it has a colour here.
 */
export const STATUS_COLORS: Record<StatusTheme, SupportTextColorName> = {
  open: SupportTextColor.Info,
  closingSoon: SupportTextColor.Info,
  alert: SupportTextColor.Negative,
  closed: SupportTextColor.Negative,
}

function getStatusMessage(hours: OrderingTimeSlots, t: TFunction): StoreStatusMessage {
  switch (hours.currentStoreStatus) {
    case 'Busy':
      return { value: t('Busy Now'), theme: 'alert' }
    case 'ClosingSoonServiceMethodUnavailable':
      return { value: t('ClosingInStatus', { minutes: hours.closesInMinutes }), theme: 'closingSoon' }
    case 'Closed':
    case 'ClosedNoOrderingAvailable':
      return { value: t('StoreStatus', { storeStatus: t('Closed') }), theme: 'closed' }
    case 'ServiceMethodUnavailable':
      return { value: t('StoreStatus', { storeStatus: t('Unavailable') }), theme: 'closed' }
    // Takes in 'Available', 'ServiceMethodDiverted' and whatever status has no case above, so an
    // unfamiliar status reads as open.
    default:
      return { value: t('StoreStatus', { storeStatus: t('Open') }), theme: 'open' }
  }
}

/**
 * False for a missing day and for a day that is not 'Open', whatever its slots say. One slot with
 * the status is enough.
 */
function hasSlots(day: DayOfTradeTimeSlots | undefined, status: string): boolean {
  return (
    day?.tradingDayStatus === 'Open' &&
    day.timeSlotAvailabilities.some(({ timeSlotStatus }) => timeSlotStatus === status)
  )
}

function getDetailsWhenCurrentStatusMessageAvailable(
  today: DayOfTradeTimeSlots | undefined,
  words: { deliveryOrPickup: string; reason: string },
  t: TFunction,
): string {
  // The whole day is checked before single slots, as the wider statement. With the reason 'Storm'
  // it gives 'Delivery is unavailable today: Storm'.
  if (today?.tradingDayStatus === 'ServiceMethodUnavailable') {
    const defaultValue = '{{deliveryOrPickup}} is unavailable today: {{reason}}'
    return t('ServiceMethodUnavailableTodayWithReason', { ...words, defaultValue })
  }
  if (hasSlots(today, 'ServiceMethodUnavailable')) {
    const defaultValue = '{{deliveryOrPickup}} available at selected times: {{reason}}'
    return t('ServiceMethodSomeTimesUnavailableWithReason', { ...words, defaultValue })
  }
  // Nothing is restricted today as far as the hours tell, so the reason stands alone.
  return words.reason
}

function getExtraDetails(hours: OrderingTimeSlots, serviceMethod: ServiceMethod | undefined, t: TFunction) {
  // The first trading day in the list counts as today; an empty list gives undefined, which the
  // checks below accept.
  const [today] = hours.dayOfTradeTimeSlots
  // An undefined service method is worded as delivery.
  const deliveryOrPickup = t(serviceMethod === 'Pickup' ? 'Pick Up' : 'Delivery')
  const reason = hours.currentStoreStatusMessage

  // A reason takes precedence over the plain texts below. A diverted store skips it, and its
  // detail comes from the day and its slots alone.
  if (reason && hours.currentStoreStatus !== 'ServiceMethodDiverted') {
    return getDetailsWhenCurrentStatusMessageAvailable(today, { deliveryOrPickup, reason }, t)
  }
  if (today?.tradingDayStatus === 'Busy') {
    return t('StoreBusyToday', { defaultValue: 'No available order times today' })
  }
  if (today?.tradingDayStatus === 'ServiceMethodUnavailable') {
    const defaultValue = '{{deliveryOrPickup}} is unavailable today'
    return t('ServiceMethodUnavailableToday', { deliveryOrPickup, defaultValue })
  }
  // Full slots are reported before unavailable ones, so a day with both says only that some times
  // are full.
  if (hasSlots(today, 'Busy')) return t('StoreHasSomeBusyTimes')
  if (hasSlots(today, 'ServiceMethodUnavailable')) {
    const defaultValue = '{{deliveryOrPickup}} available at selected times'
    return t('ServiceMethodSomeTimesUnavailable', { deliveryOrPickup, defaultValue })
  }
  return undefined
}

/** An opening more than a day away needs its date. */
function getDateSuffix(nextOpening: string, now: string, locale: string): string {
  // Only the opening gets the locale, because `now` is never formatted.
  const opening = readStoreTime(nextOpening, locale)
  // Compares elapsed time, not calendar days: from 14:00, an opening at 11:00 tomorrow is 21 hours
  // away and gets no date. Exactly 24 hours gets none either.
  const isFarOff = Math.abs(opening.diff(readStoreTime(now)).as('seconds')) > DAY_SECONDS
  return isFarOff ? `, ${opening.toLocaleString({ day: 'numeric', month: 'long' })}` : ''
}

function getStoreOpensAtTime(nextOpening: string, t: TFunction, locale: string): string {
  // The translation supplies the luxon pattern, so a language can choose its own clock style. The
  // default turns 14:00 into '2:00 PM'.
  const pattern = t('STORE_OPENS_AT_TIME_FORMAT', { defaultValue: 'h:mm a' })
  return readStoreTime(nextOpening, locale).toFormat(pattern).toUpperCase()
}

function getOpensAtMessage(hours: OrderingTimeSlots, t: TFunction, locale: string) {
  const { currentStoreStatus, nextOpenDateTime, currentStoreDateTime } = hours
  // Without the store's current time the distance to the opening is unknown, so nothing is said.
  if (!nextOpenDateTime || !currentStoreDateTime) return undefined
  // Kept apart from the time because one case below shows the date alone.
  const suffix = getDateSuffix(nextOpenDateTime, currentStoreDateTime, locale)
  const opening = getStoreOpensAtTime(nextOpenDateTime, t, locale) + suffix

  switch (currentStoreStatus) {
    case 'Closed':
      return t('StoreOpensAt', { storeOpensAt: opening })
    case 'ClosingSoonServiceMethodUnavailable':
      return t('StoreResumesAt', { storeResumesAt: opening })
    // Names no time, only the date when the opening is more than a day off, as in 'Orders resume
    // when we reopen, March 8'.
    case 'ClosedNoOrderingAvailable':
      return t('OrdersResumeAt') + suffix
    default:
      return undefined
  }
}

/** What a store card says about the store's state. `t` is of the "timed-order" namespace. */
export function getStoreStatusTexts(
  serviceMethod: ServiceMethod | undefined,
  store: StoreRecord | undefined,
  hours: OrderingTimeSlots | undefined,
  t: TFunction,
  locale: string,
) {
  // The note needs both a 'Mobile' store and pickup. It does not depend on the hours, so it can
  // appear while they are still undefined.
  const isVanPickup = store?.storeType === 'Mobile' && serviceMethod === 'Pickup'
  return {
    storeStatusMessage: hours && getStatusMessage(hours, t),
    extraStoreStatusDetails: hours && getExtraDetails(hours, serviceMethod, t),
    storeOpensAtMessage: hours && getOpensAtMessage(hours, t, locale),
    storeTypeMessage: isVanPickup ? t('TovDisclaimer') : undefined,
  }
}

/** The status texts as the one line that a store card shows. */
export function joinStoreTexts(texts: Partial<ReturnType<typeof getStoreStatusTexts>>): string {
  const { storeStatusMessage, extraStoreStatusDetails, storeOpensAtMessage, storeTypeMessage } = texts
  // The order here is the order on the card. Undefined and empty texts are dropped first, so no
  // stray commas appear, and with no texts the result is ''.
  return [storeStatusMessage?.value, extraStoreStatusDetails, storeOpensAtMessage, storeTypeMessage]
    .filter(Boolean)
    .join(', ')
}
