import { createReducer } from '@reduxjs/toolkit'
import { isOneDayAgo } from '../isOneDayAgo'
import { rootActions } from '../rootActions'
import type { HistoryOrder } from '../types'

type TrackerState = {
  /** Oldest first. */
  historyOrders: HistoryOrder[]
  /** Orders ever placed on this device. */
  ordersCount: number
}

export const trackerReducer = createReducer<TrackerState>({ historyOrders: [], ordersCount: 0 }, (builder) =>
  builder
    .addCase(rootActions.saveNewHistoryOrder, (state, { payload: { orderId, pickUpOrDeliveryTime } }) => {
      const recent = state.historyOrders.filter((order) => !isOneDayAgo(order.pickUpOrDeliveryTime))
      state.historyOrders = [...recent, { orderId, pickUpOrDeliveryTime }]
    })
    .addCase(rootActions.addOrdersCount, (state) => {
      state.ordersCount += 1
    })
    .addCase(rootActions.clearHistoryOrders, (state) => {
      state.historyOrders = []
    }),
)
