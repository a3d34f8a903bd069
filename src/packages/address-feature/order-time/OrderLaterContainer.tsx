/*
 * Lets a customer choose a day and a time for a later order, through one button with two roles.
 * While closed, the button only opens the two selects; once open, it starts the order at the
 * chosen slot or marks the select that still lacks a value. The days, times and selections come
 * from useOrderLaterDateTimeSelector. A chosen slot that names a store also has that store loaded
 * ahead of the start.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Button, Select } from '#/packages/ubo-ux'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLanguage, useTranslation } from '../contexts/AddressFeatureContext'
import type { OrderingTimeSlots, TimeSlotAvailability } from '../core/orderRecords'
import { useOrderLaterDescriptions } from './orderDescriptions'
import { useTimeChoice } from './TimeChoiceContext'
import { useOrderLaterDateTimeSelector } from './useOrderLaterDateTimeSelector'

type Props = {
  openingHours: OrderingTimeSlots | undefined
  defaultExpandTimeSelect: boolean
  disabled: boolean
  fetchStoreIfNeeded: (storeNo: number) => void
  onStartOrder: (slot: TimeSlotAvailability) => void
}

export function OrderLaterContainer(props: Props) {
  const { openingHours, defaultExpandTimeSelect, disabled, fetchStoreIfNeeded, onStartOrder } = props
  const { t } = useTranslation('timed-order')
  const texts = useOrderLaterDescriptions(useCustomer().serviceMethod, t, 'checkout')
  const choice = useOrderLaterDateTimeSelector(openingHours, useLanguage().locale)
  const { orderDates, selectedDate, selectedDateOrderTimes, selectedTime } = choice
  const [chosenBefore] = useTimeChoice()
  // Begins open for a customer who has chosen before, so that the earlier choice is in view when
  // the step begins anew.
  const [isOpen, setIsOpen] = useState(chosenBefore !== undefined)
  const [missing, setMissing] = useState<'date' | 'time'>()

  // Setting state during render makes React render again before it shows anything, and the check
  // of isOpen keeps this from looping.
  if (!isOpen && openingHours && defaultExpandTimeSelect) setIsOpen(true)

  // The effect event reads the latest callback, so a new function from the parent does not load
  // the store again.
  const loadServingStore = useEffectEvent(fetchStoreIfNeeded)
  useEffect(() => {
    if (selectedTime?.storeNo) loadServingStore(selectedTime.storeNo)
  }, [selectedTime])

  // A mark on the time select stays until a time is chosen, whatever day is picked.
  function chooseDate(date: string) {
    if (missing === 'date') setMissing(undefined)
    choice.setSelectedDate(date)
  }

  function chooseTime(time: string) {
    setMissing(undefined)
    choice.setSelectedTime(time)
  }

  // The first press on a closed form only opens it. After that, a press with no day chosen marks
  // the date select, and one with a day but no slot marks the time select.
  function proceed() {
    if (!isOpen) setIsOpen(true)
    else if (selectedTime) onStartOrder(selectedTime)
    else setMissing(selectedDate ? 'time' : 'date')
  }

  return (
    <>
      {isOpen && (
        <>
          <Select
            trackingId="order_time-select-date"
            testID="OrderLaterContainer-OrderDate-select"
            prefix="event"
            placeholder={texts.orderDatePlaceHolder}
            options={orderDates ?? []}
            selected={selectedDate?.dayOfTrade}
            disabled={!orderDates}
            hasError={missing === 'date'}
            onSelect={chooseDate}
          />
          <Select
            trackingId="order_time-select-time"
            testID="OrderLaterContainer-OrderTime-select"
            prefix="schedule"
            placeholder={texts.orderTimePlaceHolder}
            options={selectedDateOrderTimes ?? []}
            selected={selectedTime?.slotTime ?? undefined}
            disabled={!selectedDateOrderTimes}
            hasError={missing === 'time'}
            onSelect={chooseTime}
          />
        </>
      )}
      <Button
        trackingId="order-schedule-time"
        testID={isOpen ? 'start-order-later-button' : 'order-later-expander-button'}
        type={isOpen ? 'primary' : 'secondary'}
        size="medium"
        label={texts.primaryTitle}
        disabled={disabled}
        onPress={proceed}
      />
    </>
  )
}
