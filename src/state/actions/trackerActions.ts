import { createAction } from '@reduxjs/toolkit'
import type { HistoryOrder } from '../types'

export const trackerActions = {
  saveNewHistoryOrder: createAction<HistoryOrder>('Checkout:SaveNewHistoryOrder'),
  clearHistoryOrders: createAction('Checkout:ClearHistoryOrders'),
  addOrdersCount: createAction('Checkout:addOrdersCount'),
}
