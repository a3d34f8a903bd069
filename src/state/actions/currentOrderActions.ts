import { createAction } from '@reduxjs/toolkit'

export const currentOrderActions = {
  restartOrder: createAction('CURRENT-ORDER-DETAILS:restartOrder'),
  /** The customer has given up changing a started order, which goes on as it was. */
  resumeOrder: createAction('CURRENT-ORDER-DETAILS:resumeOrder'),
  finalizeKivSession: createAction('CURRENT-ORDER-DETAILS:finalizeKivSession'),
  addToLocalKivOrderHistory: createAction<string>('CUSTOMER:add-to-local-order-history'),
}
