/*
 * Feeds the known-addresses card from two sources: the located address, offered as nearby only
 * once store details exist, and the customer's recent addresses, mapped to lines and cut to
 * MAX_RECENT_LINES. A pick goes back to the parent in the shape its callback needs: the delivery
 * request with its store, or the stored address that the line carries in `additionalData`.
 */
import { useTranslation } from 'react-i18next'
import { mapCustomerAddressesToAddressLines } from '#/features/delivery-address/saved-addresses/mapCustomerAddressesToAddressLines'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { KnownAddressesCard, MAX_RECENT_LINES } from '../search-card/KnownAddressesCard'
import type { StoreDetails } from '../stores/storeDetails'
import type { LocatedLine } from './locatePoint'

type Props = {
  geoAddress?: LocatedLine
  storeDetails?: StoreDetails
  recentAddresses: readonly StoredCustomerAddress[]
  onSelectNearby: (address: DeliveryAddressRequest, store: StoreDetails) => void
  onSelectRecent: (address: StoredCustomerAddress) => void
}

export function DeliveryAddressList(props: Props) {
  const { geoAddress, storeDetails, recentAddresses, onSelectNearby, onSelectRecent } = props
  const { t } = useTranslation('delivery-address')

  function selectNearby() {
    // A located line without `additionalData` is a bare map point with no address behind it, so
    // pressing it does nothing.
    if (geoAddress?.additionalData && storeDetails) onSelectNearby(geoAddress.additionalData, storeDetails)
  }

  return (
    <KnownAddressesCard
      testID="delivery-address-list"
      nearby={storeDetails && geoAddress}
      recent={mapCustomerAddressesToAddressLines(recentAddresses, t, false, true).slice(0, MAX_RECENT_LINES)}
      onSelectNearby={selectNearby}
      onSelectRecent={({ additionalData }) => additionalData && onSelectRecent(additionalData)}
    />
  )
}
