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

  // The token is read only after the customer has been loaded.
  const canTellPage = isLoggedIn && (!sharesToken || accessToken !== '')
  const hasSeenSignIn = useRef(canTellPage)
  const reloadDetails = useEffectEvent(() => {
    if (title === MY_DETAILS_TITLE) startOver()
  })
  useEffect(() => {
    if (!offersSignIn || !canTellPage || hasSeenSignIn.current) return
    hasSeenSignIn.current = true
    reloadDetails()
  }, [offersSignIn, canTellPage])

  const handOver = useEffectEvent((token: string) => {
    if (sharesToken && title === TRACKER_TITLE)
      webviewRef.current?.injectJavaScript(loginUpdateScript(WEB_UBO_URL, token))
  })
  useEffect(() => {
    if (isLoggedIn && accessToken) handOver(accessToken)
  }, [isLoggedIn, accessToken])
}
