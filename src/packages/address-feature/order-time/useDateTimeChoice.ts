/*
 * Keeps the chosen day and slot and derives from them what both selects show. The stored choice is
 * checked against the current hours on each render, so new times can invalidate it without an
 * effect that resets it. An order can start only while the chosen slot still takes orders.
 */
import type { TFunction } from 'i18next'
import { useState } from 'react'
import type { DayOfTradeTimeSlots, OrderingTimeSlots } from '../core/orderRecords'
import { getDatesToDisplay, getOrderTimesToShow } from './dateTimeOptions'
import { takesOrders } from './takesOrders'
import { type TimeChoice, useTimeChoice } from './TimeChoiceContext'

const NO_DAYS: DayOfTradeTimeSlots[] = []

const isOpen = (day: DayOfTradeTimeSlots | undefined) => day?.tradingDayStatus === 'Open'

/** The customer's choice of a trading day and a slot, with the options of both selects. */
export function useDateTimeChoice(openingHours: OrderingTimeSlots | undefined, t: TFunction, locale: string) {
  const days = openingHours?.dayOfTradeTimeSlots ?? NO_DAYS
  const storeNo = openingHours?.storeNo
  const [made, setMade] = useTimeChoice()
  const [firstChosenFrom, setFirstChosenFrom] = useState<DayOfTradeTimeSlots[]>()

  /** The choice as long as it is still on offer, else the first day if that is open. */
  function orFirstDay(choice: TimeChoice | undefined): TimeChoice {
    const isForTheseTimes = choice?.storeNo === storeNo && choice?.locale === locale
    const day = days.find(({ dayOfTrade }) => dayOfTrade === choice?.date)
    // `choice` is tested too, because with no choice and no hours both store numbers are undefined
    // and would match.
    if (choice && isForTheseTimes && isOpen(day)) return choice
    return { storeNo, locale, date: isOpen(days[0]) ? days[0]?.dayOfTrade : undefined }
  }
  const choice = orFirstDay(made)

  const selectedDate = days.find(({ dayOfTrade }) => dayOfTrade === choice.date)
  const selectedTime = selectedDate?.timeSlotAvailabilities.find(
    ({ slotTime, timeSlotStatus }) => slotTime === choice.time && takesOrders(timeSlotStatus),
  )

  function setSelectedDate(date: string) {
    // Leaves the time out, so a new date clears the slot.
    setMade({ storeNo, locale, date })
    if (!firstChosenFrom && days.some(({ dayOfTrade }) => dayOfTrade === date)) setFirstChosenFrom(days)
  }

  function setSelectedTime(time: string) {
    // Works from the latest choice, so a date set just before is kept. It also writes down a first
    // day that was selected only by default.
    setMade((latest) => ({ ...orFirstDay(latest), time }))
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
