/** Draws every picture in `res/assets`. Run `npm run generate:images` after changing one. */
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import { encode } from 'jpeg-js'
import { EMBLEM_COLOURS } from '../src/packages/ubo-ux/components/logo/emblemColours'
import { EMBLEM_PATH, EMBLEM_SHAPES } from '../src/packages/ubo-ux/components/logo/emblemShapes'
import { WORD_MARK } from '../src/packages/ubo-ux/components/logo/wordMark'
import { COLORS } from '../src/packages/ubo-ux/theme/colors'
import { CHEESY_SLICE, pizza, place, TOPPINGS } from './artwork/food'
import { readOutline } from './artwork/readOutline'

/**
 * The markup holds only what goes inside the `svg` element, which the loop at the end adds. That
 * lets one picture be drawn inside another, as the blurred onboarding picture does with the
 * default header.
 */
type Picture = { width: number; height: number; markup: string }

const ASSETS = path.join(__dirname, '../res/assets')
/**
 * Only names that end in `.jpg` are encoded with this. The rest become PNGs, which lose nothing.
 */
const JPEG_QUALITY = 68
const { brand: RED, brandAlt: BLUE } = COLORS.fill
const SLATE = '#454545'

const { pepperoni, basil, olive, mushroom, pepper, onion, tomato, mozzarella } = TOPPINGS
const PEPPERONI = pizza([pepperoni], 17)
const MARGHERITA = pizza([tomato, mozzarella, basil], 18)
const GARDEN = pizza([mushroom, pepper, olive, onion], 34)
const SUPREME = pizza([pepperoni, olive, pepper, mushroom], 27)

/**
 * The percentages are of the whole drawing, even inside a scaled group. The default header's
 * ground, drawn at a sixth within the onboarding picture, therefore no longer fills it, and that
 * picture lays a ground of its own first.
 */
const ground = (colour: string) => `<rect width="100%" height="100%" fill="${colour}"/>`
/**
 * With the even-odd rule, an area that two parts of the same outline both cover stays empty. Inner
 * contours so become holes, whichever way round they were drawn.
 */
const shape = (outline: string, fill: string) => `<path d="${outline}" fill="${fill}" fill-rule="evenodd"/>`
/**
 * Layers are painted in the order given, so a later one covers those before it.
 */
const picture = (width: number, height: number, ...layers: string[]): Picture => ({
  width,
  height,
  markup: layers.join(''),
})

/**
 * Material Symbols are drawn on a grid of 960 whose y runs from -960 to 0. Scaling by 32 / 960
 * gives -32 to 0, and moving that down by 32 brings it into the picture: the top edge goes from
 * -960 to -32 to 0.
 */
const symbol = (name: string, colour = SLATE) =>
  picture(32, 32, place(shape(readOutline(name), colour), 0, 32, 32 / 960))

/**
 * The toppings are joined to the slice's outline instead of being a shape of their own, so that
 * they are cut out of it and show what lies beneath.
 */
const SLICE =
  shape(EMBLEM_SHAPES.crust, EMBLEM_COLOURS.crust) +
  shape(EMBLEM_SHAPES.slice + EMBLEM_SHAPES.toppings, EMBLEM_COLOURS.slice)
const EMBLEM = shape(EMBLEM_SHAPES.plate, EMBLEM_COLOURS.plate) + SLICE

/** Pizzas round the edge of a table, leaving the middle calm for whatever is laid over it. */
function table(colour: string, [first, second, third]: [string, string, string]): Picture {
  // The lines are black at 16% opacity, so the same planks darken a table of any colour.
  const planks =
    '<path d="M150 0v1400M310 0v1400M470 0v1400M630 0v1400" stroke="#000" stroke-opacity=".16" stroke-width="3"/>'
  return picture(
    780,
    1400,
    ground(colour),
    planks,
    place(first, 590, 230, 3.1, 10),
    place(second, 110, 1130, 2.9, 40),
    place(third, 720, 1330, 2.2, 75),
    place(tomato, 110, 130, 3.6),
    place(basil, 190, 260, 3.4, 50),
    place(mushroom, 80, 420, 3, -25),
    place(olive, 190, 500, 2.6),
    place(basil, 700, 690, 3.2, -40),
    place(pepper, 60, 720, 3, 60),
    place(tomato, 660, 930, 3.4, 30),
    place(basil, 510, 1040, 3, 110),
  )
}

/**
 * This is used twice: as a header of 780 by 1400, and at a sixth of that, 130 by 233, behind the
 * onboarding blur.
 */
const DEFAULT_HERO = table('#0A3A52', [PEPPERONI, MARGHERITA, GARDEN])

/**
 * Each key is a path below `res/assets`, and its ending chooses the format. A JPEG has no
 * transparency, so a picture with that ending needs a ground that fills it, as `table` provides.
 * PNGs without a ground, such as the splash and the symbols, stay transparent around their shapes.
 */
const PICTURES: Record<string, Picture> = {
  'icon.png': picture(1024, 1024, ground(RED), place(SLICE, 32, 32, 30)),
  // Android masks all but the middle three fifths, and tints the same picture for notifications.
  'adaptive-icon.png': picture(1024, 1024, place(shape(EMBLEM_PATH, RED), 256, 256, 16)),
  'splash.png': picture(
    800,
    800,
    place(EMBLEM, 256, 170, 9),
    place(`<path d="${WORD_MARK}" fill="${BLUE}"/>`, 32, 490, 4),
  ),

  'jpgs/Header-Image-Default.jpg': DEFAULT_HERO,
  'jpgs/Header-Image-NL.jpg': table('#5A2E14', [MARGHERITA, SUPREME, PEPPERONI]),
  'jpgs/Header-Image-BE.jpg': table('#2B2B30', [SUPREME, GARDEN, MARGHERITA]),
  'jpgs/Header-Image-DE.jpg': table('#1F3D2B', [PEPPERONI, SUPREME, GARDEN]),
  'jpgs/Header-Image-JP.jpg': table('#1E2547', [MARGHERITA, GARDEN, SUPREME]),
  'jpgs/Header-Image-FR.jpg': table('#4A1626', [GARDEN, MARGHERITA, PEPPERONI]),
  'jpgs/KX-Image-TW.jpg': table('#12474A', [SUPREME, PEPPERONI, MARGHERITA]),

  'pngs/Onboarding-Blur.png': picture(
    130,
    233,
    '<filter id="blur"><feGaussianBlur stdDeviation="6"/></filter>',
    ground('#0A3A52'),
    `<g filter="url(#blur)">${place(DEFAULT_HERO.markup, 0, 0, 1 / 6)}</g>`,
  ),
  'pngs/loyalty-header.png': picture(
    780,
    360,
    ground(BLUE),
    place(MARGHERITA, 20, 330, 1.3),
    place(GARDEN, 760, 30, 1.3),
    place(PEPPERONI, 390, 180, 1.45),
    place(shape(readOutline('star-fill'), '#FFC95C'), 120, 140, 0.1),
    place(shape(readOutline('star-fill'), '#FFC95C'), 570, 320, 0.1),
  ),
  'pngs/UpSellCheesyCrust.png': picture(360, 360, place(CHEESY_SLICE, 180, 185, 1.6, -18)),
  'pngs/CrustUpSellPopup.png': picture(
    720,
    400,
    ground('#0A4F70'),
    place(SUPREME, 130, 330, 2),
    place(CHEESY_SLICE, 490, 200, 1.7, 35),
  ),

  'pngs/Header_logo_black.png': picture(145, 32, shape(EMBLEM_PATH, '#000'), `<path d="${WORD_MARK}"/>`),
  'pngs/back-icon.png': symbol('arrow_back_ios_new'),
  'pngs/Pickup.png': symbol('storefront-fill', RED),
  'pngs/Delivery.png': symbol('moped-fill', BLUE),
  'pngs/Vouchers.png': symbol('confirmation_number'),
  'pngs/My Order.png': symbol('receipt_long'),
  'pngs/Menu.png': symbol('menu_book'),
  'pngs/Account.png': symbol('account_circle'),
  'pngs/toast/success.png': symbol('check_circle-fill', '#69C779'),
  'pngs/toast/error.png': symbol('error-fill', '#FE6301'),
  'pngs/toast/info.png': symbol('info-fill', '#87CEFA'),
  'pngs/toast/close.png': symbol('close', '#979797'),
}

for (const [name, { width, height, markup }] of Object.entries(PICTURES)) {
  // Without a `viewBox`, one unit of the markup is one pixel of the file.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${markup}</svg>`
  // No system fonts are loaded, so the result cannot depend on those of the machine. The word mark
  // is an outline and needs none.
  const image = new Resvg(svg, { font: { loadSystemFonts: false } }).render()
  const file = path.join(ASSETS, name)
  // Names such as `pngs/toast/close.png` lie in folders that may not exist yet.
  mkdirSync(path.dirname(file), { recursive: true })
  writeFileSync(
    file,
    name.endsWith('.jpg') ? encode({ width, height, data: image.pixels }, JPEG_QUALITY).data : image.asPng(),
  )
}
