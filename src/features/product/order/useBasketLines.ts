import type { BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import { getProductItemSignature } from '#/ordering/basket/lineIdentity'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { getDefaultSizes } from '#/state/selectors/menuSelectors'
import { findEditedLine, type PlacedLine } from './findEditedLine'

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
  function replaceLine(edited: PlacedLine, add: BasketLine, swapSlot?: VoucherSlot) {
    const defaultSizes = getDefaultSizes(getState())
    const { line, ...voucherSlot } = findEditedLine(getBasket(getState()).lines, edited, defaultSizes)
    const sizeOf = ({ sizeCode, productCode }: BasketLine) => sizeCode || defaultSizes[productCode]
    const slot = swapSlot ?? (sizeOf(add) === sizeOf(line) ? voucherSlot : undefined)
    const remove = { itemSignatureToRemove: getProductItemSignature(line) }
    dispatch(rootActions.replaceBasketLine({ remove, add, ...slot, defaultSizes }))
    // Whatever has joined the line since the edit began stays as it is.
    const others = line.quantity - edited.line.quantity
    if (others > 0) addLine({ ...line, quantity: others }, voucherSlot)
  }

  return { addLine, addLines, replaceLine }
}
