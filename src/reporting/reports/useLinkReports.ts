/*
 * Binds the Akamai and Apollo retry reporters of the backend services to the App Insights sender
 * of the calling component.
 */
import { reportAkamai, reportApolloRetry } from '#/services/backend/linkReports'
import { useAppInsights } from '../senders/useAppInsights'

export function useReportAkamai() {
  const { sendAppInsights } = useAppInsights()
  return reportAkamai(sendAppInsights)
}

export function useReportApolloRetry() {
  const { sendAppInsights } = useAppInsights()
  return reportApolloRetry(sendAppInsights)
}
