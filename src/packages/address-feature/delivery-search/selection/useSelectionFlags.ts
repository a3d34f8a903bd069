import { useFeatures } from '../../contexts/AddressFeatureContext'
import type { AddressFlagKey } from '../../host/addressFlagKey'
import type { SelectionFlags } from './selectionContext'

export function useSelectionFlags(): SelectionFlags {
  const { featureEnabled } = useFeatures()
  const allOn = (...keys: AddressFlagKey[]) => featureEnabled(...keys).every(Boolean)

  return {
    skipsStoreLookup: allOn('DynamicTerritories', 'LovableHome'),
    asksForAdditionalFields: allOn('DeliveryAddressSearch-ShowAdditionalFieldsOnConfirmAddress'),
    keepsOwnAddressList: allOn('DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses'),
    confirmsRecentAddresses: allOn('DeliveryAddressSearch-TriggerConfirmationForNotConfirmedAddress'),
    isPostcodeFirst: allOn('DeliveryAddressSearch-ShowPreConfirmAddress'),
    opensMapWhenInvalid: allOn('DeliveryAddressSearch-InvalidAddressAutoSwitchMapView'),
  }
}
