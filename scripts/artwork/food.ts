import range from 'lodash/range'

// Each drawing is SVG markup centred on the origin. A pizza has a radius of 100.

const SAUCE = '#C9351F'
const GOLDEN_ANGLE = 137.508

export const place = (drawing: string, x: number, y: number, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`

/** Spreads pieces evenly over a disc, the way seeds lie in a sunflower. */
function scatter(pieces: string[], count: number, radius: number, turn = 0): string {
  return range(count)
    .map((index) => {
      const piece = pieces[index % pieces.length] ?? ''
      const distance = radius * Math.sqrt((index + 0.5) / count)
      return `<g transform="rotate(${turn + index * GOLDEN_ANGLE})">${place(piece, distance, 0, 1, index * 47)}</g>`
    })
    .join('')
}

export const TOPPINGS = {
  pepperoni: `<circle r="11.5" fill="#9E1F16"/><circle r="10" fill="#C4301F"/>${scatter(['<circle r="1.2" fill="#EE9478"/>'], 7, 8)}`,
  basil:
    '<path d="M-12 0Q-2-12 13 0-2 12-12 0z" fill="#3E8E35"/><path d="M-13 0H9M-4 0l5-4M-4 0l5 4" stroke="#8FCB78" stroke-width=".8" fill="none"/>',
  olive: '<circle r="3.8" fill="none" stroke="#33262B" stroke-width="3"/>',
  mushroom:
    '<path d="M-10 1a10 9 0 0 1 20 0q-3 2-7 1l1 8h-8l1-8q-4 1-7-1z" fill="#F1E1C8" stroke="#A37B55" stroke-width="1.4" stroke-linejoin="round"/>',
  pepper:
    '<path d="M-10 3Q0-8 10 3" fill="none" stroke="#3F9B3A" stroke-width="3.4" stroke-linecap="round"/>',
  onion: '<path d="M-10 3Q0-8 10 3" fill="none" stroke="#94467F" stroke-width="2" stroke-linecap="round"/>',
  tomato: `<circle r="11" fill="#DB3A26"/>${range(5)
    .map((segment) => place('<ellipse cx="5.4" rx="3.4" ry="2.4" fill="#F7936A"/>', 0, 0, 1, segment * 72))
    .join('')}`,
  mozzarella: '<path d="M-11-2q1-9 11-8t11 9-10 11-12-12z" fill="#FFFBEE"/>',
}

export function pizza(toppings: string[], count = 22): string {
  const blister = '<ellipse cx="94" rx="2" ry="6" fill="#A9611F" opacity=".4"/>'
  const cut = '<path d="M-86 0H86" stroke="#B4651F" stroke-width="1" opacity=".5"/>'
  return [
    '<circle cx="3" cy="6" r="102" fill="#000" opacity=".25"/>',
    '<circle r="100" fill="#CF8836"/><circle r="96" fill="#E9AE5B"/>',
    ...range(13).map((index) => place(blister, 0, 0, 1, index * GOLDEN_ANGLE)),
    `<circle r="86" fill="${SAUCE}"/>`,
    scatter(['<circle r="13" fill="#FFD670"/>'], 110, 72),
    scatter(
      ['<ellipse rx="5" ry="3" fill="#F2AC3C" opacity=".6"/>', '<ellipse rx="6" ry="3" fill="#FFE9A8"/>'],
      44,
      76,
      50,
    ),
    ...range(4).map((index) => place(cut, 0, 0, 1, index * 45)),
    scatter(toppings, count, 72, 20),
    scatter(['<rect width="2.2" height="1" fill="#4C6B28"/>'], 70, 80, 90),
  ].join('')
}

/** A slice with cheese running out of its crust. */
export const CHEESY_SLICE = [
  `<path d="M-66-52Q0-80 66-52L0 96z" fill="${SAUCE}"/><path d="M-61-41Q0-66 61-41L0 96z" fill="#FFD670"/>`,
  place(TOPPINGS.pepperoni, -24, -24, 1.3),
  place(TOPPINGS.pepperoni, 22, -12, 1.3),
  place(TOPPINGS.pepperoni, -3, 34, 1.2),
  place(TOPPINGS.basil, -12, 6, 0.9, 30),
  '<path d="M-66-62Q0-94 66-62" fill="none" stroke="#DE9C47" stroke-width="30" stroke-linecap="round"/>',
  '<path d="M-48-76Q0-94 44-77" fill="none" stroke="#F2C47E" stroke-width="5" stroke-linecap="round"/>',
  '<path d="M60-64a9 10 0 0 1 18 2v34a4 4 0 0 1-8 0v-14a3 3 0 0 0-6 0q-6-6-4-22z" fill="#FFEFB8"/>',
].join('')
