import type { NavigationState } from '@react-navigation/native'
import { KivEventInfoType, type SendKivEvents } from '#/reporting/order-events/kivEventInfo'
import { kivRouteLocationMapper } from './kivRouteLocationMapper'

export type StateChangeHandler = (state: NavigationState | undefined) => void

type RouteNode = {
  name: string
  params?: object
  state?: { index?: number; routes: readonly RouteNode[] }
}

/** The focused screen below a route, with its own parameters laid over its parents'. */
function focusedScreen({ name, params, state }: RouteNode, inherited?: object): RouteNode {
  const merged = { ...inherited, ...params }
  const child = state?.routes.at(Math.max(state.index ?? -1, -1))
  return child ? focusedScreen(child, merged) : { name, params: merged }
}

function sendLocation(sendKivEvents: SendKivEvents, { name, params }: RouteNode) {
  const location = kivRouteLocationMapper(name, params)
  if (location) void sendKivEvents({ type: KivEventInfoType.NavigationEvent, location })
}

/** Reports the focused screen, then hands on every state, whether or not it had a location. */
export function createKivNavigationStateMiddleware(
  sendKivEvents: SendKivEvents,
  next?: StateChangeHandler,
): StateChangeHandler {
  return (state) => {
    const topRoute = state?.routes.at(-1)
    if (topRoute) sendLocation(sendKivEvents, focusedScreen(topRoute))
    next?.(state)
  }
}

/** Every journey is reported as starting at home, whichever screen shows first. */
export function kivNavigationReadyHandler(sendKivEvents: SendKivEvents): void {
  sendLocation(sendKivEvents, { name: 'home' })
}
