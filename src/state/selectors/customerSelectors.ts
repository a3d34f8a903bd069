import type { RootState } from '../rootReducer'

export const currentSignInProviderSelector = (state: RootState) => state.accountReducer.currentSignInProvider

export const searchAddressSelector = (state: RootState) => state.customerReducer.searchAddress

export const deliverySearchToolTipDisplayCountSelector = (state: RootState) =>
  state.customerReducer.deliverySearchToolTipDisplayCount
