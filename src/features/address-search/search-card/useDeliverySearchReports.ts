import { useEffect, useEffectEvent } from 'react'
import { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'

/** Reports the arrival on a delivery search and what its field holds, and gives the reporter for the rest. */
export function useDeliverySearchReports(input: string) {
  const reporter = useReportAutoCompleteDelivery()

  const reportLanding = useEffectEvent(reporter.reportLandedDeliveryAutoCompletePage)
  useEffect(() => reportLanding(), [])

  const reportInput = useEffectEvent(reporter.reportAddressInput)
  useEffect(() => reportInput(input), [input])

  return reporter
}
