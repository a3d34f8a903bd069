/*
 * Checks the order-time helpers together: the status line of a store card, the choice of a day and
 * slot, the match of an order time to a slot, and the handling of answers that arrive out of
 * order. The builders below make opening hours for a Sydney store around Monday 5 March 2040, and
 * each case overrides only what it is about. The expected times are those on the store's clock.
 */
import { act, renderHook } from '@testing-library/react-native'
import { translatorWith } from '#test/translatorWith'
import texts from '../../../../translations/en/timed-order.json'
import type { DayOfTradeTimeSlots, OrderingTimeSlots } from '../core/orderRecords'
import { findTimeSlotForOrderTime } from './findTimeSlotForOrderTime'
import { FreshOrderingTimes } from './FreshOrderingTimes'
import { getStoreStatusTexts, joinStoreTexts } from './storeStatusTexts'
import { useDateTimeChoice } from './useDateTimeChoice'
import { useHeldOrderingTimes, type OrderingTimesAnswer } from './useHeldOrderingTimes'

/**
 * Uses the English translation file, so the expected lines depend on its wording as well as on the
 * code.
 */
const t = translatorWith({ translation: texts })

/** A time in March 2040 at a Sydney store; the fifth is a Monday. */
const at = (dayAndTime: string) => `2040-03-${dayAndTime}:00+11:00`

/**
 * Slot keys carry their own day of the month, so a slot after midnight can belong to the trading
 * day before it: '06T00:30' sits under day '05'.
 */
function day(
  date: string,
  tradingDayStatus: DayOfTradeTimeSlots['tradingDayStatus'],
  slots: Record<string, string> = {},
): DayOfTradeTimeSlots {
  // Keys such as '05T18:00' are not integers, so Object.entries keeps the order in which they were
  // written.
  const timeSlotAvailabilities = Object.entries(slots).map(([time, timeSlotStatus]) => ({
    slotTime: at(time),
    timeSlotStatus,
  }))
  return { dayOfTrade: `2040-03-${date}`, tradingDayStatus, timeSlotAvailabilities }
}

/**
 * By default the store is available at 14:00 on Monday. `fields` is spread last and so wins over
 * every default, the days included.
 */
const hours = (fields: Partial<OrderingTimeSlots>, ...days: DayOfTradeTimeSlots[]): OrderingTimeSlots => ({
  storeNo: 1,
  currentStoreStatus: 'Available',
  currentStoreStatusMessage: null,
  currentStoreDateTime: at('05T14:00'),
  closesInMinutes: 10,
  dayOfTradeTimeSlots: days,
  ...fields,
})

/**
 * One slot of each kind: available, full, unavailable and diverted. Two of them take orders, the
 * first and the one after midnight.
 */
const MIXED_DAY = day('05', 'Open', {
  '05T18:00': 'Available',
  '05T18:15': 'Busy',
  '05T18:30': 'ServiceMethodUnavailable',
  '06T00:30': 'ServiceMethodDiverted',
})

// The opening cases straddle the one-day limit, counted from 14:00 on the 5th: 14:00 on the 6th is
// exactly 24 hours away and shows no date, while 14:01 does. The 'Storm' cases show that a reason
// is added to the line unless the store is diverted; then the full slots of the day are reported
// instead.
test.each([
  [undefined, ''],
  [hours({ currentStoreStatus: 'Closed' }), 'Closed now'],
  [hours({ currentStoreStatus: 'Closed', nextOpenDateTime: at('06T14:00') }), 'Closed now, Opens at 2:00 PM'],
  [
    hours({ currentStoreStatus: 'Closed', nextOpenDateTime: at('06T14:01') }),
    'Closed now, Opens at 2:01 PM, March 6',
  ],
  [
    hours({ currentStoreStatus: 'ClosedNoOrderingAvailable', nextOpenDateTime: at('08T11:00') }),
    'Closed now, Orders resume when we reopen, March 8',
  ],
  [
    hours({ currentStoreStatus: 'ClosingSoonServiceMethodUnavailable', nextOpenDateTime: at('06T11:00') }),
    'Closing in 10 min, Orders resume at 11:00 AM',
  ],
  [
    hours(
      { currentStoreStatus: 'Busy', currentStoreStatusMessage: 'Storm' },
      day('05', 'ServiceMethodUnavailable'),
    ),
    'Busy Now, Delivery is unavailable today: Storm',
  ],
  [
    hours({ currentStoreStatusMessage: 'Storm' }, MIXED_DAY),
    'Open now, Delivery available at selected times: Storm',
  ],
  [
    hours({ currentStoreStatus: 'ServiceMethodDiverted', currentStoreStatusMessage: 'Storm' }, MIXED_DAY),
    'Open now, Some order times are full',
  ],
  [
    hours({ currentStoreStatus: 'ServiceMethodUnavailable' }, day('05', 'Busy')),
    'Unavailable now, No available order times today',
  ],
])('status line %#', (times, line) =>
  expect(joinStoreTexts(getStoreStatusTexts('Delivery', undefined, times, t, 'en'))).toBe(line),
)

describe('choosing a day and a slot', () => {
  // The hook reads the choice through a context, hence the wrapper. The props are the opening
  // hours, so a rerender stands for newly loaded times.
  const renderChoice = (initialProps: OrderingTimeSlots) =>
    renderHook((times: OrderingTimeSlots) => useDateTimeChoice(times, t, 'en'), {
      initialProps,
      wrapper: FreshOrderingTimes,
    })
  // Puts disabled options in brackets, so one list of strings checks the text, the order and the
  // disabled state.
  const labels = (options?: { label: string; disabled: boolean }[]) =>
    options?.map(({ label, disabled }) => (disabled ? `(${label})` : label))

  test("an open first day is selected, with its slots by the store's clock", () => {
    const { result } = renderChoice(hours({}, MIXED_DAY))
    expect(labels(result.current.selectedDateOrderTimes)).toEqual([
      'Choose Time',
      '6:00 PM',
      '(6:15 PM - Time Slot Full)',
      '(6:30 PM - Time Unavailable)',
      '12:30 AM Tuesday',
    ])

    // The full slot exists on the selected day, but its status takes no orders, so it does not
    // count as selected.
    act(() => result.current.setSelectedTime(at('05T18:15')))
    expect(result.current.canStartOrder).toBe(false)

    // A diverted slot does take orders. Once it is selected, the prompt leaves the list.
    act(() => result.current.setSelectedTime(at('06T00:30')))
    expect(result.current.canStartOrder).toBe(true)
    expect(labels(result.current.selectedDateOrderTimes)).not.toContain('Choose Time')
  })

  test('a closed first day prompts for a date until one is chosen', () => {
    // The first day is closed, so no day is selected by default and there are no slots to show,
    // although Monday is open.
    const { result } = renderChoice(hours({}, day('04', 'Closed'), MIXED_DAY))
    const days = ['(Sunday, March 4, 2040 - Closed)', 'Monday, March 5, 2040']
    expect(labels(result.current.orderDates)).toEqual(['Choose Date', ...days])
    expect(result.current.selectedDateOrderTimes).toBeUndefined()

    act(() => result.current.setSelectedDate('2040-03-05'))
    expect(labels(result.current.orderDates)).toEqual(days)
  })

  test('another day, another store, or new times without it clear the slot', () => {
    const slotTime = at('06T12:30')
    const nextDay = (status: string) => hours({}, MIXED_DAY, day('06', 'Open', { '06T12:30': status }))
    const { result, rerender } = renderChoice(nextDay('Available'))
    act(() => result.current.setSelectedDate('2040-03-06'))
    act(() => result.current.setSelectedTime(slotTime))
    // The hours are new objects with equal contents. The choice survives because it is compared by
    // store number, locale, date and slot time, not by identity.
    rerender(nextDay('Available'))
    expect(result.current.selectedTime).toMatchObject({ slotTime })

    // The slot is still listed but has become full, which is enough to clear it.
    rerender(nextDay('Busy'))
    expect(result.current.selectedTime).toBeUndefined()
    // The same days at store 2 do not keep the choice made at store 1: the selection falls back to
    // the first open day, without a time.
    rerender({ ...nextDay('Available'), storeNo: 2 })
    expect(result.current).toMatchObject({ selectedDate: MIXED_DAY, selectedTime: undefined })

    // Back at store 1, choosing another date stores a choice that has no time.
    rerender(nextDay('Available'))
    act(() => result.current.setSelectedDate('2040-03-05'))
    expect(result.current.selectedTime).toBeUndefined()
  })
})

// The first case is 23:00 at two different offsets: different instants, but the same clock time.
// In the second, 07:00 on the 6th lies 25 hours after 06:00 on the 5th, outside the 24-hour
// window, so that day's slot is not matched although it exists.
test.each([
  ['2040-03-05T23:00:00+08:00', at('05T23:00')],
  [at('06T07:00'), undefined],
  [null, undefined],
])('the order time %s matches the slot %s', (orderTime, slotTime) => {
  const times = hours({}, day('05', 'Open', { '05T23:00': 'Available', '06T07:00': 'Available' }))
  expect(findTimeSlotForOrderTime(times, orderTime)?.slotTime).toBe(slotTime)
})

test('a late answer about an earlier store is ignored', async () => {
  const { result } = renderHook(() => useHeldOrderingTimes<string>())
  let answerLate: (answer: OrderingTimesAnswer<string>) => void = () => undefined
  // The resolver is taken out of the promise so that the test decides when the first answer
  // arrives.
  const late = new Promise<OrderingTimesAnswer<string>>((resolve) => (answerLate = resolve))
  const orderingTimeSlots = {
    ...hours({}),
    currentStoreDivertToStoreNo: null,
    nextOpenDateTime: null,
    leadTime: null,
    dayOfTradeTimeSlots: [],
  }

  // Not awaited, since this request stays pending until after the second one has failed.
  act(() => void result.current.load({ storeNo: 1, serviceMethod: 'Pickup' }, late))
  await act(() =>
    result.current.load({ storeNo: 2, serviceMethod: 'Pickup' }, Promise.resolve({ error: 'down' })),
  )
  // The async act lets the promise's callbacks run before the result is checked.
  await act(async () => answerLate({ data: { orderingTimeSlots } }))

  // The failure for store 2 must stand; the times for store 1 must neither show nor clear it.
  expect(result.current).toMatchObject({ openingHours: undefined, hasFailed: true, loading: false })
})
