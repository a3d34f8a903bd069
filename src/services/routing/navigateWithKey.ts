import { navigationRef, type RouteName, type RouteParams } from './navigationRef'

/**
 * Returns to the stack's route with this key, or pushes one under it (see `stackRouter`). A call before the
 * container is ready is dropped.
 */
export function navigateWithKey<Name extends RouteName>(
  name: Name,
  key: string,
  ...[params]: RouteParams<Name>
): void {
  if (navigationRef.isReady()) navigationRef.dispatch({ type: 'NAVIGATE', payload: { name, key, params } })
}
