import { flattenMenu } from '#/ordering/menu/flattenMenu'
import type {
  HalfNHalfItem,
  Menu,
  MenuPage,
  MenuSection,
  Nutritionals,
  PortionMenuItemOld,
} from '#/ordering/menu/menuRecords'

const jpMenuDataPortion: MenuSection = {
  code: 'Menu.Pizza.Vodadar',
  media: { name: 'Make Your Own', description: null, logo: null, banner: null },
  items: [],
}

function menuContainsPortionItem(pages: MenuPage[]): boolean {
  return Object.values(flattenMenu(pages) ?? {}).some(({ type }) => type === 'Portion')
}

function withSalt<Part extends { nutritionals: Nutritionals | null }>(part: Part) {
  return { ...part, nutritionals: part.nutritionals && { salt: null, ...part.nutritionals } }
}

/** The item's own query asks for a few fields less than the menu's does. */
function toMenuItem(item: HalfNHalfItem): PortionMenuItemOld {
  const sizes = item.sizes.map(({ swaps, ...size }) => ({
    ...withSalt(size),
    swaps: swaps && {
      ...swaps,
      bases: swaps.bases && {
        rule: swaps.bases.rule && { allowAdd: true, allowRemove: true, ...swaps.bases.rule },
        ingredients: swaps.bases.ingredients.map(withSalt),
      },
    },
  }))
  return { ...item, sizes }
}

/** Gives the half-and-half pizza a section at the end of the pizza page, when the store's menu lacks one. */
export function addNewSectionIntoTheMenu(menu: Menu, portionItem?: HalfNHalfItem | null): Menu {
  if (!portionItem || menuContainsPortionItem(menu.pages)) return menu

  const section = { ...jpMenuDataPortion, items: [toMenuItem(portionItem)] }
  return {
    ...menu,
    pages: menu.pages.map((page) =>
      page.code === 'Menu.Pizza' ? { ...page, sections: [...(page.sections ?? []), section] } : page,
    ),
  }
}
