/*
 * Shows the two ways to start an order, delivery and pickup, as large buttons and reports a press
 * through the matching callback. It holds no state and does no navigation itself.
 */
import { Button } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'

/**
 * Both go to `onPress` as they are, so a handler must cope with any argument the button passes.
 */
type Props = { onDelivery: () => void; onPickup: () => void }

export function ServiceMethodButtons({ onDelivery, onPickup }: Props) {
  const { t } = useTranslation('home')

  return (
    <>
      <Button
        trackingId="service_method-select-delivery"
        testID="DeliveryServiceSelection"
        type="primary"
        size="large"
        align="left"
        iconLeft="electric-moped-custom"
        iconRight="chevron-right"
        label={t('Delivery')}
        onPress={onDelivery}
      />
      <Button
        trackingId="service_method-select-pickup"
        testID="PickupServiceSelection"
        type="accent"
        size="large"
        align="left"
        iconLeft="store"
        iconLeftFilled
        iconRight="chevron-right"
        label={t('Pick Up')}
        onPress={onPickup}
      />
    </>
  )
}
