/*
 * Builds the markers for the map: the delivery pin and, for a position search with debug data, its
 * candidates. Just the delivery pin centres the map, so the candidates do not pull the view away
 * from it.
 */
import type { Address, GeoLocation } from '../../core/address'
import type { MapMarkerLocation } from '../../maps/mapViewProps'
import type { DebugMarkerLocation } from '../position/useFindAddressByGeolocation'

const pinIcon = (size: number) => ({ iconName: 'DeliveryLocationPin', width: size, height: size }) as const

export function createDeliveryLocationMarker(
  address: Pick<Address, 'geoLocation'> | undefined,
  moveable: boolean,
  isKitPin: boolean,
  label: string,
): MapMarkerLocation | undefined {
  // Without a position there is no marker, and the result is undefined.
  return (
    address?.geoLocation && {
      markerId: 'DeliveryLocationPin',
      ...address.geoLocation,
      moveable,
      centreMapToMarker: true,
      markerImage: isKitPin ? { type: 'label', label, isPin: true, color: 'blue' } : pinIcon(60),
    }
  )
}

function debugMarker(markerId: string, position: GeoLocation, size: number): MapMarkerLocation {
  return { markerId, ...position, moveable: false, centreMapToMarker: false, markerImage: pinIcon(size) }
}

/** Where the candidates of a position search lie. */
export function buildDebugMarkers(debug: DebugMarkerLocation | undefined): MapMarkerLocation[] {
  if (!debug) return []
  // The sizes tell the markers apart: 20 for the other candidates, 40 for the chosen one and 60
  // for the delivery pin when it uses the icon.
  return [
    ...debug.otherMarkerLocations.map((position) => debugMarker('OtherLocationPin', position, 20)),
    debugMarker('ChosenLocationPin', debug.chosenMarkerLocation, 40),
  ]
}
