import noop from 'lodash/noop'
import { useState } from 'react'
import { useLocation } from '#/features/order-start/location/useLocation'
import { useLoadEffect } from '#/packages/address-feature/core/useLoadEffect'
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

  useLoadEffect(
    isEnabled ? location?.coords : undefined,
    (geoLocation) =>
      geoLocation &&
      fetchGoogleReverseGeocode({ ...caller, geoLocation }).then((answer) =>
        mapGoogleGeoAddressToLocationAddressRequest(geoLocation, answer, MATCH_RADIUS_METRES),
      ),
    setRequest,
    noop,
  )

  return { currentLocationAddressRequest: request, resetLocationAddressRequest: () => setRequest(undefined) }
}
