import { useCustomerLoyalty } from '#/features/auth/useCustomerLoyalty'
import { useReportLoyalty } from '#/reporting/reports/useReportLoyalty'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

export const NO_CUSTOMER = 'Customer object not available'

/** Asks for one free pizza. Whether the customer may have it is for the basket's validation to say. */
export function useAddLoyaltyCoupon() {
  const dispatch = useAppDispatch()
  const reporter = useReportLoyalty()
  const { isLoggedIn, customer } = useCustomerDetails()
  const { getCustomerLoyaltyDetails } = useCustomerLoyalty()

  function addLoyaltyCoupon(isFromMyRewardWebview = false) {
    if (!isLoggedIn) {
      void reporter.reportLoyaltyVoucherDeclined({
        errorMessage: NO_CUSTOMER,
        numOfAvailablePizzas: 0,
        isFromMyRewardWebview,
      })
      return
    }

    const { numOfAvailablePizzas } = getCustomerLoyaltyDetails(customer)
    const reward = { numOfAvailablePizzas, isFromMyRewardWebview }

    void reporter.reportLoyaltyVoucherUsage(reward)
    dispatch(
      rootActions.addLoyaltyCoupon({
        reportLoyaltyRedeemRequest: (request) =>
          void reporter.reportLoyaltyRedeemRequest({ ...request, isFromMyRewardWebview }),
        reportLoyaltyVoucherAccepted: () => void reporter.reportLoyaltyVoucherAccepted(reward),
        reportLoyaltyVoucherDeclined: (refusal) =>
          void reporter.reportLoyaltyVoucherDeclined({ ...refusal, ...reward }),
      }),
    )
  }

  return { addLoyaltyCoupon }
}
