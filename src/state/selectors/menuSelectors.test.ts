/*
 * Checks the menu selectors against a state that the app's own flows have filled, not one written
 * by hand. Each test may alter the sandbox's menu answer through loadMenu, which then starts a
 * pickup order and fetches the menu. The edit has to be in place before the fetch, because the
 * selectors see just what that request stored.
 */
import type { MenuVarietyQuery } from '#/graphql/generated/types'
import { flattenMenu } from '#/ordering/menu/flattenMenu'
import type { Menu } from '#/ordering/menu/menuRecords'
import { startFlows } from '#test/startFlows'
import { rootActions } from '../rootActions'
import type { RootState } from '../rootReducer'
import {
  getCategoriesWithProductBrief,
  getMenuLegends,
  getTopLevelMenuCategories,
  selectAddonsCategories,
} from './menuSelectors'

async function loadMenu(change?: (menu: Menu) => void) {
  const { sandbox, state, run, startPickup } = await startFlows()
  sandbox.edit<MenuVarietyQuery>(
    'menu',
    ({ menuTransitional }) => menuTransitional && change?.(menuTransitional),
  )
  await startPickup()
  await run(rootActions.fetchMenu.request())
  return state()
}

/**
 * Indexes the cards of all categories by code. If a code occurs in several sections, the last card
 * wins.
 */
const briefsOf = (state: RootState) =>
  Object.fromEntries(
    getCategoriesWithProductBrief(state)
      .flatMap(({ ranges }) => ranges.flatMap(({ products }) => products))
      .map((brief) => [brief.code, brief]),
  )

const codesOf = (entries: { code: string }[]) => entries.map(({ code }) => code)

test('describes products, dips and vouchers for their cards', async () => {
  const state = await loadMenu()
  const briefs = briefsOf(state)

  expect(briefs['PIZZA.MARGHERITA']).toMatchObject({
    name: 'Margherita',
    price: 14,
    defaultSize: { price: 14 },
  })
  expect(briefs['PIZZA.MARGHERITA']?.sizes?.map(({ price }) => price)).toEqual([11, 14, 18])
  expect(briefs['SIDE.WINGS']).toMatchObject({ minOptions: 1, maxOptions: 2 })
  // Vouchers return early with their card alone, so the sizes key is absent, not merely undefined.
  expect(briefs.MEAL).not.toHaveProperty('sizes')
  expect(briefs['PIZZA.HALFNHALF']).not.toHaveProperty('features')
  expect(Object.keys(briefs)).toEqual(expect.arrayContaining(Object.keys(state.menuReducer.menuItems ?? {})))
  expect(codesOf(selectAddonsCategories(state))).not.toContain('Menu.Pizza')
  // Object.isFrozen gives true for undefined, so this also fails if no menu was loaded.
  expect(Object.isFrozen(state.menuReducer.menu?.pages)).toBe(false)
})

test('leaves out what has no picture or no size to start from', async () => {
  const briefs = briefsOf(
    await loadMenu(({ pages }) => {
      // The edits below count on flattenMenu handing out the very objects that sit in the pages.
      // With copies, the answer would stay as it was.
      const items = flattenMenu(pages) ?? {}
      Object.assign(items['PIZZA.MARGHERITA'] ?? {}, { defaultSize: null })
      Object.assign(items['SIDE.GARLICBREAD'] ?? {}, { defaultSize: null })
      Object.assign(items['PIZZA.PEPPERONI']?.media ?? {}, { largeImage: { url: '' } })
      Object.assign(items['PIZZA.TROPICAL']?.media ?? {}, {
        largeImage: null,
        applicationImage: { url: '/app.png' },
      })
    }),
  )

  // Several sizes and no default leave nothing to start from, so there is no card.
  expect(briefs['PIZZA.MARGHERITA']).toBeUndefined()
  // An empty url is not nullish, so no other image is tried, and the card is dropped.
  expect(briefs['PIZZA.PEPPERONI']).toBeUndefined()
  // The default was removed here as well, but an only size stands in for it.
  expect(briefs['SIDE.GARLICBREAD']?.price).toBe(5)
  // A null large image, unlike an empty url, does fall back to the application image.
  expect(briefs['PIZZA.TROPICAL']?.imageUrl).toBe('/app.png')
})

test('a page needs a logo for a tile, and a section of known kinds for anything', async () => {
  const state = await loadMenu(({ pages }) => {
    for (const page of pages) {
      if (page.code === 'Menu.Side') page.media.logo = null
      if (page.code !== 'Menu.Drinks') continue
      // One unknown item per section is enough: each section is dropped whole, and the page goes
      // with them.
      for (const { items } of page.sections ?? []) Object.assign(items[0] ?? {}, { type: 'Hologram' })
    }
  })
  const tiles = codesOf(getTopLevelMenuCategories(state))
  const categories = codesOf(getCategoriesWithProductBrief(state))

  // Without a logo the page loses its tile but keeps its category.
  expect(categories.filter((code) => !tiles.includes(code))).toEqual(['Menu.Side'])
  expect([...tiles, ...categories]).not.toContain('Menu.Drinks')
})

test('explains only the legends whose text says more than their code', async () => {
  const state = await loadMenu((menu) => {
    menu.legends = [
      { code: 'VEGAN', text: 'Vegan', image: { url: '/vegan.png', altText: '' } },
      { code: '^', text: 'Daily intake', image: { url: '', altText: '' } },
    ]
  })

  // VEGAN has a picture, but its text repeats its code when case is ignored. The other legend has
  // no url, but its text adds something.
  expect(getMenuLegends(state)).toEqual({
    images: [{ name: 'VEGAN', url: '/vegan.png' }],
    descriptions: [{ title: '^', description: 'Daily intake' }],
  })
})
