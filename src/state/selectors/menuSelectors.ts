/*
 * Derives what the menu screens show from the stored menu. Pages are first stripped of sections
 * with unknown items; the rest become categories with product cards, or tiles for the top level.
 * The two lists are filtered by different rules, so match them by code and not by index. The
 * createSelector results are remembered, so an unchanged menu gives back the same objects.
 */
import { createSelector } from '@reduxjs/toolkit'
import mapValues from 'lodash/mapValues'
import type { DefaultSizes } from '#/ordering/basket/lineIdentity'
import type { MenuCategory } from '#/ordering/menu/menuCategory'
import type { MenuPage, MenuSection } from '#/ordering/menu/menuRecords'
import type { RootState } from '../rootReducer'
import { toProductBriefs } from './toProductBriefs'

export type TopLevelCategory = {
  code: string
  categoryName: string
  categoryColor: string
  categoryLogoUrl: string
}

const DEFAULT_TILE_COLOR = '#ffffff'
const KNOWN_ITEM_TYPES = ['Product', 'Portion', 'Variety', 'Voucher']
const MAIN_COURSE_CODES = ['Menu.Pizza', 'Menu.MealBox', 'Menu.VantarosMealBox']

const selectMenu = (state: RootState) => state.menuReducer.menu

/** Why there is no menu. A menu that could not be renewed is still of use. */
export const selectMissingMenuError = ({ menuReducer }: RootState) =>
  menuReducer.menu ? undefined : menuReducer.error

/** @public */
export const isFetching = (state: RootState) => state.menuReducer.isFetching

/** A section that holds a kind of item this version cannot draw is left out whole. */
function filterValidProductSections(section: MenuSection): boolean {
  // An empty section passes, since every holds for an empty list. It can still earn its page a
  // tile.
  return section.items.every(({ type }) => KNOWN_ITEM_TYPES.includes(type))
}

function validSections(page: MenuPage): MenuSection[] {
  return page.sections?.filter(filterValidProductSections) ?? []
}

function toCategory(page: MenuPage): MenuCategory {
  // A range whose items all fail to give a card is dropped, and getCategoriesWithProductBrief then
  // drops a page left without ranges.
  const ranges = validSections(page)
    .map((section) => ({ title: section.media.name, products: toProductBriefs(section.items) }))
    .filter(({ products }) => products.length > 0)
  return { code: page.code, name: page.media.name, ranges }
}

export const getCategoriesWithProductBrief = createSelector([selectMenu], (menu) =>
  (menu?.pages ?? []).map(toCategory).filter(({ ranges }) => ranges.length > 0),
)

/**
 * Maps each product code to the code of its starting size. An item with the single size "L" and a
 * null default gives "L"; with two sizes its own default is used, even if null. Before the menu is
 * loaded the result is an empty object.
 */
export const getDefaultSizes = createSelector(
  [(state: RootState) => state.menuReducer.menuItems],
  (items): DefaultSizes =>
    // An only size need not be named as the default.
    mapValues(items, ({ defaultSize, sizes }) => (sizes.length === 1 ? sizes[0]?.code : defaultSize)),
)

/**
 * Builds on the finished categories, so a page without any cards is already gone here.
 */
export const selectAddonsCategories = createSelector([getCategoriesWithProductBrief], (categories) =>
  categories.filter(({ code }) => !MAIN_COURSE_CODES.includes(code)),
)

/** The tiles of the top-level menu. They need not match the categories in number or position. */
export const getTopLevelMenuCategories = createSelector([selectMenu], (menu): TopLevelCategory[] =>
  (menu?.pages ?? [])
    .filter((page) => page.media.logo && validSections(page).length > 0)
    .map(({ code, media }) => ({
      code,
      categoryName: media.name,
      categoryColor: media.colour || DEFAULT_TILE_COLOR,
      categoryLogoUrl: media.logo?.url ?? '',
    })),
)

/**
 * Pictures and explanations are chosen separately, so a legend may appear in both lists, in one or
 * in neither. A legend without text is kept among the descriptions, with an undefined description.
 */
export const getMenuLegends = createSelector([selectMenu], (menu) => {
  // No legends gives undefined, not two empty lists.
  if (!menu?.legends?.length) return undefined
  return {
    images: menu.legends.flatMap(({ code, image }) => (image?.url ? [{ name: code, url: image.url }] : [])),
    descriptions: menu.legends
      .filter(({ code, text }) => text?.toLowerCase() !== code.toLowerCase())
      .map(({ code, text }) => ({ title: code, description: text ?? undefined })),
  }
})
