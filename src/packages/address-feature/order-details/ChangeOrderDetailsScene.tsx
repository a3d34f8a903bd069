/*
 * Draws the method toggle and, below it, the place, time and confirm button of the chosen method.
 * The toggle writes to the held details in the context, and the `serviceMethod` read back from
 * there decides which container is shown. Both containers sit inside the same ordering times
 * wrapper.
 */
import { View } from 'react-native'
import { createUseStyles, ServiceToggle, type ServiceToggleItem } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'
import type { ServiceMethod } from '../core/orderRecords'
import { FreshOrderingTimes } from '../order-time/FreshOrderingTimes'
import { DeliveryChangeOrderDetailsContainer } from './DeliveryChangeOrderDetailsContainer'
import { PickupChangeOrderDetailsContainer } from './PickupChangeOrderDetailsContainer'
import { useSeedOrderDetails } from './useSeedOrderDetails'

/** The running order's method, place and time. Nothing that is changed here counts until it is confirmed. */
export function ChangeOrderDetailsScene() {
  // Stands in the outer component, so that a switch of method, which redraws the container below,
  // does not mount it again.
  useSeedOrderDetails()
  return <ChangeOrderDetailsContainer />
}

/**
 * The two methods have separate components, so a switch unmounts one and mounts the other. State
 * local to the old one, such as an open confirmation question, is lost with it.
 */
function ChangeOrderDetailsContainer() {
  // The texts of both methods load together, so that switching never blanks the sheet.
  const { t } = useTranslation(['home', 'timed-order', 'change-order-details', 'navigation'])
  const styles = useStyles()
  const { serviceMethod, setTempStateChangeOrderDetails } = useChangeOrderDetailsComponent()

  // `itemKey` is both what is compared with the active method and what a press hands back, so it
  // must be a real `ServiceMethod` and not a label.
  const methods: ServiceToggleItem<ServiceMethod>[] = [
    {
      itemKey: 'Delivery',
      label: t('Delivery', { defaultValue: 'Delivery' }),
      icon: 'electric-moped-custom',
      iconActiveColor: 'brandAlt',
    },
    {
      itemKey: 'Pickup',
      label: t('Pick Up', { defaultValue: 'Pick Up' }),
      icon: 'store',
      iconActiveColor: 'brand',
    },
  ]

  return (
    <>
      <View style={styles.toggle}>
        <ServiceToggle
          trackingId="service_method-toggle-method"
          testID="service-method-toggle"
          items={methods}
          active={serviceMethod}
          onPress={(selectedServiceMethod) => setTempStateChangeOrderDetails({ selectedServiceMethod })}
        />
      </View>
      <FreshOrderingTimes>
        {serviceMethod === 'Delivery' && <DeliveryChangeOrderDetailsContainer />}
        {serviceMethod === 'Pickup' && <PickupChangeOrderDetailsContainer />}
      </FreshOrderingTimes>
    </>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  toggle: { padding: size[400], paddingBottom: size[200] },
}))
