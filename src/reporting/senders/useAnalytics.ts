/*
 * Gives components the analytics senders, with `sendAnalytics` bound to the state of the last
 * draw. The selected state and the market are kept in readers, and each event derives its common
 * params and user properties from them just before it is sent.
 */
import { shallowEqual } from 'react-redux'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import type { RootState } from '#/state/rootReducer'
import { analytics } from './analytics'
import { getAnalyticsCommonParams, getUserProperties } from './analyticsParams'
import { useLatest } from './useLatest'

/**
 * Supplies the senders that need no state; the hook overrides only `sendAnalytics`.
 */
const UNBOUND_SENDERS = analytics()

// Nearly every screen reports, so this follows no more of the state than the events carry.
function selectReportedState(state: RootState) {
  const { basketHeaderData, paymentMethod, customerDetailsData } = state.currentOrderDetailsReducer
  const { environment, deviceId } = state.applicationReducer
  return {
    total: state.basketReducer.basket.total,
    sessionId: state.sessionReducer.sessionID,
    store: state.storeReducer.currentStore,
    basketHeaderData,
    paymentMethod,
    customerDetailsData,
    environment,
    deviceId,
  }
}

export function useAnalytics(): typeof UNBOUND_SENDERS {
  // The selector builds a new object at each run, so without `shallowEqual` every store change
  // would redraw the component.
  const latestState = useLatest(useAppSelector(selectReportedState, shallowEqual))
  const latestMarket = useLatest(useCountryConfig().COUNTRY)

  return {
    ...UNBOUND_SENDERS,
    sendAnalytics: (name, params) => {
      const state = latestState()
      const commonParams = getAnalyticsCommonParams(
        { total: state.total },
        state,
        state.sessionId,
        state.store,
      )
      const userProperties = getUserProperties(latestMarket(), state, state.sessionId, state)
      // Bound anew for each event, so no params carry over from an earlier one.
      return analytics(commonParams, userProperties).sendAnalytics(name, params)
    },
  }
}
