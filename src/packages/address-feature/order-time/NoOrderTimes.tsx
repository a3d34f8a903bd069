import { Notification } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'

/** For a store that takes no order now and has no trading day for a later one. */
export function NoOrderTimes() {
  const { t } = useTranslation('timed-order')
  return (
    <Notification
      trackingId="order_time-notify-no_times"
      type="info"
      label={t('StoreBusyToday', { defaultValue: 'No available order times today' })}
    />
  )
}
