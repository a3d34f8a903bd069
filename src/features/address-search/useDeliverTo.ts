import { StackActions, useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useChooseDelivery } from '#/features/delivery-address/useChooseDelivery'
import { mapDeliveryAddressWithAdditionalFieldsToStoredCustomerAddress } from '#/ordering/addresses/additionalFields'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { navigate } from '#/services/routing/navigationRef'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** The ways out of a delivery search once there is an address with a store. */
export function useDeliverTo() {
  const { t } = useTranslation('delivery-address')
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { COUNTRY } = useCountryConfig()
  const hidesFields = useFeatureBool('AutoCompleteDeliveryAddressFieldsHidden')
  const asksAtCheckout = useFeatureBool('AutoCompleteDeliveryAddressFieldsDisplayCheckout')
  const { reportDeliveryAddressSelected } = useReportCheckout()
  const chooseDelivery = useChooseDelivery()

  function selectCustomerAddress(address: StoredCustomerAddress) {
    chooseDelivery()
    dispatch(rootActions.addCustomerAddress({ ...address, saved: false, hidden: false }))
    reportDeliveryAddressSelected()
    navigation.dispatch(StackActions.replace('timedOrder'))
  }

  function navigateTimedOrder(address: DeliveryAddressRequest) {
    if (!COUNTRY) return
    selectCustomerAddress(
      mapDeliveryAddressWithAdditionalFieldsToStoredCustomerAddress(t, address, undefined, COUNTRY),
    )
  }

  /** A newly found address goes on to be confirmed, unless the flags leave out its extra fields. */
  function selectFoundAddress(address: DeliveryAddressRequest, storeNo: number) {
    // The answer can come after a link has started another order above this screen.
    if (!navigation.isFocused()) return
    const searchAddress = { ...address, storeNo }
    dispatch(rootActions.addSearchAddress(searchAddress))
    if (hidesFields || asksAtCheckout) navigateTimedOrder(searchAddress)
    else navigate('confirmAddress')
  }

  return { selectCustomerAddress, selectFoundAddress }
}
