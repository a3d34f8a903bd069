import { reportErrorWithAppInsights } from '#/services/errors/reportError'
import { useAppInsights } from '../senders/useAppInsights'
import { useNewRelic } from '../senders/useNewRelic'

/** `reportError` with the common parameters on the New Relic event too. */
export function useReportError() {
  const { sendAppInsights } = useAppInsights()
  const { sendNewRelic } = useNewRelic()
  return reportErrorWithAppInsights(sendAppInsights, sendNewRelic)
}
