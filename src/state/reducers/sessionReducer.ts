import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { timeBasedUuid } from '#/platform/uuid/index'
import { rootActions } from '../rootActions'

type SessionState = {
  sessionID: string
  loadedAt: string
  shownOfferIds: string[]
  /** Counts the sign-ins, each of which has stored a new token. */
  signIns: number
  /** Counts the links that brought a voucher for the account: the same one again is a new try. */
  accountVoucherLinks: number
  /** Absent until the first connectivity report, which is not the same as offline. */
  hasInternetConnected?: boolean
  forceUpgradeError?: boolean
  /** The stored token has been checked, and the basket's rewards have been judged by the outcome. */
  isCustomerSessionChecked?: boolean
}

function setInitState(): SessionState {
  return {
    sessionID: timeBasedUuid(),
    loadedAt: new Date().toISOString(),
    shownOfferIds: [],
    signIns: 0,
    accountVoucherLinks: 0,
  }
}

export const sessionReducer = createReducer(setInitState, (builder) =>
  builder
    .addCase(rootActions.setHasInternetConnected, (state, { payload }) => {
      state.hasInternetConnected = payload
    })
    .addCase(rootActions.setForceUpgradeError, (state, { payload }) => {
      state.forceUpgradeError = payload
    })
    .addCase(rootActions.login, (state) => {
      state.signIns += 1
    })
    .addCase(rootActions.customerSessionChecked, (state) => {
      state.isCustomerSessionChecked = true
    })
    .addCase(rootActions.addPendingVoucherForAccount, (state) => {
      state.accountVoucherLinks += 1
    })
    .addCase(rootActions.setOfferToShown, (state, { payload }) => {
      state.shownOfferIds.push(payload)
    })
    .addMatcher(isAnyOf(rootActions.validateBasket.success, rootActions.validateBasket.failure), (state) => {
      state.loadedAt = new Date().toISOString()
    }),
)
