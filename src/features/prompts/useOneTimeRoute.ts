/*
 * Reads a route's stored mark and navigates there when none is found. A failed read opens nothing.
 */
import { useNavigation } from '@react-navigation/native'
import noop from 'lodash/noop'
import { useEffect, useEffectEvent } from 'react'
import { wasOneTimeRouteShown, type OneTimeRoute } from './oneTimeRoutes'

/** Opens the route while `enabled`, unless its screen has marked itself as shown. */
export function useOneTimeRoute(route: OneTimeRoute, enabled: boolean): void {
  const navigation = useNavigation()
  // Uses the latest navigation without making it a reason to run the effect again.
  const open = useEffectEvent(() => navigation.navigate(route))

  useEffect(() => {
    if (!enabled) return
    // Disabling or unmounting during the read cancels the opening.
    let isCurrent = true
    wasOneTimeRouteShown(route).then((wasShown) => {
      if (isCurrent && !wasShown) open()
    }, noop)
    return () => {
      isCurrent = false
    }
  }, [route, enabled])
}
