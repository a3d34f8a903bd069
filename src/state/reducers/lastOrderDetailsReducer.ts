import { createReducer } from '@reduxjs/toolkit'
import type { LastOrderDetails } from '#/packages/address-feature/core/orderRecords'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'
import { renewAccountCopy } from './renewAccountCopy'

function followAccount(state: LastOrderDetails, addresses: StoredCustomerAddress[] | undefined) {
  if (addresses && state.deliveryAddress)
    state.deliveryAddress = renewAccountCopy(state.deliveryAddress, addresses)
}

export const lastOrderDetailsReducer = createReducer<LastOrderDetails>({}, (builder) =>
  builder
    .addCase(rootActions.saveNewLastOrder, (_, { payload }) => payload)
    .addCase(rootActions.addCustomerStoredAddresses, (state, { addresses }) =>
      followAccount(state, addresses),
    )
    .addCase(rootActions.renewAccountLists, (state, { payload: { addresses } }) =>
      followAccount(state, addresses),
    )
    // Whoever orders to the address next must not learn what the account tells the driver.
    .addMatcher(endsSession, ({ deliveryAddress }) => {
      if (deliveryAddress?.fromAccount) delete deliveryAddress.additionalProperties?.deliveryInstructions
    }),
)
