import type { RootState } from '../rootReducer'

export const currentSignInProviderSelector = (state: RootState) => state.accountReducer.currentSignInProvider

/** A customer's session runs for as long as this gives an id. */
export const selectCustomerId = (state: RootState) => state.customerReducer.customerId

export const searchAddressSelector = (state: RootState) => state.customerReducer.searchAddress

export const deliverySearchToolTipDisplayCountSelector = (state: RootState) =>
  state.customerReducer.deliverySearchToolTipDisplayCount
