/*
 * Builds SVG path data for stars and circles, so that several shapes can be joined into one path.
 */
import range from 'lodash/range'

/** Path data for a star with one point straight up. */
export function starPath(cx: number, cy: number, outer: number, inner: number, points = 5): string {
  // Corners alternate between the outer and the inner radius. With five points they lie 36 degrees
  // apart, starting straight up at cy - outer.
  const corners = range(points * 2).map((corner) => {
    const radius = corner % 2 === 0 ? outer : inner
    const angle = (Math.PI * corner) / points
    return `${(cx + radius * Math.sin(angle)).toFixed(2)} ${(cy - radius * Math.cos(angle)).toFixed(2)}`
  })
  return `M${corners.join('L')}z`
}

/**
 * Uses two half arcs, because an arc that ends where it starts draws nothing.
 */
export const circlePath = (cx: number, cy: number, r: number) =>
  `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`

export const ROUND_LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const
