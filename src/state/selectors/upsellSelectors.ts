import type { RootState } from '../rootReducer'

/** The answer to the premium crust popup: empty for none, "false" for a yes, else the time of the no. */
export const getDoNotShowCrustUpsell = (state: RootState) => state.customerReducer.doNotShowCrustUpsellTime

export const selectIsCrustUpsellMuted = (state: RootState) =>
  state.basketReducer.notShowCrustUpsellCurrentOrder

export const getShowCrustUpsell = (state: RootState) =>
  !Number(getDoNotShowCrustUpsell(state)) && !selectIsCrustUpsellMuted(state)
