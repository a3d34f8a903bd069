import type { RootState } from '../rootReducer'

export const getPendingSelectedPickupStore = (state: RootState) =>
  state.deepLinkReducer.pendingSelectedPickupStore

export const getSavedProductCode = (state: RootState) => state.deepLinkReducer.productCode

export const getSavedCategoryCode = (state: RootState) => state.deepLinkReducer.categoryCode

export const getPaymentReturn = (state: RootState) => state.deepLinkReducer.paymentReturn
