/*
 * Takes the addresses from the batch context, leaves out the hidden ones, converts the rest for
 * the market and language, and splits them by type into recent and saved.
 */
import { useBatchAddress } from '#/features/order-start/addresses/BatchAddressContext'
import { AddressTypes } from '#/packages/address-feature/core/address'
import { mapStoredCustomerAddressToAddress } from '#/packages/address-feature/core/addressConverters'
import type { CustomerDeliveryAddresses } from '#/packages/address-feature/host/hostServices'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'

/** The stored addresses that a store still delivers to. */
export function useAddressProviderCustomerAddresses(): CustomerDeliveryAddresses {
  const { COUNTRY } = useCountryConfig()
  const { language } = useLanguage()
  // Hidden entries go before the conversion, since `hidden` is read from the stored shape. The
  // `type` used below exists only on the converted one.
  const addresses = useBatchAddress()
    .filter(({ hidden }) => !hidden)
    .map((stored) => mapStoredCustomerAddressToAddress(stored, COUNTRY, language))

  // Both lists keep the order of the source, and an address of another type would be in neither.
  return {
    recentDeliveryAddresses: addresses.filter(({ type }) => type === AddressTypes.Recent),
    savedDeliveryAddresses: addresses.filter(({ type }) => type === AddressTypes.Saved),
  }
}
