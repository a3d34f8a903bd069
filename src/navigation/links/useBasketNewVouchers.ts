import { useEffect, useEffectEvent, useRef } from 'react'
import { useSwapSetProducts } from '#/features/basket/swap-sets/useSwapSetProducts'
import type { BasketCoupon } from '#/ordering/basket/basketRecords'
import { VoucherMenuType } from '#/ordering/menu/VoucherMenuType'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useFeatureBool } from '#/services/flags/useFeature'
import { navigate } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { getCoupons, selectPendingCoupons } from '#/state/selectors/basketSelectors'
import { selectHeaderAtChosenTime } from '#/state/selectors/orderSelectors'

const FIRST_SLOT = 1

/** Whether the coupon is the one asked for, and nothing has been chosen for its first slot. */
function isVoucherValid(coupon: BasketCoupon, code: string): boolean {
  return coupon.code === code && coupon.status === 'Incomplete' && !coupon.items[0]?.lines.length
}

/** When the basket's first voucher arrives empty, opens the menu of what may fill it. */
export function useBasketNewVouchers(): void {
  const { getState } = useAppStore()
  const { reportRedirectToSwapset } = useReportCheckout()
  const isEnabled = useFeatureBool('VoucherRedirectToSwapset')
  const coupons = useAppSelector(getCoupons)
  const queuedCode = useAppSelector((state) => selectPendingCoupons(state)[0])
  const rememberedCode = useRef('')
  const lastCount = useRef(0)

  const { fetchSwapSetProducts } = useSwapSetProducts((filterList) => {
    const code = rememberedCode.current
    rememberedCode.current = ''
    // The choices may be slow enough for the customer to have paid meanwhile.
    if (paymentStage()) return
    if (code) reportRedirectToSwapset(code)
    navigate('voucherMenu', {
      filterList,
      code,
      // Without this number, the chosen product would land beside the voucher instead of in it.
      voucherNo: getCoupons(getState())[0]?.couponNo,
      voucherItemNo: FIRST_SLOT,
      voucherMenuType: VoucherMenuType.swap,
    })
  })

  const fetchChoices = useEffectEvent((code: string) => {
    const { storeNo, serviceMethod = 'Pickup', time } = selectHeaderAtChosenTime(getState()) ?? {}
    if (storeNo) fetchSwapSetProducts(storeNo, serviceMethod, code, FIRST_SLOT, time)
  })

  useEffect(() => {
    if (!isEnabled) return
    const newCoupon = lastCount.current === 0 && coupons.length === 1 ? coupons[0] : undefined
    lastCount.current = coupons.length

    if (queuedCode !== undefined) rememberedCode.current = queuedCode
    else if (newCoupon && isVoucherValid(newCoupon, rememberedCode.current)) fetchChoices(newCoupon.code)
  }, [isEnabled, coupons, queuedCode])
}
