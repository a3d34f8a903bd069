/*
 * Gives `reportError` its two senders without going through React. State and clients are looked up
 * when the sink's callback runs, so clients replaced later are picked up.
 */
import { installErrorSink } from '#/services/errors/reportError'
import { getCountryCode } from '#/services/market/currentMarket'
import type { RootState } from '#/state/rootReducer'
import { appInsightsEvent, getClient } from './senders/appInsightsEvent'
import { getNewRelicClient, newRelicEvent } from './senders/newRelicEvent'
import { getAppInsightsCommonParams } from './senders/telemetryCommonParams'

/** Connects `reportError`, for callers outside the screen tree, to the current telemetry clients. */
export function installErrorReporting(getState: () => RootState | undefined): void {
  installErrorSink(() => {
    const state = getState()
    // Before there is a state, there is no customer or order to report with.
    if (!state) return undefined

    // The order and session come from the state read above, the country from the moment of the
    // call.
    const commonParams = () =>
      getAppInsightsCommonParams(
        state.applicationReducer,
        state.sessionReducer.sessionID,
        state.currentOrderDetailsReducer.orderId,
        getCountryCode(),
      )
    return {
      userID: state.customerReducer.customerId,
      appInsights: appInsightsEvent(getClient(), commonParams).sendAppInsights,
      newRelic: newRelicEvent(getNewRelicClient()).sendNewRelic,
    }
  })
}
