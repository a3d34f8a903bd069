/*
 * Takes the last entry as the latest order, with one shared empty object when there is none.
 */
import type { RootState } from '../rootReducer'
import type { HistoryOrder } from '../types'

const NO_ORDER = {}

export const historyOrdersSelector = (state: RootState) => state.trackerReducer.historyOrders

export const latestHistoryOrderSelector = (state: RootState): Partial<HistoryOrder> =>
  historyOrdersSelector(state).at(-1) ?? NO_ORDER
