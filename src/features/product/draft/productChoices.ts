import { calculateCustomisationDifference } from '#/ordering/product/calculateCustomisationDifference'
import { carryChoices } from '#/ordering/product/carryChoices'
import { withChanges, type CustomisedItem } from '#/ordering/product/customisedItem'
import { findByCode } from '#/ordering/product/findByCode'
import { getProductDefaultSize, getProductSize } from '#/ordering/product/sizes'

// Each function gives the item with one more choice made, or nothing when the item has no such choice.

export type Choice = { code: string; name?: string | null }

export function chosenSizeCode(item: CustomisedItem): string | null {
  return item.changes?.size?.add || item.defaultSize
}

export function withSize<Item extends CustomisedItem>(item: Item, size: Choice): Item | undefined {
  const defaultSize = getProductDefaultSize<CustomisedItem>(item)
  if (!defaultSize) return undefined
  return carryChoices(withChanges(item, { size: calculateCustomisationDifference(size, defaultSize) }), item)
}

export function withCrust<Item extends CustomisedItem>(item: Item, crust: Choice): Item | undefined {
  const sizeCode = chosenSizeCode(item) ?? item.sizes[0]?.code
  const recipeCrust = sizeCode === 'N/A' ? undefined : findByCode(item.sizes, sizeCode)?.recipe?.base
  if (!recipeCrust) return undefined
  return withChanges(item, { base: calculateCustomisationDifference(crust, recipeCrust) })
}

export function withSauce<Item extends CustomisedItem>(item: Item, sauce: Choice): Item | undefined {
  const recipeSauce = getProductSize<CustomisedItem>(item)?.recipe?.sauce
  if (!recipeSauce) return undefined
  return withChanges(item, { sauce: calculateCustomisationDifference(sauce, recipeSauce) })
}
