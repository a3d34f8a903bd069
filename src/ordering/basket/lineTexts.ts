/*
 * Builds the display texts of a product or basket line: its title with an optional energy value,
 * its sauce name, and the list of changes to a half. Names come from the media of the records, and
 * a missing one falls back to an empty text or null.
 */
import { formatEnergy } from '../menu/energy'
import { isProductMenuItemNew } from '../menu/menuItemKinds'
import type { IngredientChange } from '../product/customisedItem'
import type { BasketLine, BasketPortion } from './basketRecords'

export function getTitleText(
  item: { type?: string; media?: { name?: string | null } | null } | null | undefined,
  showSeparator?: boolean,
  hideEnergy?: boolean,
  energyKJ?: number | null,
  showEnergy?: boolean,
  market = 'AU',
): string {
  // An item that isProductMenuItemNew accepts gets no name here, so its title is the energy text
  // or nothing.
  const name = isProductMenuItemNew(item) ? '' : (item?.media?.name ?? '')
  // An energy of 0, null or undefined counts as unknown and is not shown.
  if (hideEnergy || !showEnergy || !energyKJ) return name
  return `${name}${showSeparator ? ' | ' : ''}${formatEnergy(energyKJ, market)}`
}

/** The name of the chosen sauce. */
export function getSauceFromLineItem(line: Pick<BasketLine, 'sauce'> | null | undefined): string | null {
  return line?.sauce?.media?.add ?? null
}

/** A half's topping changes, followed by its sauce change in the same form. */
export function getPortionToppings(
  half: Pick<BasketPortion, 'sauce' | 'toppings'> | null | undefined,
): IngredientChange[] {
  if (!half?.toppings) return []
  const { sauce, toppings } = half
  // With toppings [HAM] and a sauce swap from TOMATO to BBQ the result is three changes: HAM, Add
  // BBQ, Remove TOMATO. Without a sauce to add, the half's own array is returned, so callers must
  // not change it.
  if (!sauce?.add) return toppings
  return [
    ...toppings,
    { action: 'Add', code: sauce.add, quantity: 1, media: { name: sauce.media?.add ?? '' } },
    { action: 'Remove', code: sauce.remove ?? '', quantity: 1, media: { name: sauce.media?.remove ?? '' } },
  ]
}
