import { createReducer } from '@reduxjs/toolkit'
import type { LastOrderDetails } from '../actions/lastOrderActions'
import { rootActions } from '../rootActions'

export const lastOrderDetailsReducer = createReducer<LastOrderDetails>({}, (builder) =>
  builder.addCase(rootActions.saveNewLastOrder, (_, { payload }) => payload),
)
