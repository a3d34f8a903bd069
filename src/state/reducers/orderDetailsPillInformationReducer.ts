import { createReducer } from '@reduxjs/toolkit'
import { rootActions } from '../rootActions'

const initialState = { displayOverlay: true, overlayDismissCount: 0, didStartUserJourneyOnMenu: false }

export const orderDetailsPillInformationReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(rootActions.updateDisplayOverlay, (state, { payload }) => {
      state.displayOverlay = payload
    })
    .addCase(rootActions.updateOverlayDismissCount, (state) => {
      state.overlayDismissCount += 1
    })
    .addCase(rootActions.setDidStartUserJourneyOnMenu, (state, { payload }) => {
      state.didStartUserJourneyOnMenu = payload
    })
    .addCase(rootActions.resetOverlayDismissCount, () => initialState),
)
