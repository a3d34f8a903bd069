import { createReducer } from '@reduxjs/toolkit'
import { basketActions } from '../actions/basketActions'
import { deepLinkActions } from '../actions/deepLinkActions'

type DeepLinkState = {
  pendingSelectedPickupStore: number | null
  productCode: string | null
  categoryCode: string | null
  /** A payment app's link back into the app, until the checkout has taken it. */
  paymentReturn?: string
}

const initialState: DeepLinkState = {
  pendingSelectedPickupStore: null,
  productCode: null,
  categoryCode: null,
}

export const deepLinkReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(deepLinkActions.setPendingSelectedPickupStore, (state, { payload }) => {
      state.pendingSelectedPickupStore = payload
    })
    .addCase(deepLinkActions.resetPendingSelectedPickupStore, (state) => {
      state.pendingSelectedPickupStore = null
    })
    // The customer has started another order than the link's meanwhile.
    .addCase(basketActions.selectOrderTime, (state) => {
      state.pendingSelectedPickupStore = null
    })
    .addCase(deepLinkActions.setProductCode, (state, { payload }) => {
      state.productCode = payload
    })
    .addCase(deepLinkActions.resetProductCode, (state) => {
      state.productCode = null
    })
    .addCase(deepLinkActions.setCategoryCode, (state, { payload }) => {
      state.categoryCode = payload
    })
    .addCase(deepLinkActions.resetCategoryCode, (state) => {
      state.categoryCode = null
    })
    .addCase(deepLinkActions.resetDestinations, ({ paymentReturn }) => ({ ...initialState, paymentReturn }))
    .addCase(deepLinkActions.setPaymentReturn, (state, { payload }) => {
      state.paymentReturn = payload
    })
    .addCase(deepLinkActions.resetPaymentReturn, (state) => {
      state.paymentReturn = undefined
    }),
)
