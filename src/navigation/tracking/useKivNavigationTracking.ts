import { useKivEventsHandler } from '#/reporting/order-events/useKivEventsHandler'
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
    onReady: () => kivNavigationReadyHandler(sendKivEvents),
  }
}
