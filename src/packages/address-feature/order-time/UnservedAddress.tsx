/*
 * Shows a notice that the address lies outside the delivery area, with a button that takes the
 * customer to the pickup search instead.
 */
import { Button, Notification } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useDeliveryAddressSearchNavigation } from '../delivery-search/scenes/useDeliveryAddressSearchNavigation'

/** With calculated times, this step is the first to learn that no store delivers to the address. */
export function UnservedAddress() {
  // The texts are those of the delivery-address namespace, whereas OrderTimeStep itself reads
  // timed-order.
  const { t } = useTranslation('delivery-address')
  const { navigateToPickupSearch } = useDeliveryAddressSearchNavigation()
  return (
    <>
      <Notification
        trackingId="order_time-notify-out_of_area"
        type="negative"
        label={t('AddressSearchOutOfDeliveryArea')}
        text={t('AddressSearchOutOfDeliveryAreaSubtitle')}
      />
      <Button
        trackingId="order_time-select-pickup"
        type="secondary"
        size="medium"
        label={t('AddressSearchButtonPickup')}
        onPress={navigateToPickupSearch}
      />
    </>
  )
}
