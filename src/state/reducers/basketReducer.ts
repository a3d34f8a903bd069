import { createReducer, current, isAnyOf } from '@reduxjs/toolkit'
import cloneDeep from 'lodash/cloneDeep'
import isEqual from 'lodash/isEqual'
import { addItemToBasket, removeItemFromBasket, removeVoucherFromBasket } from '#/ordering/basket/basketLines'
import type { Basket, BasketCoupon, ValidationError } from '#/ordering/basket/basketRecords'
import { isBasketCoupon } from '#/ordering/basket/flattenBasket'
import { isSameVoucher } from '#/ordering/basket/isSameVoucher'
import { isVoucherError } from '#/ordering/basket/isVoucherError'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { LineToAdd } from '../actions/basketActions'
import { endsSession } from '../actions/endsSession'
import { EMPTY_BASKET } from '../emptyBasket'
import { rootActions } from '../rootActions'
import type { Failure } from '../types'
import {
  askAgain,
  askForAccount,
  askForCode,
  askForReward,
  endSession,
  forgetForBasket,
  NOTHING_ASKED_FOR,
  outliveFailure,
  settle,
  startSession,
  type VouchersAskedFor,
  vouchersForNextOrder,
} from './vouchersAskedFor'

type BasketState = VouchersAskedFor & {
  /** Its `total` is null from a change until the backend has priced it again. */
  basket: Basket
  validationErrors: ValidationError[]
  isAddingCoupons: boolean
  notShowCrustUpsellCurrentOrder: boolean
  hardUpsellOrderId: string
  selectedDeliveryAddress?: StoredCustomerAddress
  error?: Failure
  /** When the last validation ended, either way. */
  loadedAt?: string
  showSalePrice?: boolean | null
  lastBasket?: Basket
}

const initialState: BasketState = {
  ...NOTHING_ASKED_FOR,
  basket: EMPTY_BASKET,
  validationErrors: [],
  isAddingCoupons: false,
  notShowCrustUpsellCurrentOrder: false,
  hardUpsellOrderId: '',
}

/** What outlives the order, whether that ends or expires. */
export const keptForNextOrder = (state: Partial<BasketState>) => ({
  ...vouchersForNextOrder(state),
  lastBasket: state.lastBasket,
})

function addLines(state: BasketState, additions: LineToAdd[]) {
  const { basket } = state
  for (const { add, voucherNo, voucherItemNo, defaultSizes } of additions) {
    basket.lines = addItemToBasket(basket.lines, add, voucherNo, voucherItemNo, defaultSizes)
  }
  awaitNewPrice(state)
}

function takeOutVoucher(basket: Basket, voucher: Pick<BasketCoupon, 'code' | 'couponNo'>) {
  basket.lines = removeVoucherFromBasket(basket.lines, voucher)
  basket.total = null
  basket.totalDiscount = 0
  basket.surcharges = []
}

/** The backend answers with the whole basket. A line that keeps its record is not drawn again. */
function keepUnchangedLines(answer: Basket, before: Basket): Basket {
  const lines = answer.lines.map((line, index) => {
    const known = before.lines[index]
    return known && isEqual(known, line) ? known : line
  })
  return { ...answer, lines }
}

/** The lines, what they cost or what they were priced for may have changed, so an earlier failure no longer counts. */
function awaitNewPrice(state: BasketState) {
  state.error = undefined
  if (state.basket.lines.length > 0) state.basket.total = null
}

export const basketReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(rootActions.addLineToBasket, (state, { payload }) => addLines(state, [payload]))
    .addCase(rootActions.addLinesToBasket, (state, { payload }) => addLines(state, payload))
    .addCase(rootActions.addMultipleLinesToBasket, (state, { payload }) =>
      addLines(
        state,
        payload.add.map((add) => ({ ...payload, add })),
      ),
    )
    .addCase(rootActions.removeLineFromBasket, (state, { payload }) => {
      state.basket.lines = removeItemFromBasket(state.basket.lines, payload.itemSignatureToRemove)
      state.basket.total = 0
      awaitNewPrice(state)
    })
    .addCase(rootActions.replaceBasketLine, (state, { payload }) => {
      state.basket.lines = removeItemFromBasket(state.basket.lines, payload.remove.itemSignatureToRemove)
      addLines(state, [payload])
    })
    .addCase(rootActions.updateBasketLineQuantity, (state, { payload }) => {
      const line = state.basket.lines[payload.lineIndex]
      if (line?.type === 'BasketLine') line.quantity = payload.quantity
      awaitNewPrice(state)
    })
    .addCase(rootActions.removeVoucherFromBasket, (state, { payload }) => {
      takeOutVoucher(state.basket, payload)
      awaitNewPrice(state)
    })
    .addCase(rootActions.addVoucherToBasket, (state, { payload }) => {
      state.basket.total = null
      state.error = undefined
      askForCode(state, payload.voucherCode)
      state.isAddingCoupons = true
    })
    .addCase(rootActions.createPendingVoucherForBasket, (state, { payload }) => {
      state.error = undefined
      // A link that is opened again asks anew for the voucher, and not for a second one.
      const held = state.basket.lines
        .filter(isBasketCoupon)
        .find(({ code }) => isSameVoucher(code, payload.voucherCode))
      if (held) takeOutVoucher(state.basket, held)
      askForCode(state, payload.voucherCode)
    })
    .addCase(rootActions.applyPendingVouchersToBasket, (state) => {
      state.basket.total = null
      state.isAddingCoupons = true
    })
    .addCase(rootActions.addLoyaltyCoupon, (state) => {
      state.basket.total = null
      state.error = undefined
      askForReward(state)
    })
    .addCase(rootActions.askAgainForVouchers, (state) =>
      askAgain(state, state.basket.lines.filter(isBasketCoupon)),
    )
    .addCase(rootActions.withdrawVoucher, (state, { payload }) => {
      settle(state, { coupons: [payload], rewards: 0 })
      awaitNewPrice(state)
    })
    .addCase(rootActions.forgetVouchersForBasket, forgetForBasket)
    .addCase(rootActions.addPendingVoucherForAccount, (state, { payload }) => askForAccount(state, payload))
    .addCase(rootActions.removePendingVoucherForAccount, (state) => {
      state.pendingVoucherCode = ''
    })
    .addCase(rootActions.validateBasket.request, awaitNewPrice)
    .addCase(rootActions.awaitPrice, awaitNewPrice)
    .addCase(rootActions.selectOrderTime, (state) => {
      awaitNewPrice(state)
      // The order's day begins now, however old the basket is that it takes over.
      state.loadedAt = undefined
    })
    .addCase(rootActions.validateBasket.success, (state, { payload }) => {
      const { validateBasket: answer, carried } = payload
      state.basket = keepUnchangedLines(answer.basket, current(state).basket)
      state.validationErrors = answer.validationErrors
      state.error = undefined
      state.loadedAt = new Date().toISOString()
      if (carried) settle(state, carried)
      state.isAddingCoupons = false
      state.showSalePrice = answer.showSalePrice
    })
    .addCase(rootActions.validateBasket.failure, (state, { payload }) => {
      state.error = payload
      outliveFailure(state, payload)
      state.loadedAt = new Date().toISOString()
      state.isAddingCoupons = false
      state.showSalePrice = false
    })
    .addCase(rootActions.clearValidationErrors, (state) => {
      // Any other error is about the order, and stands until it is priced again.
      state.validationErrors = state.validationErrors.filter((error) => !isVoucherError(error))
    })
    .addCase(rootActions.basketFatal, ({ basket }) => {
      basket.id = ''
    })
    .addCase(rootActions.replaceBasket, (state, { payload }) => {
      const { validationErrors, ...basket } = cloneDeep(payload)
      state.basket = basket
      state.validationErrors = validationErrors ?? []
    })
    .addCase(rootActions.saveBasket, (state) => {
      state.lastBasket = state.basket
    })
    .addCase(rootActions.addCustomerAddress, (state, { address }) => {
      state.selectedDeliveryAddress = address
    })
    .addCase(rootActions.selectServiceMethod, (state, { payload }) => {
      if (payload.serviceMethod === 'Pickup') state.selectedDeliveryAddress = undefined
    })
    .addCase(rootActions.updateNotShowCrustUpsellCurrentOrder, (state, { payload }) => {
      state.notShowCrustUpsellCurrentOrder = payload
    })
    .addCase(rootActions.addHardUpsellOrderId, (state, { orderId }) => {
      state.hardUpsellOrderId = orderId
    })
    .addMatcher(isAnyOf(rootActions.login, rootActions.migrateLogin), (state, { customerId }) =>
      startSession(state, customerId),
    )
    .addMatcher(endsSession, (state, action) => {
      endSession(state, rootActions.logout.success.match(action))
      const rewards = state.basket.lines.filter(isBasketCoupon).filter((coupon) => coupon.isLoyaltyRedemption)
      for (const reward of rewards) takeOutVoucher(state.basket, reward)
    })
    .addMatcher(isAnyOf(rootActions.clearBasket, rootActions.placeOrderSuccess), (state) => ({
      ...initialState,
      ...keptForNextOrder(state),
      showSalePrice: state.showSalePrice,
    })),
)
