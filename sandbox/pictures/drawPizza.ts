/*
 * Draws pizzas, crusts and single toppings as SVG markup around the origin. drawPizza paints from
 * the bottom up: shadow, crust, sauce, cheese, the other toppings, and last the oregano and the
 * cuts. Ingredient codes serve as seeds for the scattering, so a recipe looks the same each time
 * it is drawn.
 */
import { findIngredient, type Ingredient, type Shape } from '../data/ingredients'
import type { Product } from '../data/products'
import { around, circle, place, scatter, shade, shadow } from './svg'

type Recipe = NonNullable<Product['recipe']>

const stroke = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`

const PIECES: Record<Shape, (colour: string) => string> = {
  shreds: (colour) =>
    stroke('M-7 0q7-3 14 0', shade(colour, -0.15), 4) + stroke('M-7 0q7-3 14 0', colour, 2.8),
  slice: (colour) =>
    circle(10, colour, `stroke="${shade(colour, -0.25)}" stroke-width="1.3"`) +
    scatter(circle(1.1, shade(colour, 0.45)), 6, 7, colour),
  ring: (colour) =>
    circle(4.2, 'none', `stroke="${colour}" stroke-width="3.4"`) +
    stroke('M-3-3q3-2.5 6 0', shade(colour, 0.4), 0.8),
  strip: (colour) =>
    stroke('M-10 3q10-11 20 0', colour, 4) + stroke('M-9 2q9-9.5 18 0', shade(colour, 0.5), 1),
  chunk: (colour) =>
    `<path d="M-6-4l9-2 4 7-4 5-8-1z" fill="${colour}" stroke="${shade(colour, -0.2)}" stroke-linejoin="round"/>` +
    stroke('M-3-2l5-1', shade(colour, 0.35), 1.4),
  leaf: (colour) =>
    `<path d="M-11 0C-6-10 6-8 12 0 6 8-6 10-11 0z" fill="${colour}"/>` +
    stroke('M-12 0H8', shade(colour, 0.35), 0.9),
  mushroom: (colour) =>
    `<path d="M-9 1C-10-11 10-11 9 1L3 1 4 8H-4L-3 1z" fill="${shade(colour, 0.35)}" stroke="${shade(colour, -0.35)}" stroke-width="1.2" stroke-linejoin="round"/>` +
    stroke('M-6-1h3M3-1h3', shade(colour, -0.5), 1.6),
  prawn: (colour) =>
    stroke('M6-4A7 7 0 1 0 4 6', colour, 6) + stroke('M-1-9v4M-8-3l4 1M-6 6l3-3', shade(colour, 0.65), 1.2),
}

/**
 * An ingredient without a shape is drawn as a chunk.
 */
export const drawPiece = ({ shape = 'chunk', colour }: Ingredient) => PIECES[shape](colour)

export function drawCrust(code: string): string {
  const colour = findIngredient(code)?.colour ?? '#e3a857'
  // The stroke straddles its circle: a rim of 12 gives radius 94 and width 10, covering 89 to 99,
  // and leaves a thin darker edge up to 100.
  const rim = code === 'THIN' ? 6 : 12
  const cheese = place(`<ellipse rx="7" ry="2.6" fill="#fff3c4"/>`, 0, 93)
  return (
    circle(100, shade(colour, -0.15)) +
    circle(100 - rim / 2, shade(colour, 0.45), `stroke="${colour}" stroke-width="${rim - 2}"`) +
    around(place(`<ellipse rx="6" ry="1.8" fill="${shade(colour, -0.4)}" opacity=".4"/>`, 0, 96), 11) +
    (code === 'STUFFED' ? around(cheese, 16) : '')
  )
}

/**
 * The 17 circles at distance 67 give the cheese a wavy edge that ends at 80, so that the sauce, 87
 * wide, still shows around it.
 */
function drawCheese({ colour }: Ingredient, seed: string): string {
  return (
    circle(68, colour) +
    around(place(circle(13, colour), 0, 67), 17) +
    scatter(`<ellipse rx="9" ry="5" fill="${shade(colour, 0.45)}"/>`, 18, 70, seed) +
    scatter('<ellipse rx="4" ry="2.6" fill="#dd9a35" opacity=".55"/>', 34, 77, `${seed}browned`)
  )
}

export function drawPizza({ crust, sauce, toppings }: Recipe): string {
  // Codes that findIngredient does not know become empty lists and drop out here.
  const used = Object.keys(toppings).flatMap((code) => findIngredient(code) ?? [])
  const cheese = used.find(({ shape }) => shape === 'shreds')
  const pieces = used.filter(({ shape }) => shape !== 'shreds')
  // Four toppings of 9 pieces make 36, as many as three of 12, so a fourth topping does not crowd
  // the pizza.
  const perUnit = pieces.length > 3 ? 9 : 12

  return (
    shadow(101) +
    drawCrust(crust) +
    circle(87, findIngredient(sauce)?.colour ?? 'none') +
    (cheese ? drawCheese(cheese, used.map(({ code }) => code).join()) : '') +
    pieces
      .map((topping) =>
        scatter(drawPiece(topping), perUnit * (toppings[topping.code] ?? 1), 73, topping.code),
      )
      .join('') +
    scatter('<rect width="2" height="1" fill="#4b6b28"/>', 40, 80, 'oregano') +
    around('<path d="M0 0V99" stroke="#7a4416" stroke-width=".8" opacity=".35"/>', 8)
  )
}

/**
 * The left pizza is drawn whole, and the right one covers it where x is above 0. The right one's
 * shadow is removed, or the two would add up to a darker rim; this needs exactly the shadow(101)
 * that drawPizza uses.
 */
export const drawHalves = (left: Recipe, right: Recipe) =>
  `${drawPizza(left)}<clipPath id="half"><rect y="-100" width="100" height="200"/></clipPath><g clip-path="url(#half)">${drawPizza(right).replace(shadow(101), '')}</g>`
