/**
 * Builds a square SVG picture of a town once, when the module loads. Sixteen blocks in four rows
 * of four are drawn over white ground and main roads, and the gaps between them form the streets.
 * Sizes follow from the block's index, so the picture is the same each time.
 */
export const TOWN_TILE_SIZE = 512

/**
 * Four blocks make up the tile's 512.
 */
const BLOCK = 128
const PARKS = [5, 14]
const POND = 14

function house(x: number, y: number, seed: number): string {
  // The remainders vary the houses without chance: seed 5 gives a width of 26 and a height of 32.
  // The largest house is 26 by 40.
  const [width, height] = [20 + (seed % 3) * 3, 28 + (seed % 4) * 4]
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2" fill="#dcd9d2" stroke="#c6c2b9"/>`
}

function block(index: number): string {
  // The margin of 9 on each side of a block 110 wide fills the 128 and leaves streets of 18, also
  // where two tiles meet. Block 6 starts at 265, 137.
  const [x, y] = [(index % 4) * BLOCK + 9, Math.floor(index / 4) * BLOCK + 9]
  const ground = (fill: string) =>
    `<rect x="${x}" y="${y}" width="110" height="110" rx="7" fill="${fill}" stroke="#dedede"/>`

  // The pond is drawn inside this branch, so its index has to be among the parks too.
  if (PARKS.includes(index)) {
    const trees = [[22, 24], [44, 16], [88, 90], [20, 88], [90, 22]] // prettier-ignore
      .map(([dx = 0, dy = 0]) => `<circle cx="${x + dx}" cy="${y + dy}" r="8" fill="#b2d8a6"/>`)
    const pond = `<ellipse cx="${x + 56}" cy="${y + 56}" rx="30" ry="20" fill="#b3d9f2"/>`
    return ground('#cfe8c4') + trees.join('') + (index === POND ? pond : '')
  }
  // Two rows of three. Columns 33 apart and rows 52 apart exceed the largest house, so houses
  // neither touch nor leave the block.
  const houses = [0, 1, 2, 3, 4, 5].map((plot) =>
    house(x + 9 + (plot % 3) * 33, y + (plot < 3 ? 9 : 61), index * 7 + plot * 5),
  )
  return ground('#efede8') + houses.join('')
}

/**
 * Both roads run along gaps between blocks: the one at 256 is 13 wide and fits between the edges
 * at 247 and 265.
 */
const MAIN_ROADS = '<path d="M256 0V512M0 128H512" stroke="#bcc5e2" stroke-width="13"/>'

/** An invented piece of town that repeats in every direction, as the address of a picture. */
export const TOWN_TILE = `data:image/svg+xml;base64,${btoa(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512"><path d="M0 0H512V512H0Z" fill="#fff"/>${MAIN_ROADS}${Array.from({ length: 16 }, (_, index) => block(index)).join('')}</svg>`,
)}`
