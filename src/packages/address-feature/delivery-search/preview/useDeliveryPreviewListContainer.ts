/*
 * Assembles the preview list and handles a press on it. The address at the device's position and
 * the stored addresses become two groups of lines; a press comes back as a line key, which is
 * looked up in the same two lists, reported and passed on through deliveryAddressChange. The key
 * pressed last is kept as state.
 */
import compact from 'lodash/compact'
import { useState } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useTranslation } from '../../contexts/AddressFeatureContext'
import { DeliverySearchTranslationKeys } from '../../core/deliverySearchTranslationKeys'
import type { DeliverySearch, NearbyLocation } from '../deliverySearchTypes'
import { useDeliveryAddresses } from '../stored-addresses/useDeliveryAddresses'
import {
  buildAddressListGroup,
  buildDeliveryAddressListGroup,
  buildLoadingGroup,
  CURRENT_LOCATION_LINE,
  findAddressByDisplayKey,
  STORED_ADDRESS_LINE,
} from './addressListGroups'
import { useCurrentLocationAddress } from './useCurrentLocationAddress'

export type PreviewListProps = Pick<DeliverySearch, 'viewMode' | 'deliveryAddressChange'> & {
  nearbyLocation?: NearbyLocation
  hideComponent?: boolean
}

const STORED_ADDRESS_COUNT = 5

/** What stands under the empty search box: the address at the device's position, and the stored ones. */
export function useDeliveryPreviewListContainer({
  nearbyLocation,
  hideComponent,
  deliveryAddressChange,
  viewMode,
}: PreviewListProps) {
  const { t } = useTranslation('delivery-address')
  const { reportSelectedCurrentLocation, reportSelectedRecentLocation } = useReportAutoCompleteDelivery()
  const { deliveryAddresses } = useDeliveryAddresses({ returnedAddressCount: STORED_ADDRESS_COUNT })
  // A list of one or none, so that both groups go through the same functions.
  const currentAddresses = compact([useCurrentLocationAddress(nearbyLocation, viewMode)])
  const [selectedAddressKey, setSelectedAddressKey] = useState<string>()

  const currentTitle = t(DeliverySearchTranslationKeys.NearByAddresses, 'Current')
  // A known address takes precedence over the placeholder, even while isLoading is set. With
  // neither, the group is left out.
  const deliveryAddressListGroup = buildDeliveryAddressListGroup(
    buildAddressListGroup(currentTitle, currentAddresses, CURRENT_LOCATION_LINE) ??
      (nearbyLocation?.isLoading ? buildLoadingGroup(currentTitle) : undefined),
    buildAddressListGroup(
      t(DeliverySearchTranslationKeys.RecentAddresses, 'Recent'),
      deliveryAddresses,
      STORED_ADDRESS_LINE,
    ),
  )

  function onDeliveryAddressSelect(key: string) {
    setSelectedAddressKey(key)
    // Both lists can hold the same key; the stored address then wins, and the pick is reported as
    // recent.
    const stored = findAddressByDisplayKey(deliveryAddresses, key)
    const current = findAddressByDisplayKey(currentAddresses, key)

    if (stored) {
      reportSelectedRecentLocation(stored)
      deliveryAddressChange('SelectedRecentAddress', stored)
    } else if (current) {
      reportSelectedCurrentLocation(current)
      deliveryAddressChange('SelectedCurrentLocationAddress', current)
    }
  }

  // Hiding affects the flag alone; the groups are built either way.
  return {
    showDeliveryPreviewList: !hideComponent && deliveryAddressListGroup.items.length > 0,
    deliveryAddressListGroup,
    selectedAddressKey,
    onDeliveryAddressSelect,
  }
}
