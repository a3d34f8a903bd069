import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { timeBasedUuid } from '#/platform/uuid/index'
import { rootActions } from '../rootActions'

type SessionState = {
  sessionID: string
  loadedAt: string
  shownOfferIds: string[]
  /** Absent until the first connectivity report, which is not the same as offline. */
  hasInternetConnected?: boolean
  forceUpgradeError?: boolean
}

function setInitState(): SessionState {
  return { sessionID: timeBasedUuid(), loadedAt: new Date().toISOString(), shownOfferIds: [] }
}

export const sessionReducer = createReducer(setInitState, (builder) =>
  builder
    .addCase(rootActions.setHasInternetConnected, (state, { payload }) => {
      state.hasInternetConnected = payload
    })
    .addCase(rootActions.setForceUpgradeError, (state, { payload }) => {
      state.forceUpgradeError = payload
    })
    .addCase(rootActions.setOfferToShown, (state, { payload }) => {
      state.shownOfferIds.push(payload)
    })
    .addMatcher(isAnyOf(rootActions.validateBasket.success, rootActions.validateBasket.failure), (state) => {
      state.loadedAt = new Date().toISOString()
    }),
)
