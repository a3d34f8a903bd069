import { createReducer } from '@reduxjs/toolkit'
import type { LastOrderDetails } from '#/packages/address-feature/core/orderRecords'
import { rootActions } from '../rootActions'

export const lastOrderDetailsReducer = createReducer<LastOrderDetails>({}, (builder) =>
  builder.addCase(rootActions.saveNewLastOrder, (_, { payload }) => payload),
)
