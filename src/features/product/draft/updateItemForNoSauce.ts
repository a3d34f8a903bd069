import cloneDeep from 'lodash/cloneDeep'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { NO_SAUCE } from '#/ordering/product/customisedItem'

/** A copy of a line for editing, in which a removed sauce is the choice "no sauce". It shares nothing with the line. */
export function updateItemForNoSauce(line: BasketLine): BasketLine {
  const copy = cloneDeep(line)
  for (const { sauce } of [...(copy.portions ?? []), copy]) {
    if (sauce?.add !== null) continue
    sauce.add = NO_SAUCE
    sauce.media = { add: NO_SAUCE, remove: sauce.media?.remove ?? null }
  }
  return copy
}
