import type { ProductBrief, ProductChoice } from '#/ordering/menu/menuCategory'
import type { IngredientChange } from '#/ordering/product/customisedItem'
import { findByCode } from '#/ordering/product/findByCode'
import { toUnitCodes } from '#/ordering/product/options'

/** What a card's option slot holds when the customer wants nothing in it. */
export const NOT_SELECTED_OPTION = 'not-selected-option'

/** What a card's option slots may hold. A product without options leaves nothing to choose. */
export function getSlotChoices({ options = [], minOptions }: ProductBrief): string[] {
  const codes = options.map(({ code }) => code)
  return codes.length > 0 && minOptions === 0 ? [NOT_SELECTED_OPTION, ...codes] : codes
}

/** How the chosen slots depart from the recipe, slot by slot. A default of quantity 2 fills two slots. */
export function getOptionChanges({
  product,
  options,
}: Pick<ProductChoice, 'product' | 'options'>): IngredientChange[] {
  const defaults = toUnitCodes(product.defaultOptions ?? [])
  const change = (action: IngredientChange['action'], code: string): IngredientChange => ({
    action,
    code,
    quantity: 1,
    media: { name: findByCode(product.options, code)?.name ?? '' },
  })

  return options.flatMap((chosen, slot) => {
    const standard = defaults[slot]
    if (chosen === standard) return []
    return [
      ...(chosen === NOT_SELECTED_OPTION ? [] : [change('Add', chosen)]),
      ...(standard ? [change('Remove', standard)] : []),
    ]
  })
}
