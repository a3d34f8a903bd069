import { createSelector } from '@reduxjs/toolkit'
import { useState } from 'react'
import { flattenMenu } from '#/ordering/menu/flattenMenu'
import { isPortionMenuItem } from '#/ordering/menu/menuItemKinds'
import type { Menu, PortionMenuItemOld } from '#/ordering/menu/menuRecords'
import { useAppStore } from '#/state/hooks'
import type { RootState } from '#/state/rootReducer'

function getPortionItem(menu: Pick<Menu, 'pages'> | undefined): PortionMenuItemOld | undefined {
  return Object.values(flattenMenu(menu?.pages) ?? {}).find(isPortionMenuItem)
}

// Every pizza's screen asks, so a menu is searched only once.
const portionItemSelector = createSelector((state: RootState) => state.menuReducer.menu, getPortionItem)

/** The menu's first half-and-half product, as it was when the caller first showed. */
export function usePortionItem(): PortionMenuItemOld | undefined {
  const store = useAppStore()
  const [portion] = useState(() => portionItemSelector(store.getState()))
  return portion
}
