import sumBy from 'lodash/sumBy'
import type { BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import { getProductItemSignature, isAlike } from '#/ordering/basket/lineIdentity'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { getDefaultSizes } from '#/state/selectors/menuSelectors'
import { findEditedLine, type EditedLine } from './findEditedLine'

/** Adds and replaces lines. The basket and the menu are read at the call, so neither redraws the caller. */
export function useBasketLines() {
  const { dispatch, getState } = useAppStore()

  function addLine(add: BasketLine, slot?: VoucherSlot) {
    dispatch(rootActions.addLineToBasket({ add, ...slot, defaultSizes: getDefaultSizes(getState()) }))
  }

  function addLines(add: BasketLine[]) {
    dispatch(rootActions.addMultipleLinesToBasket({ add, defaultSizes: getDefaultSizes(getState()) }))
  }

  /**
   * A swap names its slot. An edited line stays in the voucher that holds it; when its size has changed, it may no
   * longer fit there, and the backend decides.
   */
  function replaceLine(edited: EditedLine, add: BasketLine, swapSlot?: VoucherSlot) {
    const defaultSizes = getDefaultSizes(getState())
    const { line, ...place } = findEditedLine(getBasket(getState()).lines, edited, defaultSizes)
    const sizeOf = ({ sizeCode, productCode }: BasketLine) => sizeCode || defaultSizes[productCode]
    const slot = swapSlot ?? (sizeOf(add) === sizeOf(line) ? place : undefined)
    const remove = { itemSignatureToRemove: getProductItemSignature(line) }
    dispatch(rootActions.replaceBasketLine({ remove, add, ...slot, defaultSizes }))
    // The backend may have merged the line with others that were beside it. Those stay.
    const alike = edited.linesBefore?.filter((before) => isAlike(before, edited.line, defaultSizes))
    const rest = Math.min(line.quantity, sumBy(alike, 'quantity')) - edited.line.quantity
    if (rest > 0) addLine({ ...line, quantity: rest }, place)
  }

  return { addLine, addLines, replaceLine }
}
