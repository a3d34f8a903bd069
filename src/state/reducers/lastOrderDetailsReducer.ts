import { createReducer } from '@reduxjs/toolkit'
import type { LastOrderDetails } from '#/packages/address-feature/core/orderRecords'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'
import { renewAccountCopy } from './renewAccountCopy'

export const lastOrderDetailsReducer = createReducer<LastOrderDetails>({}, (builder) =>
  builder
    .addCase(rootActions.saveNewLastOrder, (_, { payload }) => payload)
    .addCase(rootActions.renewAccountLists, (state, { payload: { addresses } }) => {
      if (addresses && state.deliveryAddress)
        state.deliveryAddress = renewAccountCopy(state.deliveryAddress, addresses)
    })
    // Whoever orders to the address next must not learn what the account tells the driver.
    .addMatcher(endsSession, ({ deliveryAddress }) => {
      if (deliveryAddress?.fromAccount) delete deliveryAddress.additionalProperties?.deliveryInstructions
    }),
)
