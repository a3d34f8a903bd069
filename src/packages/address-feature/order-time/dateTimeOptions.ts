/*
 * Builds the options of the date and time selects from a store's trading days. Each option pairs a
 * readable label with the raw day or slot time as its value, so a selection can be matched to the
 * data again. Days and timed slots that cannot be chosen stay in the list, disabled, with a reason
 * after the label where one is known. Both lists are undefined when there is nothing to offer, and
 * OrderLaterContainer disables a select without options.
 */
import type { TFunction } from 'i18next'
import type { DayOfTradeTimeSlots, TimeSlotAvailability } from '../core/orderRecords'
import { readStoreTime } from './readStoreTime'
import { takesOrders } from './takesOrders'

export type DateTimeOption = { label: string; value: string; disabled: boolean }

type Wording = { t: TFunction; locale: string }

const placeholder = (label: string): DateTimeOption => ({ label, value: '', disabled: false })

const withReason = (label: string, reason: string | undefined) => (reason ? `${label} - ${reason}` : label)

/**
 * A status outside these cases gives no reason, yet getOrderDate still disables the day unless it
 * is Open.
 */
function getDisabledDescriptionForDate({ tradingDayStatus }: DayOfTradeTimeSlots, t: TFunction) {
  switch (tradingDayStatus) {
    case 'Closed':
      return t('ClosedDatePicker', { defaultValue: 'Closed' })
    case 'ServiceMethodUnavailable':
    case 'Busy':
      return t('UnavailableDate', { defaultValue: 'Unavailable Date' })
    default:
      return undefined
  }
}

/**
 * The date is written out in full, so a closed Sunday reads like "Sunday 27 December 2026 -
 * Closed".
 */
function getOrderDate(day: DayOfTradeTimeSlots, { t, locale }: Wording): DateTimeOption {
  const date = readStoreTime(day.dayOfTrade, locale).toFormat('DDDD')
  return {
    label: withReason(date, getDisabledDescriptionForDate(day, t)),
    value: day.dayOfTrade,
    disabled: day.tradingDayStatus !== 'Open',
  }
}

/** The prompt to choose heads the list only when the first day cannot be chosen. */
export function getDatesToDisplay(days: DayOfTradeTimeSlots[], mayPrompt: boolean, wording: Wording) {
  if (days.length === 0) return undefined
  const options = days.map((day) => getOrderDate(day, wording))
  if (!mayPrompt || !options[0]?.disabled) return options
  return [placeholder(wording.t('chooseDate', { defaultValue: 'Choose Date' })), ...options]
}

function getUnavailableLabel({ timeSlotStatus }: TimeSlotAvailability, t: TFunction) {
  if (takesOrders(timeSlotStatus)) return undefined
  return timeSlotStatus === 'Busy'
    ? t('TimeBusyText', { defaultValue: 'Time Slot Full' })
    : t('TimeUnavailableText', { defaultValue: 'Time Unavailable' })
}

/** A slot without a time cannot be named, so it is not offered. */
function getOrderTime(
  slot: TimeSlotAvailability,
  dayOfTrade: string,
  { t, locale }: Wording,
): DateTimeOption | undefined {
  if (!slot.slotTime) return undefined
  const time = readStoreTime(slot.slotTime, locale)
  const clock = time.toFormat(t('TIME_FORMAT', { defaultValue: 'h:mm a' }))
  // A day of trade can run past midnight. For a slot at 00:30 on Saturday under Friday's trade the
  // two dates differ, so the weekday is added, as in "12:30 am Saturday".
  const isPastMidnight = time.toISODate() !== readStoreTime(dayOfTrade).toISODate()
  return {
    label: withReason(
      isPastMidnight ? `${clock} ${time.toFormat('cccc')}` : clock,
      getUnavailableLabel(slot, t),
    ),
    value: slot.slotTime,
    disabled: !takesOrders(slot.timeSlotStatus),
  }
}

export function getOrderTimesToShow(
  day: DayOfTradeTimeSlots | undefined,
  prompts: boolean,
  wording: Wording,
) {
  // A missing day ends here too, so times are offered only under an open day.
  if (day?.tradingDayStatus !== 'Open') return undefined
  const options = day.timeSlotAvailabilities.flatMap(
    (slot) => getOrderTime(slot, day.dayOfTrade, wording) ?? [],
  )
  // An open day whose slots all lack a time has nothing to offer, and this check keeps the prompt
  // from standing alone in the list.
  if (options.length === 0) return undefined
  if (!prompts) return options
  return [placeholder(wording.t('ChooseTime', { defaultValue: 'Choose Time' })), ...options]
}
