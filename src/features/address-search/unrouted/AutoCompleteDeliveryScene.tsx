import { Screen } from '#/components/screen/Screen'
import { DeliveryAddress } from './delivery-body/DeliveryAddress'
import { useDeliverySearchViewSwitcher } from './delivery-body/useDeliverySearchViewSwitcher'
import { useDeliveryCurrentLocation } from './useDeliveryCurrentLocation'

/** A delivery search that lets the customer type what the found address lacks. No route shows it. */
export function AutoCompleteDeliveryScene() {
  const location = useDeliveryCurrentLocation()
  const { currentDeliverySearchView, toggleViewChange } = useDeliverySearchViewSwitcher()

  return (
    <Screen screenName="delivery-address-auto-complete" screenClass="delivery-address-results-scene">
      <DeliveryAddress
        {...location}
        testID="delivery-address"
        searchMode={currentDeliverySearchView}
        onMapStateChange={toggleViewChange}
      />
    </Screen>
  )
}
