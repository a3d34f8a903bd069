/*
 * Joins the pickup search to the device's location and to the order time. usePickupLocationService
 * supplies the located address and a way to reset it, PickupAddressSearch works with both, and the
 * store number it reports opens the timed order as a pickup.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { openTimedOrder } from '#/features/order-start/order-time/openTimedOrder'
import { layout } from './layout'
import { PickupAddressSearch } from './pickup/PickupAddressSearch'
import { usePickupLocationService } from './pickup/usePickupLocationService'

/** Finds a store to collect from, near a typed place or the device. */
export function AutoCompletePickupScene() {
  // The first namespace is the default, so the placeholder comes from store-search while the title
  // has to name delivery-address. With useSuspense false the scene renders even before the texts
  // are loaded.
  const { t } = useTranslation(['store-search', 'delivery-address', 'pickup-search'], { useSuspense: false })
  const { currentLocationAddressRequest, resetLocationAddressRequest } = usePickupLocationService()

  return (
    <Screen screenName="pickup-address-auto-complete" screenClass="pickup-address-results-scene">
      <View testID="pickup-address-results" style={layout.cards}>
        <PickupAddressSearch
          testID="pickup-search"
          type="Pickup"
          title={t('delivery-address:AddressSearchTitle')}
          placeholder={t('PickupAddressSearchPlaceholder')}
          detectedLocation={currentLocationAddressRequest}
          resetLocation={resetLocationAddressRequest}
          onCompletePickup={(storeNo) => openTimedOrder(storeNo, { storeNo, method: 'Pickup' })}
        />
      </View>
    </Screen>
  )
}
