import { createContext, use, type PropsWithChildren } from 'react'

export type ReportedComponent =
  | 'ActionListItem'
  | 'AnnouncementBar'
  | 'BottomBar'
  | 'Button'
  | 'ButtonIcon'
  | 'Checkbox'
  | 'Chip'
  | 'Header'
  | 'ListItem'
  | 'MenuProductCard'
  | 'MenuVoucherCard'
  | 'Modal'
  | 'Popover'
  | 'Radio'
  | 'Search'
  | 'Select'
  | 'ServiceSelector'
  | 'ServiceToggle'
  | 'Sheet'
  | 'Tab'
  | 'TextField'
  | 'TextFieldArea'
  | 'Tile'

type ReportName = 'ui_press' | 'ui_focus' | 'ui_blur' | 'ui_change_text' | 'ui_modal_open' | 'ui_modal_close'

export type ReportData = {
  trackingId: string
  component?: ReportedComponent
  metadata?: Record<string, unknown>
}

export type Reporting = { trackEvent: (name: ReportName, data: ReportData) => void }

export const ReportingContext = createContext<Reporting>({ trackEvent: () => undefined })

/** The sink of every report made below it. Without one, controls work and report nothing. */
export function ReportingProvider({ value, children }: PropsWithChildren<{ value: Reporting }>) {
  return <ReportingContext value={value}>{children}</ReportingContext>
}

export function useReporting(): Reporting {
  return use(ReportingContext)
}
