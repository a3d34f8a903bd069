import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useAppDispatch } from '#/state/hooks'
import { selectDelivery } from './selectDelivery'

/** Makes the order a delivery and reports that as the customer's choice. */
export function useChooseDelivery(): () => void {
  const dispatch = useAppDispatch()
  const { reportOrderTypeSelection } = useReportCheckout()
  const { reportInteraction } = useReportInteract()

  return () => {
    void reportOrderTypeSelection('Delivery')
    void reportInteraction('Delivery')
    dispatch(selectDelivery())
  }
}
