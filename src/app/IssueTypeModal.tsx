import type { PropsWithChildren } from 'react'
import { useIssueType } from '#/features/outage/useIssueType'
import { OopsNavigator } from '#/navigation/OopsNavigator'

/** Shows the outage screens in place of its children while the app is out of service. */
export function IssueTypeModal({ children }: PropsWithChildren) {
  return useIssueType() ? <OopsNavigator /> : children
}
