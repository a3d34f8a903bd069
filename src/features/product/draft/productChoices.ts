import { calculateCustomisationDifference } from '#/ordering/product/calculateCustomisationDifference'
import { getChangedCrust } from '#/ordering/product/crusts'
import type { CustomisedItem, ProductChanges } from '#/ordering/product/customisedItem'
import { findByCode } from '#/ordering/product/findByCode'
import { getProductDefaultSize } from '#/ordering/product/sizes'

// Each function gives the item with one more choice made, or nothing when the item has no such choice.

export type Choice = { code: string; name?: string | null }

export function withChanges<Item extends CustomisedItem>(item: Item, changes: ProductChanges): Item {
  return { ...item, changes: { ...item.changes, ...changes } }
}

export function chosenSizeCode(item: CustomisedItem): string | null {
  return item.changes?.size?.add || item.defaultSize
}

/** The chosen crust stays if the new size offers it. */
export function withSize<Item extends CustomisedItem>(item: Item, size: Choice): Item | undefined {
  const defaultSize = getProductDefaultSize<CustomisedItem>(item)
  if (!defaultSize) return undefined
  const resized = withChanges(item, { size: calculateCustomisationDifference(size, defaultSize) })
  return withChanges(resized, { base: getChangedCrust(resized) })
}

export function withCrust<Item extends CustomisedItem>(item: Item, crust: Choice): Item | undefined {
  const sizeCode = chosenSizeCode(item) ?? item.sizes[0]?.code
  const recipeCrust = sizeCode === 'N/A' ? undefined : findByCode(item.sizes, sizeCode)?.recipe?.base
  if (!recipeCrust) return undefined
  return withChanges(item, { base: calculateCustomisationDifference(crust, recipeCrust) })
}

/** A sauce is measured against the default size's recipe, whichever size is chosen. */
export function withSauce<Item extends CustomisedItem>(item: Item, sauce: Choice): Item | undefined {
  const recipeSauce = getProductDefaultSize<CustomisedItem>(item)?.recipe?.sauce
  if (!recipeSauce) return undefined
  return withChanges(item, { sauce: calculateCustomisationDifference(sauce, recipeSauce) })
}
