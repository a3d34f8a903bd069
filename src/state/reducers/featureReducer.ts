import { createReducer } from '@reduxjs/toolkit'
import { rootActions } from '../rootActions'

type FeatureState = {
  features?: Record<string, unknown>
  oopsAllDevToggle?: boolean
  oopsAppDevToggle?: boolean
}

export const featureReducer = createReducer<FeatureState>({}, (builder) =>
  builder
    .addCase(rootActions.setFeatureToggles, (state, { payload }) => {
      state.features = payload
    })
    .addCase(rootActions.setOopsAllDevToggle, (state, { payload }) => {
      state.oopsAllDevToggle = payload
    })
    .addCase(rootActions.setOopsAppDevToggle, (state, { payload }) => {
      state.oopsAppDevToggle = payload
    }),
)
