import { useEffect, useEffectEvent, useRef } from 'react'
import { MY_DETAILS_TITLE, TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { loginUpdateScript } from '#/features/web-pages/pageScripts'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAdyenHandler } from './AdyenContext'

/** Lets the page know of a sign-in: the details step starts over with it, and the tracker is handed the token. */
export function useSignInUpdates(title: string, startOver: () => void): void {
  const { WEB_UBO_URL } = useCountryConfig()
  const { webviewRef } = useAdyenHandler()
  const { isLoggedIn } = useCustomerAuth()
  const { accessToken } = useAuthentication()
  const offersSignIn = useFeatureBool('UniversalAuthentication')
  const sharesToken = useFeatureBool('ForgeRockIdentityProvider')

  const canTellPage = isLoggedIn && (!sharesToken || accessToken !== '')
  // A checkout that opens in a session has nothing to learn of it.
  const hasSeenSignIn = useRef(canTellPage)
  const reloadDetails = useEffectEvent(() => {
    if (title === MY_DETAILS_TITLE) startOver()
  })
  useEffect(() => {
    if (!isLoggedIn) hasSeenSignIn.current = false
    if (!offersSignIn || !canTellPage || hasSeenSignIn.current) return
    hasSeenSignIn.current = true
    reloadDetails()
  }, [offersSignIn, isLoggedIn, canTellPage])

  const handOver = useEffectEvent((token: string) => {
    if (sharesToken && title === TRACKER_TITLE)
      webviewRef.current?.injectJavaScript(loginUpdateScript(WEB_UBO_URL, token))
  })
  useEffect(() => {
    if (accessToken) handOver(accessToken)
  }, [accessToken])
}
