import type { PropsWithChildren, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type Coordinate = { latitude: number; longitude: number }

export type Region = Coordinate & { latitudeDelta: number; longitudeDelta: number }

export type MapSize = { width: number; height: number }

export type EdgePadding = { top: number; right: number; bottom: number; left: number }

export type MapStyleRule = { featureType: string; elementType: string; stylers: object[] }

export type MapViewHandle = {
  fitToCoordinates(coordinates: Coordinate[], options: { edgePadding: EdgePadding; animated: boolean }): void
  animateToRegion(region: Region, durationMs?: number): void
  /** What is left out stays as it is. */
  animateCamera(camera: { center?: Coordinate; zoom?: number }, options?: { duration?: number }): void
}

/** A Google map. Its children are `Marker`s. */
export type MapViewProps = PropsWithChildren<{
  ref?: Ref<MapViewHandle>
  initialRegion?: Region
  customMapStyle?: MapStyleRule[]
  style?: StyleProp<ViewStyle>
  testID?: string
  'aria-label'?: string
  /** The camera takes no orders before this. */
  onReady?: () => void
  onResize?: (size: MapSize) => void
  onPress?: (coordinate: Coordinate) => void
}>

/** The middle of the child's bottom edge stands on the coordinate. Without a child it is the standard pin. */
export type MarkerProps = PropsWithChildren<{
  coordinate: Coordinate
  draggable?: boolean
  testID?: string
  'aria-label'?: string
  onPress?: () => void
  onDragEnd?: (coordinate: Coordinate) => void
}>
