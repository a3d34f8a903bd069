import { useEffect } from 'react'
import { webCookies } from '#/platform/web-cookies'
import { followNavigation } from '#/services/routing/followNavigation'
import { navigationRef } from '#/services/routing/navigationRef'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Someone may just have signed in on the one page, or be paying from the other, at their bank for instance. */
const KEEPS_COOKIES = ['login', 'payment']

/**
 * The ordering site may know its customer by nothing but cookies, so they go with the session. An open login page or
 * checkout keeps them until it is left.
 */
export function useClearOldCookies(): void {
  const dispatch = useAppDispatch()
  const hasOldCookies = useAppSelector((state) => state.customerReducer.hasOldCookies)

  useEffect(() => {
    if (!hasOldCookies) return
    function clear() {
      const routes = navigationRef.isReady() && navigationRef.getRootState()?.routes
      if (!routes || routes.some(({ name }) => KEEPS_COOKIES.includes(name))) return
      webCookies.clear()
      dispatch(rootActions.clearedCookies())
    }
    clear()
    return followNavigation(clear)
  }, [hasOldCookies, dispatch])
}
