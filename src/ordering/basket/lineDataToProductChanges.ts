import type { EveryField } from '../EveryField'
import { carryChoices } from '../product/carryChoices'
import { mapMenuItemToCrustItemData } from '../product/crusts'
import type { CustomisedItem, ProductChanges, SwapChange } from '../product/customisedItem'
import { findByCode } from '../product/findByCode'
import { getProductDefaultSize } from '../product/sizes'
import type { BasketLine } from './basketRecords'

/** What was chosen on a menu card before the product screen opened. */
export type PreselectedCustomisableItems = { preselectedSize?: string; preselectedBase?: string }

type LineChoices = Pick<BasketLine, 'productCode' | 'sizeCode' | 'base' | 'sauce' | 'toppings' | 'options'>

const unlessEmpty = (change: SwapChange | null | undefined) =>
  change?.add || change?.remove ? change : undefined

function changesOfLine(item: CustomisedItem, line: LineChoices): ProductChanges {
  const changes = {
    base: unlessEmpty(line.base),
    sauce: unlessEmpty(line.sauce),
    size: line.sizeCode === item.defaultSize ? undefined : { add: line.sizeCode ?? null },
    toppings: line.toppings ?? [],
    options: line.options ?? [],
  } satisfies EveryField<ProductChanges>
  if (line.productCode === item.code) return changes
  // Topping changes are measured against a recipe, and a swap brings another one.
  return carryChoices({ ...item, changes: { ...changes, toppings: [] } }).changes
}

function swapOfCodes(add: string | undefined, remove: string | null): SwapChange | undefined {
  return add && add !== remove ? { add, remove, media: { add, remove } } : undefined
}

function changesOfCard(
  item: CustomisedItem,
  { preselectedSize, preselectedBase }: PreselectedCustomisableItems,
) {
  const size = swapOfCodes(preselectedSize, item.defaultSize)
  const recipe = (size ? findByCode(item.sizes, size.add) : getProductDefaultSize(item))?.recipe
  const { elements, selected } = mapMenuItemToCrustItemData(item, size?.add)
  // A recipe need not name a crust. The screen then shows the cheapest as chosen.
  const shownBase = !recipe?.base && elements.length > 1 ? selected?.code : undefined
  const base = swapOfCodes(preselectedBase ?? shownBase, recipe?.base?.code ?? null)
  return size || base ? { base, size } : undefined
}

/** The item that the product screen opens with. In a voucher it can take the place of another product's line. */
export function lineDataToProductChanges<Item extends CustomisedItem>(
  item: Item,
  line?: LineChoices | null,
  preselected?: PreselectedCustomisableItems | null,
): Item & { changes: ProductChanges } {
  const changes = line ? changesOfLine(item, line) : (item.changes ?? changesOfCard(item, preselected ?? {}))
  return { ...item, changes: changes ?? { toppings: [] } }
}
