/*
 * Builds the press handler that takes a voucher out of the basket and then reports it. The handler
 * passes the work to `runRemoval` instead of doing it directly.
 */
import type { BasketCoupon } from '#/ordering/basket/basketRecords'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportLoyalty } from '#/reporting/reports/useReportLoyalty'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { runRemoval } from '../lines/pressPacing'

export function useRemoveVoucher({ code, couponNo, discount, isLoyaltyRedemption }: BasketCoupon) {
  const store = useAppStore()
  const { reportVoucherRemoved } = useReportCheckout()
  const { reportLoyaltyVoucherRemoved } = useReportLoyalty()

  function removeVoucher() {
    // Read at the moment of removal and before the dispatch, so that the report describes the
    // order that held the voucher.
    const { orderId, basketHeaderData } = store.getState().currentOrderDetailsReducer
    store.dispatch(rootActions.removeVoucherFromBasket({ code, couponNo }))

    // Exactly one of the two reports is sent.
    if (isLoyaltyRedemption) void reportLoyaltyVoucherRemoved()
    else
      void reportVoucherRemoved({
        orderId,
        source: 'Form',
        voucherCode: code,
        storeNo: basketHeaderData?.storeNo,
        value: discount,
      })
  }

  return () => runRemoval(store, removeVoucher)
}
