import { createAction } from '@reduxjs/toolkit'
import type { LastOrderDetails } from '#/packages/address-feature/core/orderRecords'

export const lastOrderActions = {
  saveNewLastOrder: createAction<LastOrderDetails>('LAST-ORDER-DETAILS:saveNewLastOrder'),
}
