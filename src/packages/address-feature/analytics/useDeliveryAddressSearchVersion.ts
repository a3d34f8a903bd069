/*
 * Reduces three feature flags to one name for the delivery search, which the reports carry.
 */
import { useFeatures } from '../contexts/AddressFeatureContext'
import type { Features } from '../host/hostServices'

function searchVersion({ featureEnabled }: Features) {
  // The answers are read by position, so both lists must keep the same order.
  const [packageSearch, autoComplete, listAndMap] = featureEnabled(
    'DeliveryAddressSearch-Feature',
    'AutoCompleteDeliveryAddress',
    'AutoCompleteListMapDeliveryAddress',
  )
  // This flag outranks the other two, and listAndMap matters only with autoComplete on.
  if (packageSearch) return 'DeliveryAddressSearchFeature'
  if (!autoComplete) return 'ClassicAddressSearch'
  return listAndMap ? 'AutoCompleteListMapDeliveryAddress' : 'AutoCompleteDeliveryAddress'
}

/** Which generation of the delivery search the flags switch on. */
export function useDeliveryAddressSearchVersion() {
  const features = useFeatures()
  return { deliveryAddressSearchVersion: searchVersion(features) } as const
}
