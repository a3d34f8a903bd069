/*
 * Works out which crust a size comes with and whether a chosen crust differs from it. The card
 * supplies the crust of its default size and the crusts on offer, and the menu in the store
 * supplies the recipes of the other sizes.
 */
import type { ProductBrief } from '#/ordering/menu/menuCategory'
import type { ItemSize } from '#/ordering/menu/menuRecords'
import type { SwapChange } from '#/ordering/product/customisedItem'
import { findByCode } from '#/ordering/product/findByCode'
import { useAppSelector } from '#/state/hooks'

type Code = string | null | undefined

/** The crust that goes with a size chosen on a menu card. */
export function useSizeChanges() {
  const menuItems = useAppSelector((state) => state.menuReducer.menuItems)

  const recipeFromSize = (product: ProductBrief, sizeCode: Code) =>
    findByCode<ItemSize>(menuItems?.[product.code]?.sizes, sizeCode)?.recipe

  // A product without a default size treats every size as the default.
  const isDefaultSize = ({ defaultSize }: ProductBrief, sizeCode: Code) =>
    !defaultSize?.code || defaultSize.code === sizeCode

  function defaultBaseFromSize(product: ProductBrief, sizeCode: Code): string | undefined {
    return isDefaultSize(product, sizeCode)
      ? product.defaultBaseCode
      : recipeFromSize(product, sizeCode)?.base?.code
  }

  function getBasketLineBaseSwap(product: ProductBrief, base: Code, sizeCode: Code): SwapChange | undefined {
    const crustCount = findByCode(product.sizes, sizeCode)?.bases.length ?? 0
    // With fewer than two crusts there is nothing to swap. Products without a default size skip
    // this test, as their crusts may not be listed by size.
    if (!base || (product.defaultSize?.code && crustCount < 2)) return undefined

    const remove = defaultBaseFromSize(product, sizeCode)
    return base === remove ? undefined : { add: base, remove }
  }

  return { defaultBaseFromSize, getBasketLineBaseSwap }
}
