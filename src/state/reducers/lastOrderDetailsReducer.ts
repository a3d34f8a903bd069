import { createReducer } from '@reduxjs/toolkit'
import { isSameAddress } from '#/ordering/addresses/isSameAddress'
import { mapAddressToStoredCustomerAddress } from '#/packages/address-feature/core/addressConverters'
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
      const last = mapAddressToStoredCustomerAddress(deliveryAddress)
      const entry = addresses.find((address) => isSameAddress(address, last))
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
