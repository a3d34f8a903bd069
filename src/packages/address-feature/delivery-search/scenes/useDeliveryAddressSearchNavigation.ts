/*
 * Leads the customer out of the delivery search, to the fallback search, a pickup search or the
 * timed order page. The first two report the choice and then navigate at once. The third hands its
 * navigation to the address update, which decides whether it runs.
 */
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useFeatures } from '../../contexts/AddressFeatureContext'
import { useNavigation } from '../../contexts/AddressNavigationContext'
import type { Address } from '../../core/address'
import type { StoreRecord } from '../../core/storeRecord'
import { useSetDeliveryAddress } from './useSetDeliveryAddress'

/** The three ways out of the delivery search. */
export function useDeliveryAddressSearchNavigation() {
  const navigation = useNavigation()
  const { reportSelectedClassicDeliverySearch, reportSelectedPickup } = useReportAutoCompleteDelivery()
  const { processUpdatingDeliveryAddress } = useSetDeliveryAddress()
  const { featureEnabled } = useFeatures()
  // The results come back in the order of the names, so the two lists must be kept in step.
  const [hasStoreSearch, hasPickupAutoComplete] = featureEnabled(
    'PickupStoreSearch-Feature',
    'AutoCompletePickupAddress',
  )

  function navigateToFallbackDeliveryAddressSearch(input = '') {
    reportSelectedClassicDeliverySearch(input)
    navigation.navigateToFallbackDeliverySearch()
  }

  function navigateToPickupSearch() {
    reportSelectedPickup()
    // Store search wins when both features are on, and the legacy search is what remains when
    // neither is.
    if (hasStoreSearch) navigation.navigateToPickupStoreSearchFeature()
    else if (hasPickupAutoComplete) navigation.navigateToAutoCompletePickupSearch()
    else navigation.navigateToLegacyPickupSearch()
  }

  function navigateTimedOrderPage(address: Address, store?: StoreRecord) {
    // The navigation is passed as the last step, run after the order has its service method and
    // address. On the web, a store that calls for a redirect opens a link instead. Without a store
    // there is no redirect, so the navigation runs.
    processUpdatingDeliveryAddress(address, store, navigation.navigateToTimedOrder)
  }

  return { navigateToFallbackDeliveryAddressSearch, navigateToPickupSearch, navigateTimedOrderPage }
}
