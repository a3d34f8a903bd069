import { useCustomer } from '../contexts/AddressCustomerContext'
import { useFeatures } from '../contexts/AddressFeatureContext'

const FLAGS = [
  'AutoCompleteDeliveryAddress',
  'AutoCompleteDeliveryAddressFieldsDisplayCheckout',
  'AutoCompleteDeliveryAddressFieldsHidden',
  'DeliveryAddressSearch-Feature',
  'DeliveryAddressSearch-ShowAdditionalFieldsCheckout',
] as const

/** A feature counts as on when either the package or its host sees it so. */
function useAdditionalDeliveryAddressSearchFeatures() {
  const { featureEnabled, nativeFeatureEnabled } = useFeatures()
  const own = featureEnabled(...FLAGS)
  const native = nativeFeatureEnabled(...FLAGS)

  return {
    autoCompleteDeliveryEnabled: own[0] || native[0],
    autoCompleteDisplayAdditionalFieldsCheckout: own[1] || native[1],
    autoCompleteDeliveryAddressFieldsHidden: own[2] || native[2],
    deliveryAddressSearchFeature: own[3] || native[3],
    deliveryAddressSearchShowAdditionalFieldsCheckout: own[4] || native[4],
  }
}

export function useWcaAdditionalFields() {
  const flags = useAdditionalDeliveryAddressSearchFeatures()
  const { currentCountryCode } = useCustomer()

  const byAutoComplete =
    flags.autoCompleteDeliveryEnabled &&
    flags.autoCompleteDisplayAdditionalFieldsCheckout &&
    !flags.autoCompleteDeliveryAddressFieldsHidden
  const bySearch =
    flags.deliveryAddressSearchFeature && flags.deliveryAddressSearchShowAdditionalFieldsCheckout

  return {
    displayAdditionalFieldsWca: byAutoComplete || bySearch,
    // Japan's classic form stops at the chome, so the rest of the address is asked for later.
    shouldSaveExtraAddress:
      currentCountryCode === 'JP' &&
      !flags.autoCompleteDeliveryEnabled &&
      !flags.deliveryAddressSearchFeature,
  }
}
