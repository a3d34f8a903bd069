import { type Action, combineReducers } from '@reduxjs/toolkit'
import { accountReducer } from './reducers/accountReducer'
import { applicationReducer } from './reducers/applicationReducer'
import { basketReducer } from './reducers/basketReducer'
import { currentOrderDetailsReducer, isOrderStarted } from './reducers/currentOrderDetailsReducer'
import { customerReducer } from './reducers/customerReducer'
import { deepLinkReducer } from './reducers/deepLinkReducer'
import { featureReducer } from './reducers/featureReducer'
import { lastOrderDetailsReducer } from './reducers/lastOrderDetailsReducer'
import { menuReducer } from './reducers/menuReducer'
import { orderDetailsPillInformationReducer } from './reducers/orderDetailsPillInformationReducer'
import { sessionReducer } from './reducers/sessionReducer'
import { storeReducer } from './reducers/storeReducer'
import { trackerReducer } from './reducers/trackerReducer'
import { voucherReducer } from './reducers/voucherReducer'
import { rootActions } from './rootActions'
import type { OrderDetails } from './types'

const reduceSlices = combineReducers({
  accountReducer,
  applicationReducer,
  basketReducer,
  currentOrderDetailsReducer,
  customerReducer,
  deepLinkReducer,
  featureReducer,
  lastOrderDetailsReducer,
  menuReducer,
  orderDetailsPillInformationReducer,
  sessionReducer,
  storeReducer,
  trackerReducer,
  voucherReducer,
})

export type RootState = ReturnType<typeof reduceSlices>

function getOrderDetails(state: RootState): OrderDetails {
  const { orderId, basketHeaderData } = state.currentOrderDetailsReducer
  const { currentStore, originalStore } = state.storeReducer
  const { selectedDeliveryAddress } = state.basketReducer
  const { searchPickupStoreLocationId } = state.customerReducer
  return {
    orderId,
    basketHeaderData,
    currentStore,
    originalStore,
    selectedDeliveryAddress,
    searchPickupStoreLocationId,
  }
}

function resumeOrder(state: RootState): RootState {
  const { interruptedOrder, ...order } = state.currentOrderDetailsReducer
  if (!interruptedOrder) return state

  const { orderId, basketHeaderData, currentStore, originalStore } = interruptedOrder
  const { selectedDeliveryAddress, searchPickupStoreLocationId } = interruptedOrder
  return {
    ...state,
    currentOrderDetailsReducer: { ...order, orderId, basketHeaderData, isStarted: true },
    storeReducer: { ...state.storeReducer, currentStore, originalStore, error: undefined },
    basketReducer: { ...state.basketReducer, selectedDeliveryAddress },
    customerReducer: { ...state.customerReducer, searchPickupStoreLocationId },
  }
}

/**
 * The details of an order lie in four slices, which a change writes to one after another. It begins with the
 * service method and counts once a time is chosen; until then, the started order can be resumed whole.
 */
export function rootReducer(before: RootState | undefined, action: Action): RootState {
  const after = reduceSlices(before, action)
  if (rootActions.resumeOrder.match(action)) return resumeOrder(after)
  if (!rootActions.selectServiceMethod.match(action)) return after
  if (!before || !isOrderStarted(before.currentOrderDetailsReducer)) return after

  const order = { ...after.currentOrderDetailsReducer, interruptedOrder: getOrderDetails(before) }
  return { ...after, currentOrderDetailsReducer: order }
}
