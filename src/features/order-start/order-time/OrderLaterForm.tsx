/*
 * Lets the customer pick a day and then a time for a later order. The choice lives in a shared
 * hook fed with the opening hours, and the two selects write to it by string value. Pressing the
 * button either marks the first missing field or passes the chosen slot to the parent.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { OrderingTimeSlots, TimeSlotAvailability } from '#/packages/address-feature/core/orderRecords'
import type { OrderLaterDescriptions } from '#/packages/address-feature/order-time/orderDescriptions'
import { useDateTimeChoice } from '#/packages/address-feature/order-time/useDateTimeChoice'
import { Button, createUseStyles, Select } from '#/packages/ubo-ux'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useLanguage } from '#/services/language/LanguageContext'

/**
 * loading disables only the button, so the selects can still be used meanwhile. onSchedule gets
 * the whole slot, not just its time text.
 */
type Props = {
  openingHours: OrderingTimeSlots | undefined
  loading: boolean
  texts: OrderLaterDescriptions
  onSchedule: (slot: TimeSlotAvailability) => void
}

export function OrderLaterForm({ openingHours, loading, texts, onSchedule }: Props) {
  const { t } = useTranslation('timed-order')
  const { locale } = useLanguage()
  const { reportInteraction } = useReportInteract()
  const styles = useStyles()
  // The setters take the strings from the selects, while selectedDate and selectedTime come back
  // as records. The time select stays disabled until the chosen date has order times.
  const choice = useDateTimeChoice(openingHours, t, locale)
  // Errors are raised only by a press of the button, so an untouched form shows none.
  const [hasDateError, setHasDateError] = useState(false)
  const [hasTimeError, setHasTimeError] = useState(false)

  // Clears the date's error at once, without waiting for another press.
  function onSelectDate(date: string) {
    void reportInteraction('pick_up_date', date)
    setHasDateError(false)
    choice.setSelectedDate(date)
  }

  function onSelectTime(time: string) {
    void reportInteraction('pick_up_date', time)
    setHasTimeError(false)
    choice.setSelectedTime(time)
  }

  // The button stays enabled with fields empty so that a press can point at what is missing. The
  // date is checked first: with nothing chosen only the date is marked, and once it is picked, the
  // next press marks the time.
  function onOrderLaterClick() {
    if (!choice.selectedDate) setHasDateError(true)
    else if (!choice.selectedTime) setHasTimeError(true)
    else onSchedule(choice.selectedTime)
  }

  return (
    <View style={styles.form}>
      <Select
        trackingId="timed_order-select-date"
        prefix="event"
        placeholder={texts.orderDatePlaceHolder}
        options={choice.orderDates ?? []}
        selected={choice.selectedDate?.dayOfTrade}
        hasError={hasDateError}
        onSelect={onSelectDate}
      />
      <Select
        trackingId="timed_order-select-time"
        prefix="schedule"
        placeholder={texts.orderTimePlaceHolder}
        options={choice.selectedDateOrderTimes ?? []}
        disabled={!choice.selectedDateOrderTimes}
        selected={choice.selectedTime?.slotTime ?? undefined}
        hasError={hasTimeError}
        onSelect={onSelectTime}
      />
      <Button
        trackingId="order_time-schedule-order"
        type="primary"
        size="medium"
        label={texts.laterTitle}
        disabled={loading}
        onPress={onOrderLaterClick}
      />
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({ form: { gap: size[400] } }))
