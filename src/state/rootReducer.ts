import { combineReducers } from '@reduxjs/toolkit'
import { accountReducer } from './reducers/accountReducer'
import { applicationReducer } from './reducers/applicationReducer'
import { basketReducer } from './reducers/basketReducer'
import { currentOrderDetailsReducer } from './reducers/currentOrderDetailsReducer'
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

export const rootReducer = combineReducers({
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

export type RootState = ReturnType<typeof rootReducer>
