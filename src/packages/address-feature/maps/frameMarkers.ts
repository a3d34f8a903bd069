/*
 * Picks the markers the camera should show and moves the map to a given list of them. Several
 * positions are fitted together inside a padding, a single one is centred at the given zoom, and
 * an empty list leaves the camera where it is.
 */
import type { MapSize, MapViewHandle } from '#/platform/map/types'
import {
  getMarkersToCenter,
  getRegionDeltasForZoom,
  hasPositiveSize,
  offsetPositionToViewableArea,
} from './mapGeometry'
import type { MapMarkerLocation, MapViewableArea } from './mapViewProps'

type Viewport = { zoom: number; size: MapSize; area?: MapViewableArea }

const EDGE_PADDING = { top: 50, right: 50, bottom: 50, left: 50 }
const MOVE_DURATION_MS = 500

/** After the first framing, the camera is the customer's until a marker asks to be centred. */
export function chooseMarkersToFrame(markers: readonly MapMarkerLocation[], isFirstFraming: boolean) {
  const flagged = getMarkersToCenter(markers)
  if (isFirstFraming) return flagged.length > 0 ? flagged : markers
  // One flagged marker brings the whole list into view, not just itself. An empty result means no
  // move.
  return flagged.length > 0 ? markers : []
}

export function frameMarkers(map: MapViewHandle, markers: readonly MapMarkerLocation[], viewport: Viewport) {
  const { zoom, size, area } = viewport
  const positions = markers.map(({ latitude, longitude }) => ({ latitude, longitude }))
  const [first] = positions
  if (!first || !hasPositiveSize(size)) return

  // A fit finds its own zoom, so `zoom` counts for a single position only; when it is 0, that
  // position moves nothing.
  if (positions.length > 1) {
    map.fitToCoordinates(positions, { edgePadding: EDGE_PADDING, animated: true })
  } else if (zoom) {
    const centre = area ? offsetPositionToViewableArea(first, zoom, size, area) : first
    map.animateToRegion({ ...centre, ...getRegionDeltasForZoom(zoom, size) }, MOVE_DURATION_MS)
  }
}
