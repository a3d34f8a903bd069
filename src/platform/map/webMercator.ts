/*
 * Converts between coordinates and pixels on the square Web Mercator world, with x growing
 * eastwards and y southwards from the top left corner. The two functions undo each other when
 * given the same zoom.
 */
import type { Coordinate } from './types'

export type Pixel = { x: number; y: number }

const TILE_SIZE = 256

/** The width and height of the whole world in pixels. */
export const worldSize = (zoom: number) => TILE_SIZE * 2 ** zoom

/**
 * At zoom 0, longitude 90 gives 270 / 360 * 256 = 192. Latitude 0 gives y = 128; about 85.05
 * degrees north reaches the top edge, and latitudes beyond that fall outside the square.
 */
export function toWorldPixel({ latitude, longitude }: Coordinate, zoom: number): Pixel {
  const stretchedLatitude = Math.asinh(Math.tan((latitude * Math.PI) / 180))
  return {
    x: ((longitude + 180) / 360) * worldSize(zoom),
    y: ((1 - stretchedLatitude / Math.PI) / 2) * worldSize(zoom),
  }
}

export function fromWorldPixel({ x, y }: Pixel, zoom: number): Coordinate {
  const stretchedLatitude = Math.PI * (1 - (2 * y) / worldSize(zoom))
  return {
    latitude: (Math.atan(Math.sinh(stretchedLatitude)) * 180) / Math.PI,
    longitude: (x / worldSize(zoom)) * 360 - 180,
  }
}
