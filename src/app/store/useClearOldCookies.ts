import { useEffect } from 'react'
import { webCookies } from '#/platform/web-cookies'
import { followNavigation } from '#/services/routing/followNavigation'
import { navigationRef } from '#/services/routing/navigationRef'
import { checkoutRoute } from '#/services/routing/paymentStage'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Someone may be paying at an open checkout, even a covered one, or signing in on a login page that is in front. */
const needsCookies = () => checkoutRoute() !== undefined || navigationRef.getCurrentRoute()?.name === 'login'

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
      if (!navigationRef.isReady() || needsCookies()) return
      webCookies.clear()
      dispatch(rootActions.clearedCookies())
    }
    clear()
    return followNavigation(clear)
  }, [hasOldCookies, dispatch])
}
