/*
 * Routes a finished line to a replacement when an existing line was opened, and to an addition
 * otherwise. The main line goes in first, then all add-ons in one call; each add-on is tracked,
 * but a single report covers them together.
 */
import type { BasketLine } from '#/ordering/basket/basketRecords'
import { useReportProduct } from '#/reporting/reports/useReportProduct'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import type { ProductRouteParams } from '../routeParams'
import { useBasketLines } from './useBasketLines'

type Opening = Pick<ProductRouteParams, 'lineData' | 'voucherSlot' | 'filtered'>

/** Gives the function that puts a finished line into the basket, in place of an edited one, with its add-ons. */
export function useAddToOrder({ lineData, voucherSlot, filtered }: Opening) {
  const { addLine, addLines, replaceLine } = useBasketLines()
  const { reportSideAddedfromCombo } = useReportProduct()

  return function addToOrder(line: BasketLine, addOns: BasketLine[]) {
    // The old line travels with its slot so that it can be found. The new line is given that slot
    // only when filtered is set.
    if (lineData) replaceLine({ line: lineData, ...voucherSlot }, line, filtered ? voucherSlot : undefined)
    else addLine(line, voucherSlot)
    if (addOns.length === 0) return

    addLines(addOns)
    addOns.forEach(() => trackFeatureEvent('addsideproductcombo'))
    reportSideAddedfromCombo(
      addOns.length === 1 ? 'single_side_added_from_productcombo' : 'multiple_sides_added_from_productcombo',
    )
  }
}
