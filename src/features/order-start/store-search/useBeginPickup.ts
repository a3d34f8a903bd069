import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useArrival } from '../start/useArrival'
import { useSelectPickup } from '../start/useSelectPickup'

/** Makes the order a pickup when the calling screen opens. Gives the function that does so again, for its presses. */
export function useBeginPickup() {
  const dispatch = useAppDispatch()
  const { reportOrderTypeSelection } = useReportCheckout()
  const { reportInteraction } = useReportInteract()
  const selectPickup = useSelectPickup()

  useArrival(() => {
    void reportOrderTypeSelection('Pickup')
    void reportInteraction('Pickup')
    selectPickup()
    dispatch(rootActions.resetAutoCompleteScenario())
  })

  return selectPickup
}
