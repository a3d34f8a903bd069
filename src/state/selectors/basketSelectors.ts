import { createSelector } from '@reduxjs/toolkit'
import sumBy from 'lodash/sumBy'
import type { Basket } from '#/ordering/basket/basketRecords'
import { flattenBasketLines, isBasketCoupon } from '#/ordering/basket/flattenBasket'
import type { RootState } from '../rootReducer'
import { getStoreNumber, selectIsOrderStarted } from './orderSelectors'
import { selectIsSessionChecked } from './sessionSelectors'

/** Counts units, those inside vouchers included. */
export function countFromBasketLines(lines: Basket['lines']): number {
  return sumBy(flattenBasketLines(lines), 'quantity')
}

export const getBasket = (state: RootState) => state.basketReducer.basket

export const getBasketItemsCount = createSelector([getBasket], ({ lines }) => countFromBasketLines(lines))

export const getBasketBrief = createSelector(
  [getBasket, getBasketItemsCount],
  ({ id, total, minimumPrice }, itemsCount) => ({ id, itemsCount, total: total ?? undefined, minimumPrice }),
)

export const getCoupons = createSelector([getBasket], ({ lines }) => lines.filter(isBasketCoupon))

export const isAddingVoucherToBasket = (state: RootState) => state.basketReducer.isAddingCoupons

export const getPendingAccountVoucherCode = (state: RootState) => state.basketReducer.pendingVoucherCode

export const selectPendingCoupons = (state: RootState) => state.basketReducer.pendingCoupons

export const selectBasketError = (state: RootState) => state.basketReducer.error

export const selectBasketLoadedAt = (state: RootState) => state.basketReducer.loadedAt

export const selectSelectedDeliveryAddress = (state: RootState) => state.basketReducer.selectedDeliveryAddress

export const selectLastBasket = (state: RootState) => state.basketReducer.lastBasket

/** The basket holds a loyalty reward, or has asked for one. */
const selectHasRewards = (state: RootState) =>
  state.basketReducer.pendingLoyaltyCoupons > 0 ||
  getCoupons(state).some(({ isLoyaltyRedemption }) => isLoyaltyRedemption)

/** A restored reward may belong to a session that has ended since, and then its price no longer holds. */
export const selectAwaitsSessionCheck = (state: RootState) =>
  !selectIsSessionChecked(state) && selectHasRewards(state)

/** Whether the backend's copy of the basket, which checkout works on, is the one that the customer sees. */
export const selectIsBasketPriced = (state: RootState) =>
  getBasket(state).total !== null && !selectBasketError(state) && !selectAwaitsSessionCheck(state)

/** The ordering site finds the basket by the order's id, once it has been priced under that. */
export const selectIsBasketKnownToSite = (state: RootState) =>
  getBasket(state).id === state.currentOrderDetailsReducer.orderId

/** The basket was changed, or its order was started, and no answer has come since. */
export const selectAwaitsPrice = (state: RootState) =>
  getBasket(state).total === null || (selectIsOrderStarted(state) && !selectIsBasketKnownToSite(state))

/**
 * A voucher code waits, there is a store to price it for, and no pricing is on its way, which would carry the code. After
 * a failed one it waits for the next.
 */
export const canProcessPendingBasketVouchers = (state: RootState) =>
  selectPendingCoupons(state).length > 0 &&
  !isAddingVoucherToBasket(state) &&
  getBasket(state).total !== null &&
  getStoreNumber(state) > 0
