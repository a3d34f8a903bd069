import { createAction } from '@reduxjs/toolkit'
import type { BasketCoupon, BasketLine, VoucherSlot } from '#/ordering/basket/basketRecords'
import type { DefaultSizes } from '#/ordering/basket/lineIdentity'
import type { BasketHeaderData, ServiceMethod } from '#/ordering/order/orderHeader'
import type {
  BasketWithErrors,
  Failure,
  LoyaltyCouponRequest,
  ValidationAnswer,
  VoucherRequest,
} from '../types'
import { createAsyncActions } from './createAsyncActions'
import { createFieldAction } from './createFieldAction'

/** The reducer has no menu, and needs `defaultSizes` to find a line that orders the same. */
export type LineToAdd = VoucherSlot & { add: BasketLine; defaultSizes?: DefaultSizes }
type LineToRemove = { itemSignatureToRemove: string }
type ServiceMethodChoice = { serviceMethod: ServiceMethod } & Pick<
  BasketHeaderData,
  'allowAutoExclusiveCoupon' | 'withSalePrice'
>

export const basketActions = {
  validateBasket: createAsyncActions<void, ValidationAnswer, Failure>('BASKET:validateBasket'),
  /** Asks for a price unless one is on its way. */
  awaitPrice: createAction('BASKET:await-price'),
  addLineToBasket: createAction<LineToAdd>('BASKET:add-line'),
  addLinesToBasket: createAction<LineToAdd[]>('BASKET:add-lines'),
  addMultipleLinesToBasket: createAction<Omit<LineToAdd, 'add'> & { add: BasketLine[] }>(
    'BASKET:add-multiple-lines',
  ),
  removeLineFromBasket: createAction<LineToRemove>('BASKET:remove-line'),
  replaceBasketLine: createAction<LineToAdd & { remove: LineToRemove }>('BASKET:replace-line'),
  updateBasketLineQuantity: createAction<{ lineIndex: number; quantity: number }>(
    'BASKET:update-basket-line-quantity',
  ),
  addVoucherToBasket: createAction<VoucherRequest>('BASKET:add-voucher-to-basket'),
  createPendingVoucherForBasket: createAction<VoucherRequest>('BASKET:create-pending-voucher-for-basket'),
  removeVoucherFromBasket: createAction<Pick<BasketCoupon, 'code' | 'couponNo'>>(
    'BASKET:remove-voucher-from-basket',
  ),
  addLoyaltyCoupon: createAction<LoyaltyCouponRequest>('BASKET:add-loyalty-coupon'),
  applyPendingVouchersToBasket: createAction('BASKET:apply-pending-vouchers-to-basket'),
  addPendingVoucherForAccount: createAction<string>('BASKET:add-pending-voucher-for-account'),
  removePendingVoucherForAccount: createAction('BASKET:remove-pending-voucher-for-account'),
  withdrawVoucher: createAction<string>('BASKET:withdraw-voucher'),
  forgetVouchersForBasket: createAction('BASKET:forget-vouchers-for-basket'),
  askAgainForVouchers: createAction('BASKET:ask-again-for-vouchers'),
  clearBasket: createAction('BASKET:clear-basket'),
  clearValidationErrors: createAction('BASKET:clear-validation-errors'),
  replaceBasket: createAction<BasketWithErrors>('BASKET:replace'),
  saveBasket: createAction('BASKET:save-basket'),
  basketFatal: createAction('BASKET:FATAL'),
  selectServiceMethod: createAction<ServiceMethodChoice>('BASKET:ServiceMethod'),
  selectOrderTime: createAction<{ orderTime: string | null; surchargeNotes: string[] }>('BASKET:order-time'),
  setOrderTime: createAction<{ orderTime: string }>('BASKET:set-order-time'),
  updateNotShowCrustUpsellCurrentOrder: createAction<boolean>(
    'BASKET:update-not-show-crust-upsell-current-order',
  ),
  addHardUpsellOrderId: createFieldAction('BASKET:add-hard-upsell-details', (orderId: string) => ({
    orderId,
  })),
}
