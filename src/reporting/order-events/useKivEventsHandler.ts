import pick from 'lodash/pick'
import { shallowEqual } from 'react-redux'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { createKivEventsHandler } from './createKivEventsHandler'
import { KIV_SLICES } from './kivMappers'

/** An order-event sender over the state of this draw. A placed order sends nothing more. */
export function useKivEventsHandler() {
  const state = useAppSelector((rootState) => pick(rootState, KIV_SLICES), shallowEqual)
  const isFlagOn = useFeatureBool('IsKivVersionThreeEnabled')
  return createKivEventsHandler(state, isFlagOn && !state.currentOrderDetailsReducer.advanceOrderCompletedAt)
}
