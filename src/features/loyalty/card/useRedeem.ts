import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { alerts } from '#/platform/alerts'
import { useReportLoyalty } from '#/reporting/reports/useReportLoyalty'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useAppSelector } from '#/state/hooks'
import { selectBasketError } from '#/state/selectors/basketSelectors'
import { useAddLoyaltyCoupon } from '../useAddLoyaltyCoupon'

const LIMIT_REACHED = 'Maximum 5 rewards can be added to order.'

export type Redeemable = { numOfAvailablePizzas: number; isRedeemable: boolean }

export function useRedeem({ numOfAvailablePizzas, isRedeemable }: Redeemable) {
  const { t } = useTranslation(['menu', 'basket', 'login'])
  const { isLoggedIn } = useCustomerAuth()
  const { addLoyaltyCoupon } = useAddLoyaltyCoupon()
  const { reportLoyaltyVoucherDeclined } = useReportLoyalty()
  const hasPendingReward = useAppSelector((state) => state.basketReducer.pendingLoyaltyCoupons > 0)
  const basketError = useAppSelector(selectBasketError)

  const [isRedeeming, setIsRedeeming] = useState(false)
  if (isRedeeming && (basketError || !hasPendingReward)) setIsRedeeming(false)

  function refuse(title: string, errorMessage: string) {
    alerts.show(title, '', [{ text: t('OK') }])
    void reportLoyaltyVoucherDeclined({ numOfAvailablePizzas, errorMessage })
  }

  function redeem() {
    if (!isLoggedIn) {
      return refuse(t('login:LoginExpired', 'Log in expired. Please log in again.'), 'Log in expired.')
    }
    if (!isRedeemable) {
      return refuse(t('basket:maximum-pizzas-redeemed-alert-body', LIMIT_REACHED), LIMIT_REACHED)
    }

    addLoyaltyCoupon()
    setIsRedeeming(true)
  }

  return { isRedeeming, redeem }
}
