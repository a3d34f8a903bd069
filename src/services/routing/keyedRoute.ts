import type { NavigationAction } from '@react-navigation/native'
import { navigationRef, type RouteName, type RouteParams } from './navigationRef'

/** An action that returns to the stack's route with this key, or pushes one under it (see `stackRouter`). */
export function keyedRoute<Name extends RouteName>(
  name: Name,
  key: string,
  ...[params]: RouteParams<Name>
): NavigationAction {
  return { type: 'NAVIGATE', payload: { name, key, params } }
}

/** Dispatches `keyedRoute` from anywhere. A call before the container is ready is dropped. */
export function navigateWithKey<Name extends RouteName>(
  name: Name,
  key: string,
  ...params: RouteParams<Name>
): void {
  if (navigationRef.isReady()) navigationRef.dispatch(keyedRoute(name, key, ...params))
}
