/*
 * Shows the time of the order as one row, in two forms. A closed store with no time chosen gets a
 * row that demands one; otherwise the row names the method, time and day, with a warning if the
 * slot cannot be had.
 */
import { DateTime } from 'luxon'
import { ListItem } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import type { OrderTime, ServiceMethod } from '../core/orderRecords'
import { SupportTextColor } from '../core/supportTextColor'
import { getFormattedOrderTime } from '../formatting/orderTexts'
import type { StoreDetails } from '../order-time/describeStoreStatus'
import { readStoreTime } from '../order-time/readStoreTime'
import { useEditControl } from './useEditControl'

type Props = {
  serviceMethod: ServiceMethod
  selectedOrderTime: OrderTime
  storeStatusMessage: StoreDetails['storeStatusMessage']
  locale: string
  showEdit: boolean
  timeslotAvailable: boolean
}

/**
 * Shared by both forms, so that tests and tracking see one row. The negative colour shows only
 * when there is a support text.
 */
const ROW = {
  trackingId: 'order_time-view',
  testID: 'change-order-time',
  media: 'schedule',
  supportTextColor: SupportTextColor.Negative,
} as const

export function ChangeOrderTimeComponent(props: Props) {
  const { serviceMethod, selectedOrderTime, storeStatusMessage, locale, showEdit, timeslotAvailable } = props
  const { t } = useTranslation(['timed-order', 'home'])
  const edit = useEditControl(useNavigation().navigateToTimedOrder)

  // All three conditions are needed. Once a time is chosen, a closed store falls through to the
  // ordinary row, where `timeslotAvailable` decides on the warning.
  if (showEdit && !selectedOrderTime && storeStatusMessage?.theme === 'closed') {
    return (
      <ListItem
        {...ROW}
        {...edit}
        label={t('Schedule for later', { defaultValue: 'Schedule for later' })}
        supportText={t('Required', { defaultValue: 'Required' })}
      />
    )
  }

  // Serves as translation key and as fallback text, hence the space in `Pick Up`.
  const method = serviceMethod === 'Pickup' ? 'Pick Up' : 'Delivery'
  // No chosen time means now, so the day is today. The locale is set by hand there, because
  // `DateTime.now()` starts with the default one and `toFormat` would write its month names.
  const day = selectedOrderTime ? readStoreTime(selectedOrderTime, locale) : DateTime.now().setLocale(locale)
  // Without `showEdit` the row gets neither the warning nor the edit control, since spreading
  // `false` adds no props.
  const isUnavailable = showEdit && !timeslotAvailable

  return (
    <ListItem
      {...ROW}
      {...(showEdit && edit)}
      label={`${t(`home:${method}`, { defaultValue: method })} ${getFormattedOrderTime(selectedOrderTime, locale, t)}`}
      text={day.toFormat(t('DATE_FORMAT', { defaultValue: 'DDDD' }))}
      supportText={
        isUnavailable ? t('TimeslotUnavailable', { defaultValue: 'Timeslot Unavailable' }) : undefined
      }
    />
  )
}
