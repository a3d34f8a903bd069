import { createAction } from '@reduxjs/toolkit'

export const deepLinkActions = {
  setPendingSelectedPickupStore: createAction<number>('DEEPLINK:setPendingSelectedPickupStore'),
  resetPendingSelectedPickupStore: createAction('DEEPLINK:resetPendingSelectedPickupStore'),
  setProductCode: createAction<string>('DEEPLINK:setProductCode'),
  resetProductCode: createAction('DEEPLINK:resetProductCode'),
  setCategoryCode: createAction<string>('DEEPLINK:setCategoryCode'),
  resetCategoryCode: createAction('DEEPLINK:resetCategoryCode'),
  resetDestinations: createAction('DEEPLINK:resetDestinations'),
  setPaymentReturn: createAction<string>('DEEPLINK:setPaymentReturn'),
  resetPaymentReturn: createAction('DEEPLINK:resetPaymentReturn'),
}
