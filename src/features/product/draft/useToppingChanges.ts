/*
 * Gives a screen the ingredient sections of a product and a function that turns a new quantity
 * into topping changes. That function finds the ingredient, has the change validated and only then
 * computes the new list. It stores nothing, so the caller must put the result on the product.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { IngredientOld } from '#/ordering/menu/menuRecords'
import type { CustomisedItem, IngredientChange } from '#/ordering/product/customisedItem'
import { findByCode } from '#/ordering/product/findByCode'
import { productIngredientsTransform } from '#/ordering/product/productIngredientsTransform'
import { getProductSize } from '#/ordering/product/sizes'
import { validateProductWithChanges } from '#/ordering/product/toppingRules'
import {
  findRecipeTopping,
  getDefaultPizzaToppings,
  productChangesTransform,
} from '#/ordering/product/toppings'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useCountryConfig } from '#/services/market/ConfigContext'

function getIngredient(product: CustomisedItem, code: string): IngredientOld | undefined {
  // The recipe is searched first, then the toppings that the current size offers as swaps.
  return (
    findRecipeTopping(getDefaultPizzaToppings(product), code)?.ingredient ??
    findByCode(getProductSize(product)?.swaps?.toppings?.ingredients, code)
  )
}

/** By how much a length last changed; growth from nothing does not count. */
function useLastGrowth(length: number): number {
  const [last, setLast] = useState({ length, growth: 0 })
  // Setting state during render makes React render again at once, and this check ends the loop.
  // Lengths 0, 5, 7 and 6 give growths of 0, 0, 2 and -1, and the last value stays until the
  // length changes again.
  if (length === last.length) return last.growth

  const growth = last.length > 0 ? length - last.length : 0
  setLast({ length, growth })
  return growth
}

/** A product's ingredient lists, and the topping changes that a new quantity would lead to. */
export function useToppingChanges(product: CustomisedItem) {
  const { t } = useTranslation('menu')
  const { COUNTRY } = useCountryConfig()
  const { reportValidationMessage } = useReportInteract()

  const changes = product.changes?.toppings
  const sections = productIngredientsTransform(changes, product, COUNTRY)
  // Only the first section is watched; a missing one counts as length 0.
  const sectionLengthDiff = useLastGrowth(sections[0]?.data.length ?? 0)

  /** Nothing when the change is refused. */
  function calculateChanges(
    { code }: { code: string },
    quantity: number,
    previousQuantity: number,
  ): IngredientChange[] | undefined {
    // A code found in neither the recipe nor the swaps gives no changes, and no message is
    // reported from here.
    const ingredient = getIngredient(product, code)
    if (!ingredient) return undefined

    const change = { product, quantity, previousQuantity, sections }
    if (!validateProductWithChanges({ ...change, translation: t, report: reportValidationMessage }))
      return undefined
    // The existing changes go in too, so the result builds on earlier topping choices.
    return productChangesTransform(product, quantity, ingredient, changes)
  }

  return { sections, sectionLengthDiff, calculateChanges }
}
