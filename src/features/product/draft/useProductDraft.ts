/*
 * Joins the shared product record to the choice helpers, so that a screen can show the current
 * product and change it. Each handler builds a new item from the current one and stores it in the
 * context. The option slots are local state beside it and must be updated together with the item.
 */
import { useState } from 'react'
import {
  NO_SAUCE,
  withChanges,
  type CustomisedProduct,
  type IngredientChange,
} from '#/ordering/product/customisedItem'
import { getOptionChanges, getOptionSlots, getProductNonPizzaSauces } from '#/ordering/product/options'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { withCrust, withSauce, withSize, type Choice } from './productChoices'
import { useProductItem } from './ProductItemContext'

export type ProductDraft = ReturnType<typeof useProductDraft>

/** The product as customised so far, and the ways to change it. */
export function useProductDraft(changableItem: CustomisedProduct) {
  // Until a first choice is stored, the item passed in stands in for the missing record.
  const { item = changableItem, setItem } = useProductItem()
  // The changes alone do not say which slot holds what.
  const [slots, setSlots] = useState(() => getOptionSlots(item))
  const { minOptions = 0 } = getProductNonPizzaSauces(item) ?? {}

  function choose(changed: CustomisedProduct | undefined, event: string) {
    if (!changed) return
    setItem(changed)
    trackFeatureEvent(event)
  }

  function onSizeSelected(size: Choice) {
    const resized = withSize(item, size)
    choose(resized, 'changesize')
    // The slot state was initialised on the first render only, so a new size has to refill it
    // explicitly.
    if (resized) setSlots(getOptionSlots(resized))
  }

  const onNonPizzaSauceSelected = (slot: number) => (option: Choice) => {
    // The changes are worked out from all slots, not just the one that was touched.
    const chosen = slots.map((code, index) => (index === slot ? option.code : code))
    setItem(withChanges(item, { options: getOptionChanges(item, chosen) }))
    setSlots(chosen)
  }

  // With a minimum of 2, the slots [A, NO_SAUCE] count as 1 and the product is incomplete. A
  // product without slots is complete at once.
  return {
    item,
    slots,
    isComplete: slots.length === 0 || slots.filter((code) => code !== NO_SAUCE).length >= minOptions,
    onSizeSelected,
    onCrustSelected: (crust: Choice) => choose(withCrust(item, crust), 'changecrust'),
    onSauceSelected: (sauce: Choice) => choose(withSauce(item, sauce), 'changesauce'),
    onNonPizzaSauceSelected,
    // The list replaces the earlier topping changes as a whole, so it must contain those that
    // still hold.
    onIngredientSelected: (toppings: IngredientChange[]) => setItem(withChanges(item, { toppings })),
  }
}
