import { NO_STORENO } from '../reducers/currentOrderDetailsReducer'
import type { RootState } from '../rootReducer'

export const selectBasketHeaderData = (state: RootState) => state.currentOrderDetailsReducer.basketHeaderData

export const getStoreNumber = (state: RootState) => selectBasketHeaderData(state)?.storeNo ?? NO_STORENO

export const orderTimeSelector = (state: RootState) => selectBasketHeaderData(state)?.time

export const scheduleTypeSelector = (state: RootState) => selectBasketHeaderData(state)?.scheduleType

/** An order for now also holds a time, but only that of the last press on "View Basket" or checkout. */
export const selectChosenOrderTime = (state: RootState) =>
  (scheduleTypeSelector(state) === 'SELECT' && orderTimeSelector(state)) || undefined

export const selectIsOrderStarted = (state: RootState) => Boolean(state.currentOrderDetailsReducer.isStarted)

/** The time that the order is for, as ISO text. A screen passes `now` from its own clock. */
export function selectCurrentOrderTime(state: RootState, now = new Date().toISOString()): string {
  return selectChosenOrderTime(state) ?? now
}

const NO_NOTES: string[] = []

export const getSurchargeNotes = (state: RootState) =>
  selectBasketHeaderData(state)?.surchargeNotes ?? NO_NOTES
