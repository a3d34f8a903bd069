/*
 * Finds the address for the device's position and keeps it in state. The effect resolves once the
 * provider is loaded and there is a position or one is on its way; each run takes a new turn, and
 * an answer is stored only if its turn is still the latest. Failures are logged.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useFeatures } from '../../contexts/AddressFeatureContext'
import type { Address, AddressViewMode } from '../../core/address'
import { useLatestTurn } from '../../core/useLatestTurn'
import { getAddressFilteringOptions } from '../../fields/addressFilteringOptions'
import { DeliverySearchErrorEventCodes } from '../deliverySearchErrorCodes'
import type { NearbyLocation } from '../deliverySearchTypes'
import { useFindAddressByGeolocation } from '../position/useFindAddressByGeolocation'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'

/** The address at the device's position, once it is known. */
export function useCurrentLocationAddress(
  nearby: NearbyLocation | undefined,
  viewMode: AddressViewMode,
): Address | undefined {
  const [address, setAddress] = useState<Address>()
  const { currentCountryCode } = useCustomer()
  const { isLoaded, findAddressByGeolocation } = useFindAddressByGeolocation()
  const { reportLocationServicesOn } = useReportAutoCompleteDelivery()
  const { logErrorEvent } = useDeliverySearchEventLogger()
  const { featureEnabled } = useFeatures()
  const [isWeighted] = featureEnabled('DeliveryAddressSearch-CurrentLocationUseWeightedOption')
  const startTurn = useLatestTurn()
  const { location, isLoading } = nearby ?? {}

  // As an effect event it reads the current country, flag and view mode, yet a change of these
  // starts no new lookup.
  const resolve = useEffectEvent(() => {
    // The turn is taken before the check for a location, so a new loading phase also retires a
    // lookup still under way.
    const isLatest = startTurn()
    reportLocationServicesOn()
    if (!location) return

    const options = getAddressFilteringOptions(currentCountryCode, isWeighted, viewMode)
    void findAddressByGeolocation(location, options).then(({ data, hasError, errorCode }) => {
      // An answer without data clears the former address; a failure is logged below even when its
      // turn has passed.
      if (isLatest()) setAddress(data)
      if (!hasError) return
      logErrorEvent(
        DeliverySearchErrorEventCodes.FailedToGetAddressByGeolocation,
        `Failed to get nearby address by geolocation to display in delivery preview list. Reason: ${errorCode}`,
        { errorCode },
      )
    })
  })
  useEffect(() => {
    if (isLoaded && (location || isLoading)) resolve()
  }, [isLoaded, location, isLoading])

  // Without a location the stored address is withheld, though it stays in state.
  return location && address
}
