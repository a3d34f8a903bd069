/*
 * Supplies the customer's position to the package in two forms. The screen version only reads what
 * `useLocation` gives, while the sheet version also starts a lookup when it mounts. Both keep the
 * last usable position, so a later reading of zeroes does not wipe it out.
 */
import { createContext, use, useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from '#/features/order-start/location/useLocation'
import type {
  CurrentLocation,
  CurrentLocationOptions,
} from '#/packages/address-feature/contexts/AddressLocationServicesContext'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import type { Position } from '#/platform/location/types'

/** Gives true to the first caller in each scene of the sheet, who may then ask for the permission. */
export const ClaimPermissionCheckContext = createContext<() => boolean>(() => true)

/** The last usable position. A device without a fix reports zeroes. */
function useLastKnownLocation(position: Position | undefined): GeoLocation | undefined {
  const [known, setKnown] = useState<Position>()
  // Setting state while rendering makes React render again at once, and the comparison with
  // `known` stops that from repeating. Zero is falsy, so a reading of 0, 0 leaves the earlier
  // position in place.
  if (position !== known && position?.coords.latitude && position.coords.longitude) setKnown(position)

  return known && { latitude: known.coords.latitude, longitude: known.coords.longitude }
}

export function useCurrentLocationService({
  currentLocationEnabled,
}: CurrentLocationOptions): CurrentLocation {
  const { location: position } = useLocation()
  // Switching the option off stops new positions from getting through, but one already kept is
  // still returned.
  const location = useLastKnownLocation(currentLocationEnabled ? position : undefined)
  return { loading: false, location }
}

export function useCurrentLocationServiceModal({
  currentLocationEnabled,
}: CurrentLocationOptions): CurrentLocation {
  const {
    location: position,
    checkPermissionCallback,
    locateIfGranted,
  } = useLocation({ onLoadDontCheckPermission: true })
  const claimPermissionCheck = use(ClaimPermissionCheckContext)
  const location = useLastKnownLocation(position)

  const locate = useEffectEvent(() => {
    // The option is tested first, so a caller that wants no location does not use up the scene's
    // single claim. The claimant may prompt the customer; later callers locate only if permission
    // was already granted.
    if (currentLocationEnabled) void (claimPermissionCheck() ? checkPermissionCallback() : locateIfGranted())
  })
  // The empty list ties this to mounting, so turning the option on later does not start a lookup.
  useEffect(() => locate(), [])

  return { loading: false, location }
}
