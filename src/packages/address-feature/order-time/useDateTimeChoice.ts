import type { TFunction } from 'i18next'
import { useState } from 'react'
import type { DayOfTradeTimeSlots, OrderingTimeSlots } from '../core/orderRecords'
import { getDatesToDisplay, getOrderTimesToShow } from './dateTimeOptions'
import { takesOrders } from './takesOrders'

const NO_DAYS: DayOfTradeTimeSlots[] = []

/** A choice holds only for the list of days and the language that it was made in. */
type Choice = { days: DayOfTradeTimeSlots[]; locale: string; date?: string; time?: string }

function firstChoice(days: DayOfTradeTimeSlots[], locale: string): Choice {
  const [today] = days
  return { days, locale, date: today?.tradingDayStatus === 'Open' ? today.dayOfTrade : undefined }
}

/** The customer's choice of a trading day and a slot, with the options of both selects. */
export function useDateTimeChoice(openingHours: OrderingTimeSlots | undefined, t: TFunction, locale: string) {
  const days = openingHours?.dayOfTradeTimeSlots ?? NO_DAYS
  const [made, setMade] = useState<Choice>()
  const [firstChosenFrom, setFirstChosenFrom] = useState<DayOfTradeTimeSlots[]>()
  const choice = made?.days === days && made.locale === locale ? made : firstChoice(days, locale)

  const selectedDate = days.find(({ dayOfTrade }) => dayOfTrade === choice.date)
  const selectedTime = selectedDate?.timeSlotAvailabilities.find(
    ({ slotTime, timeSlotStatus }) => slotTime === choice.time && takesOrders(timeSlotStatus),
  )

  function setSelectedDate(date: string) {
    setMade({ days, locale, date })
    if (!firstChosenFrom && days.some(({ dayOfTrade }) => dayOfTrade === date)) setFirstChosenFrom(days)
  }

  function setSelectedTime(time: string) {
    setMade((latest) => ({ ...(latest?.days === days && latest.locale === locale ? latest : choice), time }))
  }

  return {
    orderDates: getDatesToDisplay(days, firstChosenFrom !== days, { t, locale }),
    selectedDate,
    setSelectedDate,
    selectedDateOrderTimes: getOrderTimesToShow(selectedDate, !selectedTime, { t, locale }),
    selectedTime,
    setSelectedTime,
    canStartOrder: selectedTime !== undefined,
  }
}
