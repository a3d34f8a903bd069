/*
 * Checks the menu helpers against one small menu of two pages, in which HAM stands on both and
 * BREAD only inside a variety. The voucher tests build their own ranges in the card shape and lay
 * a swap set over them. Tests share these records, so one that needs other fields spreads a copy.
 */
import { aPortion, aProduct } from '#test/orderingRecords'
import { getExtraSurcharge } from '../prices/voucherSurcharge'
import { flattenLegendMedia } from './flattenLegendMedia'
import { flattenMenu } from './flattenMenu'
import type { ProductBrief, SwapSetProduct } from './menuCategory'
import { formatCategory, formatPage, formatProductCode, formatSectionName } from './menuCodes'
import { getIsCorvel, getPagesWithProducts, getPortionSectionList } from './menuLookups'
import type { MenuItem, MenuPage } from './menuRecords'
import { cutNumberOfWords } from './shortTexts'
import { getBaseProductPrice, getMenuItemByCode, getVoucherCategory } from './voucherCategory'

const media = { name: '', description: null, colour: null, logo: null, banner: null }
/**
 * Section codes join the page code and the name, as in `Menu.Pizza.CORVEL`, because the Corvel
 * lookup searches the code and not the name.
 */
const page = (code: string, sections: Record<string, MenuItem[]>): MenuPage => ({
  code,
  media,
  legends: null,
  disclaimers: null,
  sections: Object.entries(sections).map(([name, items]) => ({ code: `${code}.${name}`, media, items })),
})

const [ham, slab, bread] = [
  aProduct([], { code: 'HAM' }),
  aProduct([], { code: 'SLAB' }),
  aProduct([], { code: 'BREAD' }),
]
const halves = aPortion([])
/**
 * HAM also sits in a section named CORVEL, but on the side page, so a lookup that ignored the page
 * would wrongly report it as Corvel.
 */
const pages = [
  page('Menu.Pizza', { Classic: [ham, { ...ham, type: 'Voucher', code: 'DEAL' }], CORVEL: [slab, halves] }),
  page('Menu.Side', { CORVEL: [ham, { ...ham, type: 'Variety', code: 'BREADS', items: [bread] }] }),
]

test('the code map holds what can be ordered, also inside varieties', () => {
  // HAM occurs twice but keeps its first place among the keys. DEAL and BREADS are neither
  // products nor portions, so they drop out.
  expect(Object.keys(flattenMenu(pages) ?? {})).toEqual(['HAM', 'SLAB', 'HALVES', 'BREAD'])
  expect([flattenMenu(undefined), flattenMenu([])]).toEqual([null, {}])
})

test('a page lists the members of its varieties, but they cannot be halves', () => {
  expect(getPagesWithProducts({ pages }, [bread]).map(({ code }) => code)).toEqual(['Menu.Side'])
  // BREAD is asked for too, but this lookup compares only the codes that a section lists directly,
  // and there it sees BREADS.
  expect(getPortionSectionList({ pages }, ['SLAB', 'BREAD']).map(({ data }) => data)).toEqual([[slab]])
})

test("only products in the pizza page's Corvel range are Corvel", () => {
  // The portion is listed in the Corvel section as well, and fails on its type alone.
  expect([slab, ham, halves].map((item) => getIsCorvel({ pages }, item))).toEqual([true, false, false])
})

test('a legend with an image wins, whichever comes first', () => {
  const legends = [
    { code: 'V', text: 'pictured', image: { url: '/v.png', altText: null } },
    { code: 'V', text: 'plain', image: null },
  ]
  // With the picture first, the plain legend must be skipped; with it last, it must overwrite the
  // plain one.
  for (const order of [legends, [...legends].reverse()]) {
    expect(flattenLegendMedia({ HAM: { ...ham, legends: order } }).V).toMatchObject({
      icon: { uri: '/v.png' },
      description: { value: 'pictured' },
    })
  }
})

test.each([
  [formatCategory, 'Menu.Pizza.Vodadar', 'pizza~vodadar'],
  [formatCategory, 'Menu', 'menu'],
  [formatSectionName, 'Menu.Pizza.Vodadar', 'vodadar'],
  [formatPage, 'Menu.Pizza.Vodadar', 'vodadar'],
  [formatProductCode, 'P123', 'P123'],
])('%p writes %s as %s', (format, code, text) => expect(format(code)).toBe(text))

// The first ten characters are "Cheese, ha": the cut falls at the last space and the trailing
// comma goes. "Quattrofor" has no space, so it loses just its last character.
test.each([
  ['Cheese, ham and pineapple', { string: 'Cheese...', cut: true }],
  ['Quattroformaggi', { string: 'Quattrofo...', cut: true }],
  ['Cheese', { string: 'Cheese', cut: false }],
])('"%s" cut to ten characters', (text, result) => expect(cutNumberOfWords(text, 10)).toEqual(result))

describe('the voucher category', () => {
  const brief = (code: string): ProductBrief => ({
    code,
    type: 'Product',
    name: code,
    imageUrl: '',
    smallImageUrl: '',
    sizes: [
      { code: 'M', name: '', price: 10, bases: [] },
      { code: 'L', name: '', price: 14, bases: [] },
    ],
  })
  const ranges = [
    { title: 'Pizzas', products: [brief('HAM'), brief('VEG'), brief('BEEF')] },
    { title: 'Sides', products: [brief('BREAD')] },
  ]
  // The product asks a surcharge of 2 while its only listed size, L, has none, so a result shows
  // which of the two was used.
  const entry = (code: string, filterSizes: boolean): SwapSetProduct => ({
    code,
    type: 'Product',
    defaultSize: null,
    baseProduct: null,
    hasSurcharge: true,
    surcharge: 2,
    filterSizes,
    sizes: [{ code: 'L', hasSurcharge: false, surcharge: null }],
  })
  const categories = getVoucherCategory(
    [entry('BEEF', true), entry('HAM', false), entry('GONE', false)],
    [{ code: 'Menu.All', name: '', ranges }],
  )

  test("keeps the swap set's products in menu order, with the sizes and surcharges that it allows", () => {
    const sizes = categories[0]?.ranges.map(({ products }) =>
      products.flatMap((product) =>
        product.sizes?.map((size) => `${product.code} ${size.code} ${size.surcharge}`),
      ),
    )
    // HAM does not filter, so its unlisted M stays at the product's 2, while L takes its own null.
    // BEEF filters and loses M. GONE matches no product, and the emptied Sides range disappears.
    expect(sizes).toEqual([['HAM M 2', 'HAM L null', 'BEEF L null']])
  })

  test("a size that says nothing of a surcharge costs the product's", () => {
    const silent = { ...entry('HAM', true), sizes: [{ code: 'L', hasSurcharge: null, surcharge: null }] }
    const ham = getMenuItemByCode(
      getVoucherCategory([silent], [{ code: 'Menu.All', name: '', ranges }]),
      'HAM',
    )
    expect(getExtraSurcharge(() => undefined, ham, 'L')).toBe(2)
  })

  test('gives the price of a base product only in a size that it holds', () => {
    expect(getBaseProductPrice(categories, { productCode: 'BEEF', sizeCode: 'L' })).toBe(14)
    // The menu prices M at 10, but the swap set removed that size from BEEF.
    expect(getBaseProductPrice(categories, { productCode: 'BEEF', sizeCode: 'M' })).toBeUndefined()
  })
})
