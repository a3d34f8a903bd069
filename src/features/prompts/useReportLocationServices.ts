/*
 * Reports the outcome of the location prompt to analytics, App Insights and New Relic. The hook
 * collects the three senders, and the plain function over them builds one report for each outcome.
 */
import type { EventProperties, SendAnalytics, SendAppInsights, SendNewRelic } from '#/reporting/senders/types'
import { useAnalytics } from '#/reporting/senders/useAnalytics'
import { useAppInsights } from '#/reporting/senders/useAppInsights'
import { useNewRelic } from '#/reporting/senders/useNewRelic'

/** The location prompt's reports, over the given senders. @public */
export function reportLocationService(
  sendAnalytics: SendAnalytics,
  sendAppInsights: SendAppInsights,
  sendNewRelic: SendNewRelic,
) {
  // The senders run one after another, each awaited. useLocationRequest awaits the whole report
  // before it closes the sheet.
  async function report(event: string, flow: string, properties: EventProperties) {
    await sendAnalytics(event, { [event]: true })
    await sendAppInsights(flow, properties)
    await sendNewRelic(flow, properties)
  }

  return {
    reportLocationServiceEnabled: () =>
      report('location_services_enabled', 'Flow.Location.Request.Enabled', {
        location_services_enabled: true,
      }),
    // The wording differs by receiver: analytics gets location_services_blocked, while the other
    // two get the property location_services_disabled.
    reportLocationServiceDisabled: () =>
      report('location_services_blocked', 'Flow.Location.Request.Disabled', {
        location_services_disabled: true,
      }),
  }
}

export function useReportLocationServices() {
  const { sendAnalytics } = useAnalytics()
  const { sendAppInsights } = useAppInsights()
  const { sendNewRelic } = useNewRelic()
  return reportLocationService(sendAnalytics, sendAppInsights, sendNewRelic)
}
