/*
 * Holds what was picked on a card and works out the choice that is valid for the product now on
 * it. Only the edits are state; choiceIn checks them against the current product on every draw, so
 * no effect is needed to reset them. Each setter builds on the checked state, and those for size
 * and crust also report the change.
 */
import { useState } from 'react'
import { useSizeChanges } from '#/features/product/draft/useSizeChanges'
import type { ProductBrief, ProductChoice } from '#/ordering/menu/menuCategory'
import { findByCode } from '#/ordering/product/findByCode'
import { toUnitCodes } from '#/ordering/product/options'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { getSlotChoices } from '../getOptionChanges'

/** A card's choice, until the list hands the card another product. A new menu keeps what it still offers. */
export function useCardChoice(product: ProductBrief) {
  const { defaultBaseFromSize } = useSizeChanges()
  // Undefined until the first change, and possibly left over from another product, so it is read
  // through choiceIn only.
  const [edited, setEdited] = useState<ProductChoice>()

  const crustFor = (size: string) =>
    defaultBaseFromSize(product, size) ?? product.basesBySize?.[size]?.[0]?.code ?? ''

  // A default size counts only if the product lists it; next comes the first size listed, then ''
  // for a product without sizes.
  const startingSize =
    (findByCode(product.sizes, product.defaultSize?.code) ?? product.sizes?.[0])?.code ?? ''
  const standard: ProductChoice = {
    product,
    quantity: 1,
    size: startingSize,
    base: crustFor(startingSize),
    options: toUnitCodes(product.defaultOptions ?? []),
  }

  // The first test lets the '' of a product without sizes pass, as no list would contain it.
  const isOffered = (size: string) => size === startingSize || findByCode(product.sizes, size) !== undefined
  const slotChoices = getSlotChoices(product)

  function choiceIn(state: ProductChoice | undefined): ProductChoice {
    // Another product, or a size no longer offered, discards the whole edit, the quantity
    // included.
    if (state?.product.code !== product.code || !isOffered(state.size)) return standard
    const { size, base, options } = state
    return {
      ...state,
      product,
      base: findByCode(product.basesBySize?.[size], base)?.code ?? crustFor(size),
      options: standard.options.map(
        (included, slot) => slotChoices.find((option) => option === options[slot]) ?? included,
      ),
    }
  }
  const choice = choiceIn(edited)

  // Several pickers can correct their values in one draw, so each change builds on the latest state.
  const change = (changesTo: (current: ProductChoice) => Partial<ProductChoice>) =>
    setEdited((state) => ({ ...choiceIn(state), ...changesTo(choiceIn(state)) }))

  return {
    choice,
    setSize: (size: string) => {
      if (size === choice.size) return
      if (choice.size) trackFeatureEvent('changesize')
      const crusts = product.basesBySize?.[size] ?? []
      if (choice.base && crusts.length > 0 && !findByCode(crusts, choice.base))
        trackFeatureEvent('changecrust')
      // The crust starts afresh with each new size, even where that size also offers the old
      // crust.
      change(() => ({ size, base: crustFor(size) }))
    },
    setBase: (base: string) => {
      if (base === choice.base) return
      if (choice.base) trackFeatureEvent('changecrust')
      change(() => ({ base }))
    },
    setOption: (slot: number, code: string) => {
      change(({ options }) => ({
        options: options.map((held, position) => (position === slot ? code : held)),
      }))
    },
    setQuantity: (quantity: number) => {
      change(() => ({ quantity }))
    },
  }
}

export type CardChoice = ReturnType<typeof useCardChoice>
