import noop from 'lodash/noop'
import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useLocation } from '#/features/order-start/location/useLocation'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { splitSettingIntoMultipleValues } from '#/packages/address-feature/core/addressText'
import type { StartTurn } from '#/packages/address-feature/core/useLatestTurn'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useGoogleCaller } from '../google/useGoogleCaller'
import { useAddressSearchDetails } from '../stores/useAddressSearchDetails'
import { locatePoint, type LocatedLine } from './locatePoint'

/** The address at the device, a tap or a search pick, with the answer of the store lookup for it. */
export function useLocatedAddress(startPick: StartTurn) {
  const { t } = useTranslation('delivery-address')
  const caller = useGoogleCaller()
  const { GOOGLE_PLACES_DELIVERY_TYPES } = useCountryConfig()
  const { location } = useLocation()
  const lookup = useAddressSearchDetails()
  const [geoAddress, setGeoAddress] = useState<LocatedLine>()
  // The device may be found only after the customer has typed, tapped or picked something.
  const [followsDevice, setFollowsDevice] = useState(true)

  /** The earlier answer goes with the earlier address, so that the two can never be mixed up. */
  function show(line?: LocatedLine) {
    lookup.reset()
    setGeoAddress(line)
    void lookup.fetchStoreDetails(line?.additionalData)
  }

  function hold(line?: LocatedLine) {
    startPick()
    setFollowsDevice(false)
    show(line)
  }

  function locate(point: GeoLocation, isCurrentLocation: boolean) {
    const isLatest = startPick()
    const placeTypes = splitSettingIntoMultipleValues(GOOGLE_PLACES_DELIVERY_TYPES)
    locatePoint(point, placeTypes, caller).then((line) => {
      if (line && isLatest()) show(isCurrentLocation ? { ...line, name: t('Current Location') } : line)
    }, noop)
  }

  function fetchGeoAddress(point: GeoLocation) {
    hold(undefined)
    locate(point, false)
  }

  function locateDevice() {
    if (location) locate(location.coords, true)
  }

  function followDevice() {
    setFollowsDevice(true)
    locateDevice()
  }

  const onNewPosition = useEffectEvent(() => {
    if (followsDevice) locateDevice()
  })
  useEffect(() => onNewPosition(), [location])

  return {
    geoAddress,
    storeDetails: lookup.isLoading ? undefined : lookup.storeDetails,
    storeServerError: lookup.error,
    hold,
    clear: () => hold(undefined),
    followDevice,
    fetchGeoAddress,
    retryStore: () => show(geoAddress),
  }
}
