/*
 * Translates feature keys and the order-change state into the named switches that the selection
 * steps read, so that those steps need no feature keys for them.
 */
import { useFeatures } from '../../contexts/AddressFeatureContext'
import { useModalNavigation } from '../../contexts/AddressNavigationContext'
import type { AddressFlagKey } from '../../host/addressFlagKey'
import type { SelectionFlags } from './selectionContext'

export function useSelectionFlags(): SelectionFlags {
  const { featureEnabled } = useFeatures()
  const { isProcessingChangeOrderDetails } = useModalNavigation()
  // Several keys count as on only when every one is. With both store-lookup keys on,
  // skipsStoreLookup is true for a new order but false while order details are being changed.
  const allOn = (...keys: AddressFlagKey[]) => featureEnabled(...keys).every(Boolean)

  return {
    // No order-time step follows a change of address. Without the lookup, the old address's store would stay.
    skipsStoreLookup: allOn('DynamicTerritories', 'LovableHome') && !isProcessingChangeOrderDetails,
    asksForAdditionalFields: allOn('DeliveryAddressSearch-ShowAdditionalFieldsOnConfirmAddress'),
    keepsOwnAddressList: allOn('DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses'),
    confirmsRecentAddresses: allOn('DeliveryAddressSearch-TriggerConfirmationForNotConfirmedAddress'),
    isPostcodeFirst: allOn('DeliveryAddressSearch-ShowPreConfirmAddress'),
    opensMapWhenInvalid: allOn('DeliveryAddressSearch-InvalidAddressAutoSwitchMapView'),
  }
}
