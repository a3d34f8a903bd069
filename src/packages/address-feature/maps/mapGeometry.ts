/*
 * Pure helpers for markers, sizes and camera sums. The sums work in Web Mercator world pixels, so
 * that distances on the screen can be added to a position at a given zoom.
 */
import type { MapSize } from '#/platform/map/types'
import { fromWorldPixel, toWorldPixel, worldSize } from '#/platform/map/webMercator'
import type { GeoLocation } from '../core/address'
import type { MapMarkerLocation, MapViewableArea } from './mapViewProps'

export function getMarkersToCenter(markers: readonly MapMarkerLocation[]): MapMarkerLocation[] {
  return markers.filter((marker) => marker.centreMapToMarker)
}

export function hasMarkerLocations(markers: readonly MapMarkerLocation[] | undefined): boolean {
  return Boolean(markers?.length)
}

/**
 * Two absent locations count as the same; an absent and a present one do not.
 */
export function isSameGeoLocation(a: GeoLocation | undefined, b: GeoLocation | undefined): boolean {
  return a?.latitude === b?.latitude && a?.longitude === b?.longitude
}

export function hasPositiveSize({ width, height }: MapSize): boolean {
  return width > 0 && height > 0
}

export function getRegionDeltasForZoom(zoom: number, { width, height }: MapSize) {
  return { latitudeDelta: (height / worldSize(zoom)) * 360, longitudeDelta: (width / worldSize(zoom)) * 360 }
}

/** The camera centre that shows a position in the middle of `area` rather than of the whole map. */
export function offsetPositionToViewableArea(
  position: GeoLocation,
  zoom: number,
  size: MapSize,
  area: MapViewableArea,
): GeoLocation {
  // With a map 400 wide and an area 300 wide at its left edge, x grows by 50. The camera then
  // looks 50 pixels to the right of the position, which appears at 150, the middle of the area.
  const { x, y } = toWorldPixel(position, zoom)
  return fromWorldPixel(
    {
      x: x + (size.width - area.width) / 2 - area.positionLeft,
      y: y + (size.height - area.height) / 2 - area.positionTop,
    },
    zoom,
  )
}
