import type { ComponentProps } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { MapPin } from '#/packages/ubo-ux'
import type { GeoLocation } from '../core/address'

export type MapMarkerIconImage = { iconName: 'DeliveryLocationPin'; width: number; height: number }

export type MapMarkerImage = MapMarkerIconImage | ComponentProps<typeof MapPin>

export type MapMarkerLocation = GeoLocation & {
  markerId: string
  moveable?: boolean
  centreMapToMarker?: boolean
  /** The map's standard marker when absent. */
  markerImage?: MapMarkerImage
}

/** The part of the map that the screen's panels leave visible, from the map's top left corner. */
export type MapViewableArea = { height: number; width: number; positionTop: number; positionLeft: number }

export type MarkerEvent = { markerId: string; location: GeoLocation }

export type MapViewProps = {
  markerLocations: readonly MapMarkerLocation[]
  currentZoomLevel?: number
  /** Azure only: the zoom while there is no `currentZoomLevel`. */
  onLoadZoomLevel?: number
  /** Google only: a single marker is centred in this area. */
  mapViewAbleAreaOverride?: MapViewableArea
  /** Applied once the map is ready. */
  mapContainerStyle?: StyleProp<ViewStyle>
  onMapLoad?: () => void
  onMapPress?: (location: GeoLocation) => void
  onMarkerMove?: (event: MarkerEvent) => void
  /** Azure only. */
  onMarkerSelect?: (event: MarkerEvent) => void
  /** For a web host; the native map is styled in the app instead. */
  googleMapsSettings?: { mapId: string }
}
