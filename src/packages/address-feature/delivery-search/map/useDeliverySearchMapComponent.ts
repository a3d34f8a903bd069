/*
 * Works out what the map shows from the selected address, the current error and the map's own
 * events. The pin has its own state, since it must outlast a cleared selection and can move to a
 * point without an address. A press or a moved marker goes to lookUp, which receives movePin, and
 * a newly selected address comes back through the props and updates the pin. Until onMapLoad has
 * run, the address is withheld and there are no markers.
 */
import { useState } from 'react'
import { useTranslation } from '../../contexts/AddressFeatureContext'
import type { GeoLocation } from '../../core/address'
import { useCountryConfig } from '../../host/useCountryConfig'
import { useDetectPlatform } from '../../host/useDetectPlatform'
import { isSameGeoLocation } from '../../maps/mapGeometry'
import type { MapViewableArea } from '../../maps/mapViewProps'
import { getRequiredMapZoomLevel, MARKETS_DEFAULT_ZOOM_LEVEL_METRES } from '../../maps/marketMaps'
import type { DeliverySearch } from '../deliverySearchTypes'
import type { DebugMarkerLocation, LocatedAddress } from '../position/useFindAddressByGeolocation'
import { buildDebugMarkers, createDeliveryLocationMarker } from './deliveryMarkers'
import { type MapLookupProps, useMapPointLookup } from './useMapPointLookup'

export type DeliverySearchMapProps = MapLookupProps &
  Pick<DeliverySearch, 'deliveryAddress' | 'currentError'> & {
    mapViewableArea?: MapViewableArea
    useUboUxIcon?: boolean
  }

type Pin = { geoLocation?: GeoLocation; zoomLevel?: number; debug?: DebugMarkerLocation }

/**
 * For an unchanged position the previous object itself is returned, so its zoom level and
 * candidates stay and React sees no change. At a new position the candidates are carried over
 * unless the address brings its own.
 */
function pinFor(address: LocatedAddress, previous: Pin): Pin {
  const { geoLocation, countryCode, addressProviderDetails, debugMarkerLocation = previous.debug } = address
  if (isSameGeoLocation(geoLocation, previous.geoLocation)) return previous
  return {
    geoLocation,
    zoomLevel: getRequiredMapZoomLevel(countryCode, addressProviderDetails),
    debug: debugMarkerLocation,
  }
}

/** Follows the selection, stays put without one, and can be moved to a point that has no address. */
function usePin(address: LocatedAddress | undefined) {
  const [pin, setPin] = useState<Pin>({})
  const [followed, setFollowed] = useState<LocatedAddress>()
  // Compares by identity and sets state while rendering, which makes React render again before the
  // old pin is shown. Recording the address first ends the loop. A cleared selection is recorded
  // too but leaves the pin alone, so picking the same address again counts as a change and brings
  // a moved pin back to it.
  if (address !== followed) {
    setFollowed(address)
    if (address) setPin(pinFor(address, pin))
  }

  // Changes the position but keeps the zoom level and the candidates. A pin without a position
  // stays empty, so the first position has to come from a selected address.
  const movePin = (point: GeoLocation) =>
    setPin((current) => (current.geoLocation ? { ...current, geoLocation: point } : current))
  return { pin, movePin }
}

export function useDeliverySearchMapComponent(props: DeliverySearchMapProps) {
  const { deliveryAddress, currentError, mapViewableArea, useUboUxIcon: isKitPin = false } = props
  const { t } = useTranslation('delivery-address')
  const { platform } = useDetectPlatform()
  const { getConfigValueAsString } = useCountryConfig()
  const [isMapLoaded, setIsMapLoaded] = useState(false)
  const { pin, movePin } = usePin(isMapLoaded ? deliveryAddress : undefined)
  const { isLoaded, lookUp } = useMapPointLookup(props, movePin)

  // An error lifts the veil as well, so that the customer can see the map and choose another
  // point.
  const showScrimOverlay = !deliveryAddress && !currentError
  const [visibleArea, setVisibleArea] = useState(mapViewableArea)
  // The area passed on changes just while the map is loaded and unveiled, and a missing area
  // leaves the last one in place. The comparison stops the repeated render once the new area is
  // stored.
  if (isMapLoaded && !showScrimOverlay && mapViewableArea && mapViewableArea !== visibleArea)
    setVisibleArea(mapViewableArea)

  const marker = createDeliveryLocationMarker(
    pin,
    platform === 'web',
    isKitPin,
    t('deliveryPinLabel', 'Deliver Here'),
  )

  return {
    googleMapsSettings: { mapId: getConfigValueAsString('GOOGLE_MAP_ID_DELIVERY_SEARCH') ?? '' },
    markerLocations: marker ? [marker, ...buildDebugMarkers(pin.debug)] : [],
    onMapLoad: () => setIsMapLoaded(true),
    // Presses are ignored until the lookup reports that it is loaded.
    onMapPress: (point: GeoLocation) => void (isLoaded && lookUp(point)),
    // A move without a location is ignored.
    onMarkerMove: ({ location }: { location?: GeoLocation }) => void (location && lookUp(location)),
    onLoadZoomLevel: MARKETS_DEFAULT_ZOOM_LEVEL_METRES,
    currentZoomLevel: pin.zoomLevel,
    mapViewAbleAreaOverride: visibleArea,
    showScrimOverlay,
  }
}
