import { createAction } from '@reduxjs/toolkit'
import type { BasketPaymentInput } from '#/graphql/generated/types'
import type { CustomerDetailsData } from '../types'

export const checkoutActions = {
  saveCustomerDetails: createAction<CustomerDetailsData>('Checkout:SaveCustomerDetails'),
  clearCustomerDetails: createAction('Checkout:ClearCustomerDetails'),
  placeOrderSuccess: createAction('PLACEORDER:Success'),
  placeOrderFailed: createAction('PLACEORDER:Failed'),
  resetOrderId: createAction('PLACEORDER:ResetOrderId'),
  updatePaymentMethod: createAction<BasketPaymentInput>('PAYMENTMETHOD:UpdatePaymentMethod'),
}
