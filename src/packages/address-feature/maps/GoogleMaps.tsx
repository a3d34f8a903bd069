/*
 * Draws the markers on a Google map and moves its camera to them. No marker is drawn or framed
 * until the map reports ready; from then on, a deep change in markers, zoom, size or area runs the
 * framing again. The camera is moved through the ref, not through props, so a render without such
 * a change leaves it where the customer put it.
 */
import { useRef, useState } from 'react'
import { MapView, Marker } from '#/platform/map/sdk'
import type { MapSize, MapViewHandle } from '#/platform/map/types'
import { useTranslation } from '../contexts/AddressFeatureContext'
import { useDeepChangeEffect } from '../core/useDeepChangeEffect'
import { customMapStyle } from './customMapStyle'
import { chooseMarkersToFrame, frameMarkers } from './frameMarkers'
import { hasMarkerLocations } from './mapGeometry'
import { MapMarker } from './MapMarker'
import type { MapViewProps } from './mapViewProps'

const CLOSEST_ZOOM = 20

export function GoogleMaps({
  markerLocations,
  currentZoomLevel,
  mapViewAbleAreaOverride: area,
  mapContainerStyle,
  onMapLoad,
  onMapPress,
  onMarkerMove,
}: MapViewProps) {
  const { t } = useTranslation('delivery-address')
  const map = useRef<MapViewHandle>(null)
  // A ref, since clearing it must not cause a render.
  const isFirstFraming = useRef(true)
  const [isReady, setIsReady] = useState(false)
  const [size, setSize] = useState<MapSize>({ width: 0, height: 0 })
  const [zoom, setZoom] = useState(currentZoomLevel ?? CLOSEST_ZOOM)
  // A missing or zero level keeps the last zoom.
  if (currentZoomLevel && currentZoomLevel !== zoom) setZoom(currentZoomLevel)

  // The empty list before readiness also makes the framing effect return early.
  const markers = isReady ? markerLocations : []

  useDeepChangeEffect(isReady, () => {
    if (isReady) onMapLoad?.()
  })

  useDeepChangeEffect([markers, zoom, size, area], () => {
    // Returning here keeps the first framing unspent until there are markers. With a flagged
    // marker, the first framing shows it alone and a later one fits the others in too.
    if (!map.current || !hasMarkerLocations(markers)) return
    frameMarkers(map.current, chooseMarkersToFrame(markers, isFirstFraming.current), { zoom, size, area })
    isFirstFraming.current = false
  })

  return (
    <MapView
      ref={map}
      testID="google-map"
      aria-label={t('DeliveryMapLabel', 'Map')}
      // On iOS the map is ready only once it draws tiles, so it needs its box from the start.
      style={mapContainerStyle}
      customMapStyle={customMapStyle}
      onReady={() => setIsReady(true)}
      onResize={setSize}
      onPress={onMapPress}
    >
      {markers.map(({ markerId, latitude, longitude, moveable, markerImage }, index) => (
        <Marker
          // Debug markers share one id.
          key={`${markerId}-${index}`}
          testID={markerId}
          coordinate={{ latitude, longitude }}
          draggable={moveable}
          onDragEnd={(location) => onMarkerMove?.({ markerId, location })}
        >
          {markerImage && <MapMarker {...markerImage} />}
        </Marker>
      ))}
    </MapView>
  )
}
