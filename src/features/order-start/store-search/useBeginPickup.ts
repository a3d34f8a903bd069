import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useArrival } from '../start/useArrival'

/** Makes the order a pickup, once, when the calling screen opens. */
export function useBeginPickup() {
  const dispatch = useAppDispatch()
  const { reportOrderTypeSelection } = useReportCheckout()
  const { reportInteraction } = useReportInteract()
  const allowAutoExclusiveCoupon = useFeatureBool('AutoExclusiveCouponForPickup')
  const withSalePrice = useFeatureBool('SalePriceForPickup')

  useArrival(() => {
    void reportOrderTypeSelection('Pickup')
    void reportInteraction('Pickup')
    dispatch(rootActions.resetAutoCompleteScenario())
    dispatch(
      rootActions.selectServiceMethod({ serviceMethod: 'Pickup', allowAutoExclusiveCoupon, withSalePrice }),
    )
  })
}
