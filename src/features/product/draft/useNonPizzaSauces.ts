import times from 'lodash/times'
import { useState } from 'react'
import { NO_SAUCE, type CustomisedItem } from '#/ordering/product/customisedItem'
import {
  getEditedProductNonPizzaSauces,
  getProductNonPizzaSauces,
  toUnitCodes,
} from '#/ordering/product/options'

/** The recipe's options fill the first slots, unless a change swapped or removed them. */
function startingSlots(item: CustomisedItem): string[] {
  const { maxOptions = 0, defaultOptions = [] } = getProductNonPizzaSauces(item) ?? {}
  const changes = item.changes?.options ?? []
  const removed = toUnitCodes(changes.filter(({ action }) => action === 'Remove'))
  const replacements = toUnitCodes(changes.filter(({ action }) => action === 'Add'))

  const standard = toUnitCodes(defaultOptions).map((code) =>
    removed.includes(code) ? (replacements.shift() ?? NO_SAUCE) : code,
  )
  const edited = getEditedProductNonPizzaSauces(item)
  return times(maxOptions, (slot) => standard[slot] ?? edited[slot] ?? NO_SAUCE)
}

/** The code in each of a product's option slots. The changes alone do not say which slot holds what. */
export function useNonPizzaSauces(item: CustomisedItem) {
  return useState(() => startingSlots(item))
}
