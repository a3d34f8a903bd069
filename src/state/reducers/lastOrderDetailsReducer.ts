import { createReducer } from '@reduxjs/toolkit'
import { renewAccountCopy } from '#/ordering/addresses/accountCopies'
import type { LastOrderDetails } from '#/packages/address-feature/core/orderRecords'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'

export const lastOrderDetailsReducer = createReducer<LastOrderDetails>({}, (builder) =>
  builder
    .addCase(rootActions.saveNewLastOrder, (_, { payload }) => payload)
    .addCase(rootActions.addCustomerStoredAddresses, (state, { addresses }) => {
      const { deliveryAddress } = state
      if (deliveryAddress?.fromAccount) state.deliveryAddress = renewAccountCopy(deliveryAddress, addresses)
    })
    // Whoever orders to the address next must not learn what the account tells the driver.
    .addMatcher(endsSession, ({ deliveryAddress }) => {
      if (deliveryAddress?.fromAccount) delete deliveryAddress.additionalProperties?.deliveryInstructions
    }),
)
