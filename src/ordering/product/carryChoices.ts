import { getChangedCrust } from './crusts'
import { type CustomisedItem, type MaybeItem, withChanges } from './customisedItem'
import { getChangedOptions } from './options'
import { getChangedSauce } from './sauces'
import { getProductSelectedSize } from './sizes'
import { getChangedToppings } from './toppings'

/**
 * What becomes of the choices when an item changes its size, or takes the place of another product. Each stays if the
 * item offers it in its size and has room for it; else the recipe's own returns. `previous` is the item before its
 * size changed.
 */
export function carryChoices<Item extends CustomisedItem>(item: Item, previous?: MaybeItem): Item {
  const sized = getProductSelectedSize(item) ? item : withChanges(item, { size: undefined })
  return withChanges(sized, {
    base: getChangedCrust(sized),
    sauce: getChangedSauce(sized),
    toppings: getChangedToppings(sized, previous),
    options: getChangedOptions(sized),
  })
}
