import type { RootState } from '../rootReducer'

export const hasInternetConnectedSelector = (state: RootState) => state.sessionReducer.hasInternetConnected

/** Before this is true, a restored session may have ended, and a guest may turn out to be a customer. */
export const selectIsSessionChecked = (state: RootState) =>
  state.sessionReducer.isCustomerSessionChecked === true

export const selectForceUpgradeError = (state: RootState) => state.sessionReducer.forceUpgradeError

export const selectAccountVoucherLinks = (state: RootState) => state.sessionReducer.accountVoucherLinks

export const selectShowOfferIds = (state: RootState) => state.sessionReducer.shownOfferIds
