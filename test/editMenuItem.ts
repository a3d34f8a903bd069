import type { MenuVarietyQuery } from '#/graphql/generated/types'
import { flattenMenu } from '#/ordering/menu/flattenMenu'
import { isProductMenuItem } from '#/ordering/menu/menuItemKinds'
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import type { Sandbox } from '../sandbox/createSandbox'

/** Changes a product in every menu that the sandbox answers with from now on. */
export function editMenuItem(sandbox: Sandbox, code: string, change: (item: ProductMenuItemOld) => void) {
  sandbox.edit<MenuVarietyQuery>('menuTransitional', ({ menuTransitional }) => {
    const item = flattenMenu(menuTransitional?.pages)?.[code]
    if (isProductMenuItem(item)) change(item)
  })
}
