import type { RootState } from '../rootReducer'

export const currentSignInProviderSelector = (state: RootState) => state.accountReducer.currentSignInProvider

/** Unlike `isLoggedIn`, this also holds while a launch has yet to load the customer, or cannot. */
export const selectHasSession = (state: RootState) => state.customerReducer.customerId !== undefined

export const searchAddressSelector = (state: RootState) => state.customerReducer.searchAddress

export const deliverySearchToolTipDisplayCountSelector = (state: RootState) =>
  state.customerReducer.deliverySearchToolTipDisplayCount
