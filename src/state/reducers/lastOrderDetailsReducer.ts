import { createReducer } from '@reduxjs/toolkit'
import { findInAccount } from '#/ordering/addresses/findInAccount'
import type { LastOrderDetails } from '#/packages/address-feature/core/orderRecords'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'

export const lastOrderDetailsReducer = createReducer<LastOrderDetails>({}, (builder) =>
  builder
    .addCase(rootActions.saveNewLastOrder, (_, { payload }) => payload)
    // The account's address is offered as the account has it now, or no longer.
    .addCase(rootActions.addCustomerStoredAddresses, (state, { addresses }) => {
      const { deliveryAddress } = state
      if (!deliveryAddress?.fromAccount) return
      const entry = findInAccount(deliveryAddress, addresses)
      if (entry) {
        const { deliveryInstructions } = entry
        deliveryAddress.additionalProperties = {
          ...deliveryAddress.additionalProperties,
          deliveryInstructions,
        }
      } else delete state.deliveryAddress
    })
    // Whoever orders to the address next must not learn what the account tells the driver.
    .addMatcher(endsSession, ({ deliveryAddress }) => {
      if (deliveryAddress?.fromAccount) delete deliveryAddress.additionalProperties?.deliveryInstructions
    }),
)
