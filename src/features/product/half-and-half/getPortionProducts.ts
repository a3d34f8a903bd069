/*
 * Lists the pizzas that can go into a half, either by menu section or as one flat list made from
 * those same sections.
 */
import { isProductMenuItem } from '#/ordering/menu/menuItemKinds'
import { getPortionSectionList } from '#/ordering/menu/menuLookups'
import type { Menu, PortionMenuItemOld, ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { getProductDefaultSize } from '#/ordering/product/sizes'

type MaybeMenu = Pick<Menu, 'pages'> | undefined

/** The pizzas that may be a half, under the titles of their menu sections. */
export function getPortionSections(menu: MaybeMenu, portion: PortionMenuItemOld) {
  // The default size names the codes that may be swapped in; they are undefined when it has no
  // swaps.
  const codes = getProductDefaultSize(portion)?.swaps?.portionProductCodes
  return getPortionSectionList(menu, codes).map(({ section, data }) => ({
    title: section.media?.name ?? '',
    data: data.filter(isProductMenuItem),
  }))
}

/** @public */
export function getPortionProducts(menu: MaybeMenu, portion: PortionMenuItemOld): ProductMenuItemOld[] {
  return getPortionSections(menu, portion).flatMap(({ data }) => data)
}
