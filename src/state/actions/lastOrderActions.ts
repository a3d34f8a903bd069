import { createAction } from '@reduxjs/toolkit'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { Address } from '#/packages/address-feature/core/address'

export type LastOrderDetails = {
  lastServiceMethod?: ServiceMethod
  storeNo?: number
  deliveryAddress?: Address
  lastOrderId?: string
}

export const lastOrderActions = {
  saveNewLastOrder: createAction<LastOrderDetails>('LAST-ORDER-DETAILS:saveNewLastOrder'),
}
