import { Navigation, type NavigationProps } from './Navigation'
import { useKivNavigationTracking } from './tracking/useKivNavigationTracking'

/** The navigation root, telling the order-event service where the customer is. */
export function KivNavigation({ initialState, onStateChange }: Omit<NavigationProps, 'onReady'>) {
  const tracking = useKivNavigationTracking(onStateChange)
  return <Navigation initialState={initialState} {...tracking} />
}
