import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useArrival } from '../start/useArrival'

/** Makes the order a pickup when the calling screen opens. Gives the function that does so again, for its presses. */
export function useBeginPickup() {
  const dispatch = useAppDispatch()
  const { reportOrderTypeSelection } = useReportCheckout()
  const { reportInteraction } = useReportInteract()
  const allowAutoExclusiveCoupon = useFeatureBool('AutoExclusiveCouponForPickup')
  const withSalePrice = useFeatureBool('SalePriceForPickup')

  function choosePickup() {
    dispatch(
      rootActions.selectServiceMethod({ serviceMethod: 'Pickup', allowAutoExclusiveCoupon, withSalePrice }),
    )
  }

  useArrival(() => {
    void reportOrderTypeSelection('Pickup')
    void reportInteraction('Pickup')
    choosePickup()
    dispatch(rootActions.resetAutoCompleteScenario())
  })

  return choosePickup
}
