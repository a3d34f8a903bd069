import { NO_SAUCE, type CustomisedProduct, type IngredientChange } from '#/ordering/product/customisedItem'
import { getProductNonPizzaSauces, getProductNonPizzaSaucesChanges } from '#/ordering/product/options'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { withChanges, withCrust, withSauce, withSize, type Choice } from './productChoices'
import { useProductItem } from './ProductItemContext'
import { useNonPizzaSauces } from './useNonPizzaSauces'

export type ProductDraft = ReturnType<typeof useProductDraft>

/** The product as customised so far, and the ways to change it. */
export function useProductDraft(changableItem: CustomisedProduct) {
  const { item = changableItem, setItem } = useProductItem()
  const [slots, setSlots] = useNonPizzaSauces(item)
  const { options = [], defaultOptions = [], minOptions = 0 } = getProductNonPizzaSauces(item) ?? {}

  function choose(changed: CustomisedProduct | undefined, event: string) {
    if (!changed) return
    setItem(changed)
    trackFeatureEvent(event)
  }

  const onNonPizzaSauceSelected = (slot: number) => (option: Choice) => {
    const chosen = slots.map((code, index) => (index === slot ? option.code : code))
    const defaultCodes = defaultOptions.map(({ code }) => code)
    setItem(withChanges(item, { options: getProductNonPizzaSaucesChanges(options, defaultCodes, chosen) }))
    setSlots(chosen)
  }

  return {
    item,
    slots,
    isComplete: slots.length === 0 || slots.filter((code) => code !== NO_SAUCE).length >= minOptions,
    onSizeSelected: (size: Choice) => choose(withSize(item, size), 'changesize'),
    onCrustSelected: (crust: Choice) => choose(withCrust(item, crust), 'changecrust'),
    onSauceSelected: (sauce: Choice) => choose(withSauce(item, sauce), 'changesauce'),
    onNonPizzaSauceSelected,
    onIngredientSelected: (toppings: IngredientChange[]) => setItem(withChanges(item, { toppings })),
  }
}
