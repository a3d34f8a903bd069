import type { RootState } from '../rootReducer'
import { selectSelectedCurrentStore } from './storeSelectors'

export const getPendingSelectedPickupStore = (state: RootState) =>
  state.deepLinkReducer.pendingSelectedPickupStore

/**
 * A link's own store goes first: opening it would close whatever had been opened from the previous menu, and the
 * previous store may not take the link's voucher.
 */
export const hasSettledStore = (state: RootState) =>
  Boolean(selectSelectedCurrentStore(state)) && getPendingSelectedPickupStore(state) === null

/** A linked product or category, once there is a store whose menu can show it. */
export const getSavedProductCode = (state: RootState) =>
  hasSettledStore(state) ? state.deepLinkReducer.productCode : null

export const getSavedCategoryCode = (state: RootState) =>
  hasSettledStore(state) ? state.deepLinkReducer.categoryCode : null

export const getPaymentReturn = (state: RootState) => state.deepLinkReducer.paymentReturn
