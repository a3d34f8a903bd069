/*
 * Turns a store's details into a notice whose type follows the store's current status, with its
 * texts put together by joinStoreTexts.
 */
import { View } from 'react-native'
import { Notification } from '#/packages/ubo-ux'
import type { OrderingTimeSlots } from '../core/orderRecords'
import type { StoreDetails } from './describeStoreStatus'
import { joinStoreTexts } from './storeStatusTexts'

type Props = { openingHours: OrderingTimeSlots | undefined; storeDetails: StoreDetails }

/** Which store delivers, and how it stands now. */
export function OrderTimeStoreStatusComponent({ openingHours, storeDetails }: Props) {
  // Undefined until the ordering times are there, which makes the notice plain info; only Closed
  // and Busy turn it negative.
  const status = openingHours?.currentStoreStatus

  return (
    <View testID="orderTimeStoreStatusComponent">
      <Notification
        trackingId="order-notify-store_status"
        type={status === 'Closed' || status === 'Busy' ? 'negative' : 'info'}
        label={storeDetails.storeInformation}
        text={joinStoreTexts(storeDetails)}
      />
    </View>
  )
}
