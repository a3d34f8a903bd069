import { filter, ignoreElements, mergeMap, take, takeUntil, tap } from 'rxjs'
import { isSameVoucher } from '#/ordering/basket/isSameVoucher'
import { isVoucherError } from '#/ordering/basket/isVoucherError'
import { getCountryCode } from '#/services/market/currentMarket'
import { rootActions } from '#/state/rootActions'
import type { RootState } from '#/state/rootReducer'
import { getBasket, getCoupons } from '#/state/selectors/basketSelectors'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import type { VoucherRequest } from '#/state/types'
import type { AppEpic } from './AppEpic'
import { endOnFailure } from './failures'
import { ofAction } from './ofAction'

function announceOutcome(request: VoucherRequest, state: RootState) {
  const { voucherCode, source } = request
  const storeNo = selectBasketHeaderData(state)?.storeNo
  const voucher = { voucherCode, source, storeNo, orderId: getBasket(state).id }

  const coupon = getCoupons(state).find(({ code }) => isSameVoucher(code, voucherCode))
  if (coupon) {
    request.onVoucherSuccess()
    request.reportVoucherAccepted?.({
      ...voucher,
      description: coupon.media.name,
      value: coupon.discount ?? undefined,
      market: getCountryCode(),
    })
    return
  }

  const refusal = state.basketReducer.validationErrors.find(
    (error) => isVoucherError(error) && error.message.includes(voucherCode),
  )
  if (refusal)
    request.reportVoucherDeclined?.({ ...voucher, errorCode: refusal.code, errorMessage: refusal.message })
}

/** Tells whoever asked for a voucher last how the pricing that carried it judged it. */
export const voucherEpic: AppEpic = (action$, state$) => {
  const request$ = action$.pipe(
    ofAction(rootActions.addVoucherToBasket, rootActions.createPendingVoucherForBasket),
  )
  return request$.pipe(
    mergeMap(({ payload }) => {
      const isForIt = (code: string) => isSameVoucher(code, payload.voucherCode)
      return action$.pipe(
        ofAction(rootActions.validateBasket.success),
        filter((answer) => Boolean(answer.payload.carried?.coupons.some(isForIt))),
        take(1),
        takeUntil(request$.pipe(filter((next) => isForIt(next.payload.voucherCode)))),
        tap(() => announceOutcome(payload, state$.value)),
        endOnFailure('voucherEpic'),
      )
    }),
    ignoreElements(),
  )
}
