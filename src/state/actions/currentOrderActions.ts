import { createAction } from '@reduxjs/toolkit'

export const currentOrderActions = {
  restartOrder: createAction('CURRENT-ORDER-DETAILS:restartOrder'),
  finalizeKivSession: createAction('CURRENT-ORDER-DETAILS:finalizeKivSession'),
  addToLocalKivOrderHistory: createAction<string>('CUSTOMER:add-to-local-order-history'),
}
