/*
 * Shows one row about where the order is handed over, chosen by service method. Pickup shows the
 * store with its address and status, delivery shows the customer's address, and any other value
 * gives a row that says no method was found. A missing store name or address title falls back to a
 * translated message, so the row is never left out.
 */
import { ListItem } from '#/packages/ubo-ux'
import { useTranslation } from '../contexts/AddressFeatureContext'
import type { Address } from '../core/address'
import { toPascalCase } from '../core/addressText'
import type { ServiceMethod } from '../core/orderRecords'
import { describeStoreStatus, type StoreDetails } from './describeStoreStatus'

type Props = {
  storeDetails: StoreDetails
  serviceMethod: ServiceMethod | undefined
  deliveryAddress: Address | undefined
}

const TEST_ID = 'order-time-info-component'

/** Where the order is collected from, or delivered to. */
export function OrderTimeInfoComponent({ storeDetails, serviceMethod, deliveryAddress }: Props) {
  const { t } = useTranslation('timed-order')

  if (serviceMethod === 'Pickup') {
    // The status is worked out for pickup alone; for delivery, OrderTimeStep shows the store's
    // status in a separate notice.
    const { storeStatus, storeStatusColor } = describeStoreStatus(storeDetails)
    return (
      <ListItem
        trackingId="service_method-view-store"
        testID={TEST_ID}
        label={storeDetails.storeInformation ?? t('Store not found')}
        text={storeDetails.storeAddress ?? undefined}
        supportText={storeStatus}
        supportTextColor={storeStatusColor}
        media="store"
        mediaColor="brand"
        mediaFilled
      />
    )
  }

  if (serviceMethod === 'Delivery') {
    // With no address or no display address, title and subtitle are both undefined, so the label
    // falls back and the text is left out.
    const { title, subtitle } = deliveryAddress?.displayAddress ?? {}
    return (
      <ListItem
        trackingId="service_method-view-address"
        testID={TEST_ID}
        label={title ? toPascalCase(title) : t('Address not found')}
        text={subtitle && toPascalCase(subtitle)}
        media="location-pin"
        mediaColor="brandAlt"
        mediaFilled
      />
    )
  }

  return (
    <ListItem
      trackingId="service_method-view-not_found"
      testID={TEST_ID}
      label={t('Service method not found')}
    />
  )
}
