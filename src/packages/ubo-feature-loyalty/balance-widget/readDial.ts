/** A slice of the circle in a box of 100 by 100, clockwise from the top. Empty for a fraction of 0. */
function sectorPath(fraction: number): string {
  const angle = 2 * Math.PI * fraction
  const x = Math.round(50 + 50 * Math.sin(angle))
  const y = Math.round(50 * (1 - Math.cos(angle)))
  const largeArc = fraction > 0.5 ? 1 : 0
  return `M50 50L50 0A50 50 0 ${largeArc} 1 ${x} ${y}Z`
}

/** The points gathered towards the next reward of `max` points. Without a reward the pizza stays empty. */
export function readDial(points: number, max: number) {
  const remainder = max > 0 ? Math.max(points, 0) % max : 0
  return {
    remainder,
    digits: String(remainder).padStart(2, '0').split(''),
    sector: sectorPath(remainder && remainder / max),
  }
}
