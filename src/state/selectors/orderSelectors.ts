import { createSelector } from '@reduxjs/toolkit'
import { isOrderStarted, NO_STORENO } from '../reducers/currentOrderDetailsReducer'
import type { RootState } from '../rootReducer'

export const selectBasketHeaderData = (state: RootState) => state.currentOrderDetailsReducer.basketHeaderData

export const getStoreNumber = (state: RootState) => selectBasketHeaderData(state)?.storeNo ?? NO_STORENO

export const scheduleTypeSelector = (state: RootState) => selectBasketHeaderData(state)?.scheduleType

/** An order for now also holds a time, but only that of the last press on "View Basket" or checkout. */
export const selectChosenOrderTime = (state: RootState) =>
  (scheduleTypeSelector(state) === 'SELECT' && selectBasketHeaderData(state)?.time) || undefined

/** The header for asking what is on offer, and at what price, at the time that the order is for. */
export const selectHeaderAtChosenTime = createSelector(
  [selectBasketHeaderData, selectChosenOrderTime],
  (header, time) => header && { ...header, time: time ?? null },
)

export const selectIsOrderStarted = (state: RootState) => isOrderStarted(state.currentOrderDetailsReducer)

/** Whether an order of the backend is the one on this phone, under whichever id it went. */
export const selectIsCurrentOrder = (
  { currentOrderDetailsReducer: { orderId, earlierOrderIds = [] } }: RootState,
  id: string | undefined,
) => [orderId, ...earlierOrderIds].some((known) => known === id)

/** Between the choice of a service method and that of a time. */
export const selectIsStillChoosing = (state: RootState) =>
  selectBasketHeaderData(state)?.serviceMethod !== undefined && !selectIsOrderStarted(state)

/** The time that the order is for, as ISO text. A screen passes `now` from its own clock. */
export function selectCurrentOrderTime(state: RootState, now = new Date().toISOString()): string {
  return selectChosenOrderTime(state) ?? now
}

const NO_NOTES: string[] = []

export const getSurchargeNotes = (state: RootState) =>
  selectBasketHeaderData(state)?.surchargeNotes ?? NO_NOTES
