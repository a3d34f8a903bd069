import partition from 'lodash/partition'
import pick from 'lodash/pick'
import remove from 'lodash/remove'
import type { BasketCoupon } from '#/ordering/basket/basketRecords'
import { isSameVoucher } from '#/ordering/basket/isSameVoucher'
import { getGraphQLErrors } from '#/services/backend/backendFailure'
import type { Carried, Failure } from '../types'

/**
 * What the customer has asked for and has had no answer to. It is theirs, not the order's: it leaves with the
 * answer to the very request that carried it, when they take it back or sign out, or when they restart the order.
 */
export type VouchersAskedFor = {
  /** Codes for the basket. */
  pendingCoupons: string[]
  /** Rewards for the basket. */
  pendingLoyaltyCoupons: number
  /** The backend has failed once, with nothing but the pending rewards to blame. */
  haveRewardsFailed?: boolean
  /** A voucher from a link, waiting to be saved to the customer's account. */
  pendingVoucherCode: string
  /** Whoever is signed in, as `customerReducer` has it, which this slice cannot read. */
  customerId?: string
  /** Who asked for what waits. What a guest asks for belongs to whoever signs in next. */
  basketAskerId?: string
  accountAskerId?: string
}

export const NOTHING_ASKED_FOR: VouchersAskedFor = {
  pendingCoupons: [],
  pendingLoyaltyCoupons: 0,
  pendingVoucherCode: '',
}

const FOR_ACCOUNT = ['pendingVoucherCode', 'accountAskerId', 'customerId'] as const
const FOR_BASKET = ['pendingCoupons', 'pendingLoyaltyCoupons', 'basketAskerId'] as const

/** A code that breaks every pricing must not block the next order as well. */
export const vouchersForNextOrder = (basketState: Partial<VouchersAskedFor> & { error?: Failure }) =>
  pick(basketState, [...FOR_ACCOUNT, ...(basketState.error ? [] : FOR_BASKET)])

export function forgetForBasket(asked: VouchersAskedFor) {
  asked.pendingCoupons = []
  asked.pendingLoyaltyCoupons = 0
  asked.haveRewardsFailed = false
}

/** Whoever adds to what waits is taken for the one who asked first, even if their session has expired since. */
function nameBasketAsker(asked: VouchersAskedFor) {
  const isWaiting = asked.pendingCoupons.length > 0 || asked.pendingLoyaltyCoupons > 0
  if (!isWaiting) asked.basketAskerId = asked.customerId
}

/** Asked for again, a code is tried again and not doubled. */
export function askForCode(asked: VouchersAskedFor, code: string) {
  nameBasketAsker(asked)
  remove(asked.pendingCoupons, (other) => isSameVoucher(other, code))
  asked.pendingCoupons.push(code)
}

export function askForReward(asked: VouchersAskedFor) {
  nameBasketAsker(asked)
  asked.pendingLoyaltyCoupons = 1
}

/** Asks anew for a basket's coupons, because another basket is about to replace it. */
export function askAgain(asked: VouchersAskedFor, coupons: BasketCoupon[]) {
  const [rewards, vouchers] = partition(coupons, 'isLoyaltyRedemption')
  nameBasketAsker(asked)
  for (const { code } of vouchers) askForCode(asked, code)
  asked.pendingLoyaltyCoupons += rewards.length
}

export function askForAccount(asked: VouchersAskedFor, code: string) {
  asked.pendingVoucherCode = code
  asked.accountAskerId = asked.customerId
}

export function settle(asked: VouchersAskedFor, { coupons, rewards }: Carried) {
  remove(asked.pendingCoupons, (code) => coupons.some((carried) => isSameVoucher(carried, code)))
  asked.pendingLoyaltyCoupons = Math.max(0, asked.pendingLoyaltyCoupons - rewards)
  asked.haveRewardsFailed = false
}

/**
 * Any of them may be what the backend fails on. A code waits until the customer takes it out of the voucher field.
 * A reward stands in no field, so with no code left to blame it waits for one more try only. Where the backend itself
 * has not spoken, as in a tunnel or an outage, nothing is to blame.
 */
export function outliveFailure(asked: VouchersAskedFor, failure: Failure) {
  if (asked.pendingCoupons.length > 0 || getGraphQLErrors(failure).length === 0) return
  if (asked.haveRewardsFailed) asked.pendingLoyaltyCoupons = 0
  asked.haveRewardsFailed = asked.pendingLoyaltyCoupons > 0
}

export function startSession(asked: VouchersAskedFor, customerId?: string) {
  const isSomeoneElse = (askerId?: string) => askerId !== undefined && askerId !== customerId
  if (isSomeoneElse(asked.basketAskerId)) forgetForBasket(asked)
  if (isSomeoneElse(asked.accountAskerId)) asked.pendingVoucherCode = ''
  asked.customerId = asked.basketAskerId = asked.accountAskerId = customerId
}

/** An expired or refused token drops nothing: the very pricing that carries a voucher may have found it so. */
export function endSession(asked: VouchersAskedFor, hasSignedOut: boolean) {
  if (hasSignedOut) forgetForBasket(asked)
  asked.customerId = undefined
}
