import { createReducer } from '@reduxjs/toolkit'
import type { BasketPaymentInput } from '#/graphql/generated/types'
import { addOrderToLocalHistory } from '#/ordering/order/localOrderHistory'
import type { LocalOrderHistoryEntry } from '#/ordering/order/localOrderHistory'
import type { BasketHeaderData } from '#/ordering/order/orderHeader'
import { timeBasedUuid } from '#/platform/uuid/index'
import { rootActions } from '../rootActions'
import type { CustomerDetailsData, OrderDetails } from '../types'

/** The store number of an order that has no store yet. */
export const NO_STORENO = 0

type CurrentOrderDetailsState = {
  /** The basket id of every validation. */
  orderId: string
  /** The ids before the customer chose other details. A payment that the app never heard of may have gone under one. */
  earlierOrderIds?: string[]
  /** Keys this journey's order events. */
  advanceOrderId: string
  advanceOrderStartedAt: string
  /** Set when the order is placed; no order events are sent after that. */
  advanceOrderCompletedAt?: string
  advanceOrderLocalHistory?: LocalOrderHistoryEntry[]
  shownOfferIds: string[]
  basketHeaderData?: BasketHeaderData
  customerDetailsData?: CustomerDetailsData
  paymentMethod?: BasketPaymentInput
  /** Set by the choice of a time, and taken back when a service method is chosen again. */
  isStarted?: boolean
  /** The started order, while the customer chooses other details that may yet be given up. */
  interruptedOrder?: OrderDetails
  /** The save stamp of an order that was restored; it expires a day later. */
  __persisted_at?: number
}

function newJourney(): CurrentOrderDetailsState {
  return {
    orderId: timeBasedUuid(),
    advanceOrderId: timeBasedUuid(),
    advanceOrderStartedAt: new Date().toISOString(),
    shownOfferIds: [],
  }
}

export function getOrderInitState(): CurrentOrderDetailsState {
  return { ...newJourney(), advanceOrderLocalHistory: [] }
}

/** Old versions of the app saved orders without `isStarted`, and let the customer go on with them. */
export function isOrderStarted({ basketHeaderData, isStarted = true }: CurrentOrderDetailsState): boolean {
  return Boolean(basketHeaderData?.serviceMethod) && isStarted
}

function updateHeader(state: CurrentOrderDetailsState, fields: BasketHeaderData) {
  state.basketHeaderData = Object.assign(state.basketHeaderData ?? {}, fields)
}

export const currentOrderDetailsReducer = createReducer(getOrderInitState, (builder) =>
  builder
    .addCase(rootActions.addCustomerAddress, (state, { address }) => {
      updateHeader(state, { storeNo: address.storeNo })
      state.advanceOrderStartedAt = new Date().toISOString()
    })
    .addCase(rootActions.selectServiceMethod, (state, { payload }) => {
      const { serviceMethod, allowAutoExclusiveCoupon, withSalePrice } = payload
      if (state.basketHeaderData) {
        state.earlierOrderIds = [...(state.earlierOrderIds ?? []), state.orderId]
        state.orderId = timeBasedUuid()
      }
      state.isStarted = false
      updateHeader(state, { serviceMethod, allowAutoExclusiveCoupon, withSalePrice })
    })
    .addCase(rootActions.selectStore, (state, { store }) => {
      updateHeader(state, { storeNo: store?.storeNo ?? NO_STORENO })
    })
    .addCase(rootActions.selectOrderTime, (state, { payload: { orderTime, surchargeNotes } }) => {
      updateHeader(state, { time: orderTime, scheduleType: orderTime ? 'SELECT' : 'NOW', surchargeNotes })
      state.isStarted = true
      delete state.interruptedOrder
      // The order's day begins now, however long ago the app was first opened.
      delete state.__persisted_at
    })
    .addCase(rootActions.setOrderTime, (state, { payload }) => {
      updateHeader(state, { time: payload.orderTime })
    })
    .addCase(rootActions.saveCustomerDetails, (state, { payload }) => {
      state.customerDetailsData = payload
    })
    .addCase(rootActions.clearCustomerDetails, (state) => {
      state.customerDetailsData = undefined
    })
    .addCase(rootActions.updatePaymentMethod, (state, { payload }) => {
      state.paymentMethod = { ...payload }
    })
    .addCase(rootActions.finalizeKivSession, (state) => {
      state.advanceOrderCompletedAt ??= new Date().toISOString()
    })
    .addCase(rootActions.addToLocalKivOrderHistory, (state, { payload: orderId }) => {
      state.advanceOrderLocalHistory = addOrderToLocalHistory(state.advanceOrderLocalHistory ?? [], {
        orderId,
        createdOn: Date.now(),
      })
    })
    .addCase(rootActions.resetOrderId, newJourney),
)
