import type { BasketLine } from './basketRecords'

/** A line as the device builds it. The backend numbers and prices it when it validates the basket. */
export function newLine(chosen: Omit<BasketLine, 'type' | 'itemNo' | 'totalPrice'>): BasketLine {
  return { ...chosen, type: 'BasketLine', itemNo: 0, totalPrice: null }
}
