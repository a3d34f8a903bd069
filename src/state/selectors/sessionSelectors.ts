import type { RootState } from '../rootReducer'

export const hasInternetConnectedSelector = (state: RootState) => state.sessionReducer.hasInternetConnected

export const selectForceUpgradeError = (state: RootState) => state.sessionReducer.forceUpgradeError

export const selectAccountVoucherLinks = (state: RootState) => state.sessionReducer.accountVoucherLinks

export const selectShowOfferIds = (state: RootState) => state.sessionReducer.shownOfferIds
