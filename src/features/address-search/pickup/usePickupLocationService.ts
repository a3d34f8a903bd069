import noop from 'lodash/noop'
import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from '#/features/order-start/location/useLocation'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { useFeatureBool } from '#/services/flags/useFeature'
import { MATCH_RADIUS_METRES } from '../google/deliveryAddressRequests'
import {
  mapGoogleGeoAddressToLocationAddressRequest,
  type LocationAddressRequest,
} from '../google/geocoderLines'
import { fetchGoogleReverseGeocode } from '../google/googleRequests'
import { useGoogleCaller } from '../google/useGoogleCaller'

/** The address at the device's position, with which the pickup search fills itself in. */
export function usePickupLocationService() {
  const isEnabled = useFeatureBool('AutoCompletePickupLocationService')
  const { location } = useLocation()
  const caller = useGoogleCaller()
  const [request, setRequest] = useState<LocationAddressRequest>()

  const locate = useEffectEvent((geoLocation: GeoLocation) => {
    fetchGoogleReverseGeocode({ ...caller, geoLocation }).then(
      (answer) =>
        setRequest(mapGoogleGeoAddressToLocationAddressRequest(geoLocation, answer, MATCH_RADIUS_METRES)),
      noop,
    )
  })
  useEffect(() => {
    if (isEnabled && location) locate(location.coords)
  }, [isEnabled, location])

  return { currentLocationAddressRequest: request, resetLocationAddressRequest: () => setRequest(undefined) }
}
