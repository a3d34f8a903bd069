import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useCustomerDeliveryAddresses, useFeatures } from '../../contexts/AddressFeatureContext'
import type { Address } from '../../core/address'
import { addOrUpdateAddressDeliveryModelOnly, filterDeliveryAddresses } from './addressList'

/** The customer's earlier delivery addresses: the package's own list or, without the flag, the host's. */
export function useDeliveryAddresses({ returnedAddressCount }: { returnedAddressCount?: number } = {}) {
  const { currentCountryCode, storedDeliveryAddresses, setStoredDeliveryAddresses, addDeliveryAddress } =
    useCustomer()
  const { recentDeliveryAddresses, savedDeliveryAddresses } = useCustomerDeliveryAddresses()
  const { featureEnabled } = useFeatures()
  const [keepsOwnList] = featureEnabled('DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses')
  const source = keepsOwnList
    ? storedDeliveryAddresses
    : [...recentDeliveryAddresses, ...savedDeliveryAddresses]

  /** Gives the id under which the address is stored. */
  function addOrUpdateAddress(address: Address | undefined): string | undefined {
    if (!address) return undefined
    if (!keepsOwnList) {
      addDeliveryAddress(address)
      return address.id
    }

    const list = addOrUpdateAddressDeliveryModelOnly(address, storedDeliveryAddresses)
    setStoredDeliveryAddresses(list)
    return list[0].id
  }

  return {
    deliveryAddresses: filterDeliveryAddresses(source, currentCountryCode, returnedAddressCount),
    addOrUpdateAddress,
    addOrUpdateAddressDeliveryModelOnly,
  }
}
