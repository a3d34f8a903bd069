import type { BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { getDefaultSizes } from '#/state/selectors/menuSelectors'
import { getEditedLineSignature, type PlacedLine } from './getEditedLineSignature'

/** Adds and replaces lines. The basket and the menu are read at the call, so neither redraws the caller. */
export function useBasketLines() {
  const { dispatch, getState } = useAppStore()

  function addLine(add: BasketLine, slot?: VoucherSlot) {
    dispatch(rootActions.addLineToBasket({ add, ...slot, defaultSizes: getDefaultSizes(getState()) }))
  }

  function addLines(add: BasketLine[]) {
    dispatch(rootActions.addMultipleLinesToBasket({ add, defaultSizes: getDefaultSizes(getState()) }))
  }

  /** Without a slot, the backend decides whether the new line belongs in a voucher. */
  function replaceLine(edited: PlacedLine, add: BasketLine, slot?: VoucherSlot) {
    const defaultSizes = getDefaultSizes(getState())
    const itemSignatureToRemove = getEditedLineSignature(getBasket(getState()).lines, edited, defaultSizes)
    dispatch(rootActions.replaceBasketLine({ remove: { itemSignatureToRemove }, add, ...slot, defaultSizes }))
  }

  return { addLine, addLines, replaceLine }
}
