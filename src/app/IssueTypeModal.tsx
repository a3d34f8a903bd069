import noop from 'lodash/noop'
import { useState, useSyncExternalStore, type PropsWithChildren } from 'react'
import { useIssueType } from '#/features/outage/useIssueType'
import { OopsNavigator } from '#/navigation/OopsNavigator'
import { navigationRef } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'

/**
 * An outage that begins during a payment waits for its outcome, and until the placed order has been left.
 * The outage screen would otherwise send someone who has paid to order again on the web.
 */
function useWaitsForCheckout(hasIssue: boolean): boolean {
  const stage = useSyncExternalStore(
    (onChange) => (hasIssue ? navigationRef.addListener('state', onChange) : noop),
    () => (hasIssue ? paymentStage() : undefined),
  )
  const [wasWaiting, setWasWaiting] = useState(false)
  const waits = stage === 'paying' || (stage === 'placed' && wasWaiting)
  if (waits !== wasWaiting) setWasWaiting(waits)
  return waits
}

/** Shows the outage screens in place of its children while the app is out of service. */
export function IssueTypeModal({ children }: PropsWithChildren) {
  const hasIssue = useIssueType() !== undefined
  const waits = useWaitsForCheckout(hasIssue)
  return hasIssue && !waits ? <OopsNavigator /> : children
}
