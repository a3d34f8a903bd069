/*
 * Looks up the address at the device's position and keeps it as a line under a translated name.
 * Callers start it with reverseGeocodeLocation and read the outcome from addressLine, which stays
 * undefined until a first lookup succeeds.
 */
import noop from 'lodash/noop'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { MATCH_RADIUS_METRES } from '../../google/deliveryAddressRequests'
import { fetchGoogleReverseGeocode } from '../../google/googleRequests'
import { useGoogleCaller } from '../../google/useGoogleCaller'
import { mapGoogleGeoAddressToDetectedLocationAddressLine } from './currentLocationLine'

/** The "Current Location" line. A position without an address leaves the last line standing. */
export function useGeocoder() {
  const { t } = useTranslation('delivery-address')
  const caller = useGoogleCaller()
  const [addressLine, setAddressLine] = useState<AddressLine<never>>()

  async function reverseGeocodeLocation(geoLocation: GeoLocation, placeTypes: readonly string[]) {
    // A failed request becomes undefined here, so it does not reject the promise, and the mapping
    // below gets undefined for its results.
    const answer = await fetchGoogleReverseGeocode({ ...caller, geoLocation }).catch(noop)
    const line = mapGoogleGeoAddressToDetectedLocationAddressLine(
      geoLocation,
      answer?.results,
      MATCH_RADIUS_METRES,
      t('Current Location'),
      placeTypes,
    )
    if (line) setAddressLine(line)
  }

  return { addressLine, reverseGeocodeLocation }
}
