/*
 * Draws whole SVG pictures from a kind and a code, and a backdrop that needs neither. drawPicture
 * picks the drawer for the kind; the drawer finds its entry in the sandbox data or in fixed
 * tables, builds a drawing around the origin and wraps it with svg. Undefined means that there is
 * no such picture, and callers must expect it. Spreads are more lenient and put a house pizza
 * where a code has no drawing.
 */
import escape from 'lodash/escape'
import { CRUSTS, findIngredient } from '../data/ingredients'
import { LEGENDS, PAGES } from '../data/pages'
import { HALF_AND_HALF } from '../data/products'
import type { SandboxState } from '../state'
import { drawDip, drawDish } from './drawDish'
import { drawCrust, drawHalves, drawPiece, drawPizza } from './drawPizza'
import type { PictureKind } from './picturePath'
import { circle, place, scatter, svg } from './svg'

type Data = SandboxState['data']

const TABLE = '#f1dfc4'
const BRAND = '#b9301f'
const EVENING = '#1f5c4a'
const FONT = 'font-family="Helvetica, Arial, sans-serif" font-weight="bold" fill="#fff"'
const HOUSE_PIZZA = { crust: 'CLASSIC', sauce: 'TOMATO', toppings: { CHEESE: 1, PEPPERONI: 1, BASIL: 1 } }

/** The products of a generated menu look like the one they were copied from. */
const findProduct = ({ products }: Data, code: string) =>
  products.find((product) => product.code === code.replace(/_\d+$/, ''))

/** The product screen's popup is upright, and leaves the words to its picture. */
function drawPoster(data: Data, { name, description, items }: Data['offers'][number]): string {
  const line = (text: string, y: number, size: number) =>
    `<text y="${y}" text-anchor="middle" font-size="${size}" ${FONT}>${escape(text)}</text>`
  // Heights count from the middle: the top edge of a picture 665 high is at -332.5, so both lines
  // stand in its upper part.
  const words = line(name, -235, 28) + line(description, -200, 16)
  return svg(350, 665, place(drawSpread(data, items), 0, 0, 1.5) + words, EVENING)
}

function drawProduct(data: Data, code: string): string | undefined {
  // Half and half brings its own two recipes, so the product list is not consulted. For other
  // codes a recipe goes before a look, and a product with neither gives undefined.
  if (code === HALF_AND_HALF.code) {
    return drawHalves(HOUSE_PIZZA, {
      ...HOUSE_PIZZA,
      toppings: { CHEESE: 1, MUSHROOM: 1, CAPSICUM: 1, OLIVE: 1 },
    })
  }
  const product = findProduct(data, code)
  return product?.recipe ? drawPizza(product.recipe) : product?.look && drawDish(product.look)
}

/**
 * Rows are chosen by the number of codes less one. Later entries are painted over earlier ones, so
 * of three codes the last lies large in front.
 */
const ARRANGEMENTS: [x: number, y: number, scale: number][][] = [
  [[0, 0, 1]],
  [
    [-50, -14, 0.76],
    [50, 14, 0.76],
  ],
  [
    [-84, 22, 0.55],
    [88, 16, 0.6],
    [0, 0, 0.8],
  ],
]

/** Up to three products, vouchers or crusts on one table. */
function drawSpread(data: Data, codes: string[]): string {
  // A voucher is replaced by what it pictures before the cut to three, so a single voucher can
  // fill the table.
  const shown = codes
    .flatMap((code) => data.vouchers.find((voucher) => voucher.code === code)?.pictured ?? code)
    .slice(0, ARRANGEMENTS.length)
  // Without codes the index is -1, and the table stays bare.
  return (ARRANGEMENTS[shown.length - 1] ?? [])
    .map(([x, y, scale], index) => {
      const code = shown[index] ?? ''
      // A crust has no product drawing of its own, so it is shown as the house pizza on that
      // crust.
      const crust = CRUSTS.some((entry) => entry.code === code) ? code : HOUSE_PIZZA.crust
      return place(drawProduct(data, code) ?? drawPizza({ ...HOUSE_PIZZA, crust }), x, y, scale)
    })
    .join('')
}

const PICTURES: Record<PictureKind, (code: string, data: Data) => string | undefined> = {
  products(code, data) {
    const drawing = drawProduct(data, code)
    return drawing && svg(330, 230, drawing, TABLE)
  },
  ingredients(code) {
    const ingredient = findIngredient(code)
    if (!ingredient) return undefined
    // This compares objects by identity, so it holds only while findIngredient returns the very
    // entries of CRUSTS.
    if (CRUSTS.includes(ingredient)) return svg(210, 210, drawCrust(code))
    if (!ingredient.shape) return svg(200, 200, drawDip(ingredient.colour))
    // Shreds are thin and need 22 copies where other pieces need 6. With the code as seed, an
    // ingredient keeps its arrangement.
    return svg(
      100,
      100,
      scatter(drawPiece(ingredient), ingredient.shape === 'shreds' ? 22 : 6, 27, code, 1.6),
      '#fffaf0',
    )
  },
  pages(code, data) {
    const page = PAGES.find((entry) => entry.code === code)
    // The tile writes the page's name over the left half.
    return page && svg(460, 100, place(drawSpread(data, page.pictured), 100, 0, 0.56), page.colour)
  },
  vouchers: (code, data) => svg(330, 230, drawSpread(data, [code]), TABLE),
  offers(offerId, data) {
    const offer = data.offers.find((entry) => entry.offerId === offerId)
    if (offer?.layout === 'ProductList') return drawPoster(data, offer)
    return offer && svg(360, 220, drawSpread(data, offer.items), EVENING)
  },
  banners(offerId, data) {
    const offer = data.offers.find((entry) => entry.offerId === offerId)
    if (!offer) return undefined
    // The left edge is at -230, so the title starts 25 units inside it, and the dishes move 125 to
    // the right to make room.
    const title = `<text x="-205" y="8" font-size="22" ${FONT}>${escape(offer.name)}</text>`
    return svg(460, 160, place(drawSpread(data, offer.items), 125, 0, 0.66) + title, EVENING)
  },
  legends(code) {
    const legend = Object.entries(LEGENDS).find(([key]) => key === code)?.[1]
    if (!legend) return undefined
    return svg(
      40,
      40,
      `${circle(20, legend.colour)}<text y="9" font-size="25" text-anchor="middle" ${FONT}>${legend.letter}</text>`,
    )
  },
}

export function drawPicture(kind: string, code: string, data: Data): string | undefined {
  // Searching the object's own entries, unlike indexing by a free text, does not find inherited
  // names such as "toString".
  return Object.entries(PICTURES).find(([key]) => key === kind)?.[1](code, data)
}

/** A laid table, in portrait, for the screens that stand on a picture. */
export function drawBackdrop(data: Data): string {
  // Positions count from the middle of a picture 390 wide and 844 high, so dishes that reach past
  // 195 sideways are cut off by the edge.
  const dishes: [code: string, x: number, y: number, scale: number][] = [
    ['PIZZA.MARGHERITA', -105, -228, 1.1],
    ['SIDE.GARLICBREAD', 130, -245, 0.75],
    ['PIZZA.WORKS', 65, 15, 1.45],
    ['SIDE.WINGS', -160, 150, 0.8],
    ['PIZZA.PEPPERONI', 90, 320, 1.25],
  ]
  return svg(
    390,
    844,
    dishes.map(([code, x, y, scale]) => place(drawProduct(data, code) ?? '', x, y, scale)).join(''),
    BRAND,
  )
}
