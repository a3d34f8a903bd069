import { useKivEventsHandler } from '#/reporting/order-events/useKivEventsHandler'
import { navigationRef } from '#/services/routing/navigationRef'
import {
  createKivNavigationStateMiddleware,
  kivNavigationReadyHandler,
  type StateChangeHandler,
} from './kivNavigationHandlers'

/** The navigation container's handlers that tell the order-event service where the customer is. */
export function useKivNavigationTracking(onStateChange?: StateChangeHandler) {
  const { sendKivEvents } = useKivEventsHandler()
  return {
    onStateChange: createKivNavigationStateMiddleware(sendKivEvents, onStateChange),
    onReady: () => {
      kivNavigationReadyHandler(sendKivEvents)
      // The first state is not announced as a change, and must still replace a saved one that was passed over.
      onStateChange?.(navigationRef.getRootState())
    },
  }
}
