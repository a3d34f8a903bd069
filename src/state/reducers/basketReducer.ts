import { createReducer, current, isAnyOf } from '@reduxjs/toolkit'
import cloneDeep from 'lodash/cloneDeep'
import isEqual from 'lodash/isEqual'
import { addItemToBasket, removeItemFromBasket, removeVoucherFromBasket } from '#/ordering/basket/basketLines'
import type { Basket, ValidationError } from '#/ordering/basket/basketRecords'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { LineToAdd } from '../actions/basketActions'
import { EMPTY_BASKET } from '../emptyBasket'
import { rootActions } from '../rootActions'
import type { Failure } from '../types'

type BasketState = {
  /** Its `total` is null from a change until the backend has priced it again. */
  basket: Basket
  validationErrors: ValidationError[]
  pendingCoupons: string[]
  pendingLoyaltyCoupons: number
  isAddingCoupons: boolean
  /** A voucher from a link, waiting to be saved to the customer's account. */
  pendingVoucherCode: string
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
  basket: EMPTY_BASKET,
  validationErrors: [],
  pendingCoupons: [],
  pendingLoyaltyCoupons: 0,
  isAddingCoupons: false,
  pendingVoucherCode: '',
  notShowCrustUpsellCurrentOrder: false,
  hardUpsellOrderId: '',
}

function addLines(basket: Basket, additions: LineToAdd[]) {
  for (const { add, voucherNo, voucherItemNo, defaultSizes } of additions) {
    basket.lines = addItemToBasket(basket.lines, add, voucherNo, voucherItemNo, defaultSizes)
  }
  basket.total = null
}

/** The backend answers with the whole basket. A line that keeps its record is not drawn again. */
function keepUnchangedLines(answer: Basket, before: Basket): Basket {
  const lines = answer.lines.map((line, index) => {
    const known = before.lines[index]
    return known && isEqual(known, line) ? known : line
  })
  return { ...answer, lines }
}

/** The lines are as they were, but what they cost, or what they were priced for, may not be. */
function awaitNewPrice(state: BasketState) {
  state.error = undefined
  if (state.basket.lines.length > 0) state.basket.total = null
}

export const basketReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(rootActions.addLineToBasket, ({ basket }, { payload }) => addLines(basket, [payload]))
    .addCase(rootActions.addLinesToBasket, ({ basket }, { payload }) => addLines(basket, payload))
    .addCase(rootActions.addMultipleLinesToBasket, ({ basket }, { payload }) =>
      addLines(
        basket,
        payload.add.map((add) => ({ ...payload, add })),
      ),
    )
    .addCase(rootActions.removeLineFromBasket, ({ basket }, { payload }) => {
      basket.lines = removeItemFromBasket(basket.lines, payload.itemSignatureToRemove)
      basket.total = basket.lines.length === 0 ? 0 : null
    })
    .addCase(rootActions.replaceBasketLine, ({ basket }, { payload }) => {
      basket.lines = removeItemFromBasket(basket.lines, payload.remove.itemSignatureToRemove)
      addLines(basket, [payload])
    })
    .addCase(rootActions.updateBasketLineQuantity, ({ basket }, { payload }) => {
      const line = basket.lines[payload.lineIndex]
      if (line?.type === 'BasketLine') line.quantity = payload.quantity
      basket.total = null
    })
    .addCase(rootActions.removeVoucherFromBasket, ({ basket }, { payload }) => {
      basket.lines = removeVoucherFromBasket(basket.lines, payload)
      basket.total = null
      basket.totalDiscount = 0
      basket.surcharges = []
    })
    .addCase(rootActions.addVoucherToBasket, (state, { payload }) => {
      state.basket.total = null
      state.pendingCoupons.push(payload.voucherCode)
      state.isAddingCoupons = true
    })
    .addCase(rootActions.createPendingVoucherForBasket, ({ pendingCoupons }, { payload }) => {
      if (!pendingCoupons.includes(payload.voucherCode)) pendingCoupons.push(payload.voucherCode)
    })
    .addCase(rootActions.applyPendingVouchersToBasket, (state) => {
      state.basket.total = null
      state.isAddingCoupons = true
    })
    .addCase(rootActions.addLoyaltyCoupon, (state) => {
      state.basket.total = null
      state.pendingLoyaltyCoupons += 1
    })
    .addCase(rootActions.addPendingVoucherForAccount, (state, { payload }) => {
      state.pendingVoucherCode = payload
    })
    .addCase(rootActions.removePendingVoucherForAccount, (state) => {
      state.pendingVoucherCode = ''
    })
    .addCase(rootActions.validateBasket.request, awaitNewPrice)
    .addCase(rootActions.selectOrderTime, awaitNewPrice)
    .addCase(rootActions.validateBasket.success, (state, { payload: { validateBasket: answer } }) => {
      state.basket = keepUnchangedLines(answer.basket, current(state).basket)
      state.validationErrors = answer.validationErrors
      state.error = undefined
      state.loadedAt = new Date().toISOString()
      state.pendingCoupons = []
      // A basket without an id never reached the backend, so its rewards still wait to be redeemed.
      if (answer.basket.id !== '') state.pendingLoyaltyCoupons = 0
      state.isAddingCoupons = false
      state.showSalePrice = answer.showSalePrice
    })
    .addCase(rootActions.validateBasket.failure, (state, { payload }) => {
      state.error = payload
      state.loadedAt = new Date().toISOString()
      state.isAddingCoupons = false
      state.showSalePrice = false
    })
    .addCase(rootActions.clearValidationErrors, (state) => {
      state.validationErrors = []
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
    .addMatcher(
      isAnyOf(rootActions.clearBasket, rootActions.placeOrderSuccess),
      ({ lastBasket, showSalePrice }) => ({ ...initialState, lastBasket, showSalePrice }),
    ),
)
