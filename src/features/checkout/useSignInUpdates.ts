import { useEffect, useEffectEvent, useRef } from 'react'
import { MY_DETAILS_TITLE, TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { loginUpdateScript } from '#/features/web-pages/pageScripts'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { selectHasSession } from '#/state/selectors/customerSelectors'
import { useAdyenHandler } from './AdyenContext'

/** Lets the page know of a sign-in: the details step starts over with it, and the tracker is handed the token. */
export function useSignInUpdates(title: string, startOver: () => void): void {
  const { WEB_UBO_URL } = useCountryConfig()
  const { webviewRef } = useAdyenHandler()
  const { isLoggedIn } = useCustomerAuth()
  const { accessToken } = useAuthentication()
  const hasSession = useAppSelector(selectHasSession)
  const offersSignIn = useFeatureBool('UniversalAuthentication')
  const sharesToken = useFeatureBool('ForgeRockIdentityProvider')

  const canTellPage = hasSession && (!sharesToken || accessToken !== '')
  // A restored checkout opens in the customer's session before they have been loaded, and has nothing to learn then.
  const hasSeenSignIn = useRef(canTellPage)
  const reloadDetails = useEffectEvent(() => {
    if (title === MY_DETAILS_TITLE) startOver()
  })
  useEffect(() => {
    if (!hasSession) hasSeenSignIn.current = false
    if (!offersSignIn || !isLoggedIn || !canTellPage || hasSeenSignIn.current) return
    hasSeenSignIn.current = true
    reloadDetails()
  }, [hasSession, offersSignIn, isLoggedIn, canTellPage])

  const handOver = useEffectEvent((token: string) => {
    if (sharesToken && title === TRACKER_TITLE)
      webviewRef.current?.injectJavaScript(loginUpdateScript(WEB_UBO_URL, token))
  })
  useEffect(() => {
    if (isLoggedIn && accessToken) handOver(accessToken)
  }, [isLoggedIn, accessToken])
}
