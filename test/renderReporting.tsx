import { render } from '@testing-library/react-native'
import type { PropsWithChildren, ReactElement } from 'react'
import { OverlayProvider, type Reporting, ReportingProvider } from '#/packages/ubo-ux'

/** Draws kit components as the app does, with the overlay host outside the reporting, and lists their reports. */
export function renderReporting(element: ReactElement) {
  const reports: string[] = []
  const reporting: Reporting = {
    trackEvent: (name, { trackingId, component }) =>
      reports.push([name, trackingId, component].filter(Boolean).join(' ')),
  }
  const wrapper = ({ children }: PropsWithChildren) => (
    <OverlayProvider>
      <ReportingProvider value={reporting}>{children}</ReportingProvider>
    </OverlayProvider>
  )
  render(element, { wrapper })
  return reports
}
