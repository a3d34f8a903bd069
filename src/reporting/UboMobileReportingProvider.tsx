import type { PropsWithChildren } from 'react'
import { ReportingProvider } from '#/packages/ubo-ux'
import { useReportInteract } from './reports/useReportInteract'

/** Sends what the design kit's controls report (presses, field changes, dialogs) to telemetry. */
export function UboMobileReportingProvider({ children }: PropsWithChildren) {
  const { reportEvent } = useReportInteract()
  return <ReportingProvider value={{ trackEvent: reportEvent }}>{children}</ReportingProvider>
}
