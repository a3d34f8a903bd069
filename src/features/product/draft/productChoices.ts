/*
 * Pure helpers that record a size, crust or sauce as a difference from a standard and return the
 * changed item, leaving it to the caller to store it.
 */
import { calculateCustomisationDifference } from '#/ordering/product/calculateCustomisationDifference'
import { carryChoices } from '#/ordering/product/carryChoices'
import { withChanges, type CustomisedItem } from '#/ordering/product/customisedItem'
import { getProductDefaultSize, getProductSize } from '#/ordering/product/sizes'

// Each function gives the item with one more choice made.

export type Choice = { code: string; name?: string | null }

/**
 * An empty code falls back to the default size just as a missing one does.
 */
export function chosenSizeCode(item: CustomisedItem): string | null {
  return item.changes?.size?.add || item.defaultSize
}

/** Nothing for an item without sizes. */
export function withSize<Item extends CustomisedItem>(item: Item, size: Choice): Item | undefined {
  const defaultSize = getProductDefaultSize<CustomisedItem>(item)
  if (!defaultSize) return undefined
  // The original item is passed along so that its earlier choices can be carried over to the new
  // size.
  return carryChoices(withChanges(item, { size: calculateCustomisationDifference(size, defaultSize) }), item)
}

export function withCrust<Item extends CustomisedItem>(item: Item, crust: Choice): Item {
  // Crust and sauce are compared with the recipe of the item's size, so the size has to be settled
  // first.
  const recipeCrust = getProductSize<CustomisedItem>(item)?.recipe?.base
  return withChanges(item, { base: calculateCustomisationDifference(crust, recipeCrust) })
}

export function withSauce<Item extends CustomisedItem>(item: Item, sauce: Choice): Item {
  const recipeSauce = getProductSize<CustomisedItem>(item)?.recipe?.sauce
  return withChanges(item, { sauce: calculateCustomisationDifference(sauce, recipeSauce) })
}
