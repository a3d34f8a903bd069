import type { BasketLine } from '#/ordering/basket/basketRecords'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'
import { getEditedLineSignature } from './getEditedLineSignature'

/** Gives the function that puts a finished line into the basket, in place of an edited one, with its add-ons. */
export function useAddToOrder() {
  const store = useAppStore()
  const { reportSideAddedfromCombo } = useReportProduct()

  function replace(edited: BasketLine, add: BasketLine) {
    const state = store.getState()
    const defaultSize = state.menuReducer.menuItems?.[edited.productCode]?.defaultSize
    const itemSignatureToRemove = getEditedLineSignature(getBasket(state).lines, edited, defaultSize)
    store.dispatch(rootActions.replaceBasketLine({ remove: { itemSignatureToRemove }, add }))
  }

  return function addToOrder(line: BasketLine, edited: BasketLine | undefined, addOns: BasketLine[]) {
    if (edited) replace(edited, line)

    if (addOns.length === 0) {
      if (!edited) store.dispatch(rootActions.addLineToBasket({ add: line }))
      return
    }

    store.dispatch(rootActions.addMultipleLinesToBasket({ add: edited ? addOns : [line, ...addOns] }))
    addOns.forEach(() => trackFeatureEvent('addsideproductcombo'))
    reportSideAddedfromCombo(
      addOns.length === 1 ? 'single_side_added_from_productcombo' : 'multiple_sides_added_from_productcombo',
    )
  }
}
