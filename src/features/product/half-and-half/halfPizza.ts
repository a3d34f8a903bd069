import type { BasketLine, BasketPortion } from '#/ordering/basket/basketRecords'
import { lineDataToProductChanges } from '#/ordering/basket/lineDataToProductChanges'
import type { EveryField } from '#/ordering/EveryField'
import { isProductMenuItem } from '#/ordering/menu/menuItemKinds'
import type { MenuItemsByCode } from '#/ordering/menu/menuRecords'
import { calculateCustomisationDifference } from '#/ordering/product/calculateCustomisationDifference'
import { withChanges, type CustomisedProduct, type ProductChanges } from '#/ordering/product/customisedItem'
import { findByCode } from '#/ordering/product/findByCode'
import {
  fixSizeCustomisationDifference,
  getHalfNHalfLineSauceChange,
  getHalfNHalfPresetSauceCode,
  getHalfNHalfSharedSauces,
} from '#/ordering/product/halfNHalf'
import { chosenSizeCode, withSize, type Choice } from '../draft/productChoices'
import type { PortionDraft } from '../draft/ProductItemContext'
import { updateItemForNoSauce } from '../draft/updateItemForNoSauce'

export type HalfPizza = { portion: PortionDraft; left?: CustomisedProduct; right?: CustomisedProduct }

/** A half as a product of its own, in the size and on the crust of the whole pizza. */
export function asProduct(half: CustomisedProduct, portion: PortionDraft): CustomisedProduct {
  return { ...half, changes: fixSizeCustomisationDifference(portion, half) }
}

export function withPizzaSize({ portion, left, right }: HalfPizza, size: Choice): HalfPizza {
  const resized = (half: CustomisedProduct) => withSize(asProduct(half, portion), size)
  return {
    portion: withSize(portion, size) ?? portion,
    left: left && resized(left),
    right: right && resized(right),
  }
}

/** The frame has no recipe sauce of its own to be measured against. */
function withPortionSauce(portion: PortionDraft, sauce: Choice | undefined): PortionDraft {
  return withChanges(portion, { sauce: sauce && calculateCustomisationDifference(sauce, null) })
}

/** One sauce for the whole pizza, or with none, each half back on its own recipe's. */
export function withSharedSauce({ portion, left, right }: HalfPizza, sauce: Choice | undefined): HalfPizza {
  const sauced = (half: CustomisedProduct) => {
    const recipeSauce = findByCode(half.sizes, chosenSizeCode(portion))?.recipe?.sauce
    return withChanges(half, { sauce: sauce && calculateCustomisationDifference(sauce, recipeSauce) })
  }
  return {
    portion: withPortionSauce(portion, sauce),
    left: left && sauced(left),
    right: right && sauced(right),
  }
}

/** The sauce to share without asking; none when the halves have no sauce in common. */
export function getPresetSauce({ portion, left, right }: HalfPizza): Choice | undefined {
  const sizeCode = chosenSizeCode(portion)
  const shared = getHalfNHalfSharedSauces(sizeCode, left, right)
  const sauce = findByCode(shared, getHalfNHalfPresetSauceCode(portion, sizeCode, left, right, shared))
  return sauce && { code: sauce.code, name: sauce.media?.name ?? '' }
}

function assignHalf(
  menuItems: MenuItemsByCode,
  half: BasketPortion | undefined,
): CustomisedProduct | undefined {
  const product = half && menuItems[half.productCode]
  if (!half || !isProductMenuItem(product)) return undefined
  const { sauce, toppings, options } = half
  const changes = {
    sauce: sauce ?? undefined,
    toppings: toppings ?? undefined,
    options: options ?? undefined,
  } satisfies EveryField<Omit<ProductChanges, 'size' | 'base'>>
  return { ...product, changes }
}

/** The pizza that a basket line orders. The line's halves carry the sauce, also when it is shared. */
export function halfPizzaOfLine(
  product: PortionDraft,
  storedLine: BasketLine,
  menuItems: MenuItemsByCode,
  hasSharedSauce: boolean,
): HalfPizza {
  const line = updateItemForNoSauce(storedLine)
  const portion = lineDataToProductChanges(product, line)
  const left = assignHalf(menuItems, line.portions?.[0])
  const right = assignHalf(menuItems, line.portions?.[1])

  const sauce = hasSharedSauce && getHalfNHalfLineSauceChange(chosenSizeCode(portion), left, right)
  return { portion: sauce ? withPortionSauce(portion, sauce) : portion, left, right }
}
