/*
 * Connects the package's logger and analytics to the app's senders. Reports are sent without
 * waiting, so the package never gets a promise to handle.
 */
import { useReportStartOnMenu } from '#/features/order-start/last-order/useReportStartOnMenu'
import type { AnalyticsReporter, Logger } from '#/packages/address-feature/host/hostServices'
import { useAnalytics } from '#/reporting/senders/useAnalytics'
import { useAppInsights } from '#/reporting/senders/useAppInsights'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'

export function useAddressProviderLogger(): Logger {
  const { sendAppInsights } = useAppInsights()
  return { logEvent: ({ name, data }) => void sendAppInsights(name, data) }
}

export function useAnalyticsReporter(): AnalyticsReporter {
  const { sendAnalytics } = useAnalytics()
  // One report is taken out because it goes to the package under another name and without its
  // result. The others pass through unchanged.
  const { reportReturningCustomerOrderDetails, ...startJourneyReports } = useReportStartOnMenu()

  return {
    // The value goes out twice: as the interaction's `value_string` and as the name of the feature
    // event.
    sendInteractionEvent: (value, label) => {
      void sendAnalytics('interaction', { label, value_string: value })
      trackFeatureEvent(value)
    },
    ...startJourneyReports,
    reportReturningCustomerOrder: (action) => void reportReturningCustomerOrderDetails(action),
  }
}
