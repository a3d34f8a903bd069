import times from 'lodash/times'

// Every dish is drawn around the origin, within a radius of about 100.

const round = (value: number) => Math.round(value * 100) / 100

export const place = (drawing: string, x: number, y: number, scale = 1, angle = 0) =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${Math.round(angle)}) scale(${round(scale)})">${drawing}</g>`

export const circle = (radius: number, fill: string, attributes = '') =>
  `<circle r="${radius}" fill="${fill}" ${attributes}/>`

export const shadow = (radius: number) => place(circle(radius, '#000', 'opacity=".18"'), 3, 6)

/** Mixes a colour with white (up to 1) or with black (down to -1). */
export function shade(colour: string, amount: number): string {
  const channels = [1, 3, 5].map((start) => {
    const value = parseInt(colour.slice(start, start + 2), 16)
    return Math.round(value + ((amount > 0 ? 255 : 0) - value) * Math.abs(amount))
  })
  return `#${channels.map((value) => value.toString(16).padStart(2, '0')).join('')}`
}

const GOLDEN_ANGLE = 2.39996

/** Spreads copies over a disc like sunflower seeds. The same seed always gives the same picture. */
export function scatter(drawing: string, count: number, radius: number, seed: string, scale = 1): string {
  let state = [...seed].reduce((hash, letter) => (hash * 31 + letter.charCodeAt(0)) % 65_521, 7) + 1
  const random = () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647
  const turn = random() * 2 * Math.PI * 97

  return times(count, (index) => {
    const distance = radius * Math.sqrt((index + 0.3 + random() * 0.5) / count)
    const angle = turn + index * GOLDEN_ANGLE + random() * 0.25
    const size = scale * (0.88 + random() * 0.24)
    return place(drawing, distance * Math.cos(angle), distance * Math.sin(angle), size, random() * 360)
  }).join('')
}

/** Turns copies around the origin at even angles. */
export const around = (drawing: string, count: number) =>
  times(count, (index) => place(drawing, 0, 0, 1, (360 * index) / count)).join('')

export function svg(width: number, height: number, drawing: string, background?: string): string {
  const backdrop = background
    ? `<radialGradient id="light" r=".75"><stop stop-color="${shade(background, 0.2)}"/><stop offset="1" stop-color="${shade(background, -0.08)}"/></radialGradient><rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" fill="url(#light)"/>`
    : ''
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 3}" height="${height * 3}" viewBox="${-width / 2} ${-height / 2} ${width} ${height}">${backdrop}${drawing}</svg>`
}
