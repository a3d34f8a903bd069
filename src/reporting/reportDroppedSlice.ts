import { reportError } from '#/services/errors/reportError'
import { appInsightsSlot } from './senders/appInsightsEvent'

/** The store is restored before consent is known, so the report waits for telemetry to start. */
export function reportDroppedSlice(slice: string): void {
  const unsubscribe = appInsightsSlot.subscribe(() => {
    if (!appInsightsSlot.isFilled()) return
    unsubscribe()
    void reportError('Flow.Error.Generic', { message: `Dropped the unsound stored slice ${slice}`, slice })
  })
}
