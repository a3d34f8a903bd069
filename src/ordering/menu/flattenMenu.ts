/*
 * Turns nested menu pages into a flat section list and a map by code. Missing sections and item
 * lists count as empty, but without pages the map itself is null.
 */
import { isPortionMenuItem, isProductMenuItem, ProductType } from './menuItemKinds'
import type { MenuItem, MenuItemsByCode, MenuPage, MenuSection } from './menuRecords'

type Pages = readonly MenuPage[] | null | undefined

export function flattenMenuToSections(pages: Pages): MenuSection[] {
  return pages?.flatMap((page) => page.sections ?? []) ?? []
}

/** The items with each variety replaced by its members. */
export function expandVarieties(items: readonly MenuItem[] | null | undefined): MenuItem[] {
  return (
    items?.flatMap((item) => (item.type === ProductType.Variety ? expandVarieties(item.items) : [item])) ?? []
  )
}

/**
 * Varieties are opened before the filter, so their products stay. Of items sharing a code, the
 * later one wins.
 */
export function flattenMenu(pages: Pages): MenuItemsByCode | null {
  if (!pages) return null
  return Object.fromEntries(
    flattenMenuToSections(pages)
      .flatMap((section) => expandVarieties(section.items))
      .filter((item) => isProductMenuItem(item) || isPortionMenuItem(item))
      .map((item) => [item.code, item]),
  )
}
