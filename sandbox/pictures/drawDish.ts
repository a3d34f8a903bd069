/*
 * Draws dishes as SVG markup around the origin, with one function per form, which drawDish picks
 * by the product's look. Layers are strings joined in painting order, so whatever comes later
 * covers what came before. The scattered parts use fixed words as seeds, which keeps a dish the
 * same at each drawing.
 */
import times from 'lodash/times'
import type { Look } from '../data/products'
import { around, circle, place, scatter, shade, shadow } from './svg'

const PLATE = shadow(98) + circle(97, '#fffdf8') + circle(80, '#f7f2e8', 'stroke="#e8e0d0"')
const HERB = '<rect width="3.5" height="1.8" rx=".8" fill="#4b7d2b"/>'
const FLOOR = '<ellipse cy="94" rx="44" ry="7" opacity=".2"/>'

/**
 * Expects a colour as # and six hex digits, since shade reads the channels by their position.
 */
const outlined = (colour: string) => `fill="${colour}" stroke="${shade(colour, -0.25)}" stroke-width="1.2"`
const gleam = (path: string, width = 3) =>
  `<path d="${path}" fill="none" stroke="#fff" stroke-width="${width}" stroke-linecap="round" opacity=".35"/>`
const emblem = (colour: string) =>
  circle(17, '#fffaf0') +
  `<path d="M-9-8 0 10 9-8" fill="none" stroke="${shade(colour, -0.3)}" stroke-width="5" stroke-linejoin="round" stroke-linecap="round"/>`

/**
 * Large enough to stand alone as a picture; wings shrinks it to 0.24, a radius of about 22, for
 * the middle of its plate.
 */
export const drawDip = (colour: string) =>
  shadow(90) +
  circle(90, '#fffdf8', 'stroke="#ddd3c0" stroke-width="3"') +
  circle(72, colour, `stroke="${shade(colour, -0.15)}" stroke-width="3"`) +
  gleam('M-42-10A44 44 0 0 1 30-32M22 4A22 22 0 0 1-16 14', 7)

const FORMS: Record<Look['form'], (colour: string) => string> = {
  bread(colour) {
    // A slice is much taller than wide, so two small discs of herbs, 14 above and 14 below the
    // centre, cover it better than one could.
    const slice = `<ellipse rx="19" ry="44" ${outlined('#cf8c3c')}/><ellipse rx="14" ry="38" fill="${colour}"/>${place(scatter(HERB, 6, 11, 'a'), 0, -14)}${place(scatter(HERB, 6, 11, 'b'), 0, 14)}`
    // Indexes 0 to 4 give offsets from -52 to 52 across and from 14 to -14 down, which keeps the
    // middle slice at the centre.
    return PLATE + times(5, (index) => place(slice, (index - 2) * 26, (index - 2) * -7, 1.05, -14)).join('')
  },
  // Chip centres stay within 52 because a chip reaches about 26 further, close to the plate's
  // inner circle at 80.
  chips: (colour) =>
    PLATE +
    scatter(
      `<rect x="-26" y="-5" width="52" height="10" rx="2.5" ${outlined(colour)}/>${gleam('M-20-1H16', 2)}`,
      36,
      52,
      'chips',
    ) +
    scatter(HERB, 20, 60, 'rosemary'),
  // The crumbs are the same on every bite; the random turn of each copy hides this.
  bites: (colour) =>
    PLATE +
    scatter(
      `<path d="M-17-8Q-8-20 9-14T17 6 0 16-17-8z" ${outlined(colour)}/>${scatter(circle(1.1, shade(colour, -0.25)), 12, 12, 'crumbs')}`,
      11,
      62,
      'bites',
      1.15,
    ),
  wings(colour) {
    // The bone comes first so that the meat covers its upper end.
    const wing = `<path d="M-3 20v22a5 5 0 1 0 3 5 5 5 0 1 0 3-5V20z" ${outlined('#f3e3c3')}/><path d="M-6 28C-9 12-21 6-19-8S19-22 19-8 9 12 6 28z" ${outlined(colour)}/>${gleam('M-12-4q0-9 10-10')}${scatter('<ellipse rx="1.5" ry=".8" fill="#fbeecb"/>', 7, 11, 'sesame')}`
    // Each wing is moved 44 down before it is turned, so the six form a ring with their bones
    // pointing outwards.
    return PLATE + around(place(wing, 0, 44, 0.95), 6) + place(drawDip('#f7edc8'), 0, 0, 0.24)
  },
  bowl(colour) {
    const penne = `<path d="M-15-5H11L15 5H-11z" ${outlined('#f1c868')} stroke-linejoin="round"/><path d="M-10-1.500H9M-8 2H11" stroke="#d9a845" stroke-width=".8"/>`
    // Blobs in the sauce's colour go over the penne, which makes the pasta look half sunk.
    return (
      shadow(96) +
      circle(96, '#2f4858') +
      circle(88, '#3d5a6c') +
      circle(80, colour) +
      scatter(penne, 46, 66, 'penne') +
      scatter(`<ellipse rx="8" ry="6" fill="${colour}" opacity=".9"/>`, 14, 48, 'sauce') +
      scatter('<rect width="6" height="2" fill="#fffaf0"/>', 22, 40, 'cheese') +
      scatter(HERB, 18, 60, 'parsley')
    )
  },
  cake: (colour) =>
    PLATE +
    `<ellipse cy="30" rx="66" ry="27" fill="${shade(colour, -0.3)}"/><path d="M-38-28-50 26C-40 50 40 50 50 26L38-28z" fill="${colour}"/><ellipse cy="-28" rx="38" ry="15" fill="${shade(colour, 0.18)}"/>` +
    gleam('M-31-6-37 24', 5) +
    `<path d="M6-34Q18-56 34-46 26-30 6-34z" fill="#3f9440"/>` +
    [
      [-8, -36],
      [7, -32],
      [54, 40],
    ]
      .map(([x = 0, y = 0]) =>
        place(circle(8, '#b81f43') + scatter(circle(2, '#e04a6b'), 8, 6, 'berry'), x, y),
      )
      .join(''),
  // The handle comes before the pan, which hides its inner end.
  cookie: (colour) =>
    `<rect x="70" y="-11" width="52" height="22" rx="11" fill="#2d2a29" transform="rotate(35)"/>` +
    shadow(88) +
    circle(88, '#2d2a29') +
    `<circle r="76" ${outlined(colour)}/>` +
    scatter(`<ellipse rx="10" ry="6" fill="${shade(colour, 0.2)}"/>`, 14, 62, 'dough') +
    scatter('<rect x="-5" y="-4" width="11" height="9" rx="2.5" fill="#48281a"/>', 20, 66, 'chocolate'),
  // The label has no y and so starts at 0; its middle is at 27, where the emblem goes.
  bottle: (colour) =>
    FLOOR +
    `<path d="M-10-82C-10-52-30-48-30-20V82Q-30 94-18 94H18Q30 94 30 82V-20C30-48 10-52 10-82z" ${outlined(colour)}/><rect x="-12" y="-96" width="24" height="15" rx="3" fill="#b9301f"/><rect x="-30.5" width="61" height="54" fill="#1f5c4a"/>` +
    place(emblem('#b9301f'), 0, 27) +
    gleam('M-21-8V-20Q-21-34-12-44M-21 62V82', 5),
  can: (colour) =>
    FLOOR +
    `<rect x="-34" y="-66" width="68" height="160" rx="7" ${outlined('#cfd3d6')}/><rect x="-40" y="-56" width="80" height="141" rx="10" ${outlined(colour)}/><path d="M-40 40Q0 22 40 46V62Q0 38-40 56z" fill="${shade(colour, 0.5)}"/>` +
    place(emblem(colour), 0, -6, 1.4) +
    gleam('M-31-44V72', 5),
}

export const drawDish = ({ form, colour }: Look) => FORMS[form](colour)
