/*
 * Does camera arithmetic in world pixels, where a distance on screen is a plain subtraction. A
 * place is moved by projecting it, adding pixels and projecting back, so a pixel distance is valid
 * only at the zoom it was measured at. Nothing here keeps state.
 */
import clamp from 'lodash/clamp'
import type { Coordinate, EdgePadding, MapSize, Region } from './types'
import { fromWorldPixel, type Pixel, toWorldPixel, worldSize } from './webMercator'

export type Camera = { center: Coordinate; zoom: number }

export const WHOLE_WORLD: Camera = { center: { latitude: 0, longitude: 0 }, zoom: 2 }

export const limitZoom = (zoom: number) => clamp(zoom, 2, 21)

export function shift(coordinate: Coordinate, by: Pixel, zoom: number): Coordinate {
  const { x, y } = toWorldPixel(coordinate, zoom)
  return fromWorldPixel({ x: x + by.x, y: y + by.y }, zoom)
}

export function offsetFromCentre(coordinate: Coordinate, { center, zoom }: Camera): Pixel {
  const point = toWorldPixel(coordinate, zoom)
  const centre = toWorldPixel(center, zoom)
  return { x: point.x - centre.x, y: point.y - centre.y }
}

export function cameraForRegion({ latitude, longitude, longitudeDelta }: Region, width: number): Camera {
  // Solves width / worldSize(zoom) = longitudeDelta / 360 for the zoom: 512 pixels for 90 degrees
  // give log2(8) = 3. The latitude span plays no part.
  const zoom = Math.log2((width * 360) / (longitudeDelta * worldSize(0)))
  return { center: { latitude, longitude }, zoom: limitZoom(zoom) }
}

/**
 * Needs at least one coordinate: the minimum and maximum of an empty list are infinite, and their
 * middle would be NaN.
 */
export function cameraToFit(coordinates: Coordinate[], padding: EdgePadding, size: MapSize): Camera {
  const points = coordinates.map((coordinate) => toWorldPixel(coordinate, 0))
  const extent = (axis: keyof Pixel, room: number) => {
    const values = points.map((point) => point[axis])
    const [low, high] = [Math.min(...values), Math.max(...values)]
    // Screen pixels per pixel of the zoom 0 world. The floor of 1 keeps the logarithm defined when
    // the padding exceeds the view. A single point has no extent and gives Infinity, which the
    // limit turns into zoom 21.
    return { middle: (low + high) / 2, scale: Math.max(room, 1) / (high - low) }
  }
  const across = extent('x', size.width - padding.left - padding.right)
  const down = extent('y', size.height - padding.top - padding.bottom)

  const zoom = limitZoom(Math.log2(Math.min(across.scale, down.scale)))
  const middle = fromWorldPixel({ x: across.middle, y: down.middle }, 0)
  // Moves the centre so that the points sit in the middle of the unpadded room. With 100 on the
  // left and 0 on the right, the camera goes 50 pixels west and the points appear 50 pixels
  // further right.
  const offCentre = { x: (padding.right - padding.left) / 2, y: (padding.bottom - padding.top) / 2 }
  return { center: shift(middle, offCentre, zoom), zoom }
}
