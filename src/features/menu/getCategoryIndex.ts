import type { MenuCategory } from '#/ordering/menu/menuCategory'

/** The tab that shows a menu page; the first tab for a page that has none. */
export function getCategoryIndex(categories: readonly MenuCategory[], pageCode: string): number {
  return Math.max(
    categories.findIndex(({ code }) => code === pageCode),
    0,
  )
}
