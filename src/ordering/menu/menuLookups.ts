/*
 * Finds where given product codes stand in the menu: on which pages, in which sections, and
 * whether in the Corvel range or on the pasta page. These lookups share one filter by code over a
 * section's items. Only the page search opens varieties first, so the others miss a product listed
 * solely inside one. A missing menu gives empty lists or false.
 */
import { expandVarieties, flattenMenuToSections } from './flattenMenu'
import { isProductMenuItemNew } from './menuItemKinds'
import type { Menu, MenuItem, MenuPage, MenuSection } from './menuRecords'

type Pages = Pick<Menu, 'pages'> | null | undefined
type Product = { type?: string; code: string } | null | undefined

function withCodes(items: readonly MenuItem[] | null | undefined, codes: readonly string[]): MenuItem[] {
  // The newer shape has no `code`, so it must be ruled out before the comparison.
  return items?.filter((item) => !isProductMenuItemNew(item) && codes.includes(item.code)) ?? []
}

export function getPagesWithProducts(menu: Pages, products: readonly { code: string }[] = []): MenuPage[] {
  const codes = products.map(({ code }) => code)
  const listsOne = (section: MenuSection) => withCodes(expandVarieties(section.items), codes).length > 0
  return menu?.pages.filter((page) => page.sections?.some(listsOne)) ?? []
}

/** The products that may be a half, under the sections that list them. */
export function getPortionSectionList(
  menu: Pages,
  productCodes: readonly string[] | null | undefined,
): { section: MenuSection; data: MenuItem[] }[] {
  return flattenMenuToSections(menu?.pages)
    .map((section) => ({ ...section, items: withCodes(section.items, productCodes ?? []) }))
    .filter((section) => section.items.length > 0)
    .map((section) => ({ section, data: section.items }))
}

function sectionsListing(menu: Pages, pageCode: string, product: Product): MenuSection[] {
  // The type is compared in any letter case, but the page code below must match exactly.
  if (product?.type?.toLowerCase() !== 'product') return []
  const sections = menu?.pages.find((page) => page.code === pageCode)?.sections ?? []
  return sections.filter((section) => withCodes(section.items, [product.code]).length > 0)
}

/** Pizzas of the Corvel range cannot be customised. */
export function getIsCorvel(menu: Pages, product: Product): boolean {
  return sectionsListing(menu, 'Menu.Pizza', product).some((section) => section.code?.includes('CORVEL'))
}

export function getIsPasta(menu: Pages, product: Product): boolean {
  return sectionsListing(menu, 'Menu.Pasta', product).length > 0
}
