/*
 * Keeps the marker list and centre that the web view is shown, and derives both from props while
 * rendering rather than in effects. Touches go to the caller's handler first and then move the
 * centre. With one marker, the next render puts the centre back on it, so the move lasts only if
 * the caller moves the marker there.
 */
import isEqual from 'lodash/isEqual'
import { useState } from 'react'
import type { GeoLocation } from '../core/address'
import { useCountryConfig } from '../host/useCountryConfig'
import { AzureMapsWebView } from './AzureMapsWebView'
import { hasMarkerLocations, isSameGeoLocation } from './mapGeometry'
import type { MapViewProps, MarkerEvent } from './mapViewProps'

const CLOSEST_ZOOM = 20

export function AzureMaps({
  markerLocations,
  currentZoomLevel,
  onLoadZoomLevel,
  mapContainerStyle,
  onMapLoad,
  onMapPress,
  onMarkerMove,
  onMarkerSelect,
}: MapViewProps) {
  const apiKey = useCountryConfig().getConfigValueAsString('AZURE_MAPS_SUBSCRIPTION_KEY') ?? ''

  // An empty list leaves the last markers on the map.
  const [markers, setMarkers] = useState<MapViewProps['markerLocations']>()
  // Setting state here renders again at once, so the deep comparison ends the loop even for a
  // caller that builds an equal array each time.
  if (hasMarkerLocations(markerLocations) && !isEqual(markerLocations, markers)) setMarkers(markerLocations)

  // A single marker holds the centre; otherwise it follows the customer's touches.
  const [center, setCenter] = useState<GeoLocation>({ latitude: 0, longitude: 0 })
  const onlyMarker = markerLocations.length === 1 ? markerLocations[0] : undefined
  if (onlyMarker && !isSameGeoLocation(onlyMarker, center)) {
    setCenter({ latitude: onlyMarker.latitude, longitude: onlyMarker.longitude })
  }

  function press(location: GeoLocation) {
    // Without a handler a tap leaves the centre alone too.
    if (!onMapPress) return
    onMapPress(location)
    setCenter(location)
  }

  const followMarker = (handler: MapViewProps['onMarkerMove']) => (event: MarkerEvent) => {
    if (!handler) return
    handler(event)
    setCenter(event.location)
  }

  return (
    <AzureMapsWebView
      apiKey={apiKey}
      center={center}
      zoom={currentZoomLevel ?? onLoadZoomLevel ?? CLOSEST_ZOOM}
      markers={markers}
      mapContainerStyle={mapContainerStyle}
      onMapLoad={onMapLoad}
      onMapPress={press}
      onMarkerMove={followMarker(onMarkerMove)}
      onMarkerSelect={followMarker(onMarkerSelect)}
    />
  )
}
