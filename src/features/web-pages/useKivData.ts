import { useAppSelector } from '#/state/hooks'
import type { RootState } from '#/state/rootReducer'

const getAdvanceOrderId = (state: RootState) => state.currentOrderDetailsReducer.advanceOrderId
const getAdvanceOrderStartedAt = (state: RootState) => state.currentOrderDetailsReducer.advanceOrderStartedAt
const getAdvanceOrderLocalHistory = (state: RootState) => state.customerReducer.advanceOrderLocalHistory

/** What a page needs to carry on the app's order-event session. */
export function useKivData() {
  return {
    id: useAppSelector(getAdvanceOrderId),
    startedAt: useAppSelector(getAdvanceOrderStartedAt),
    localOrderHistory: useAppSelector(getAdvanceOrderLocalHistory),
  }
}
