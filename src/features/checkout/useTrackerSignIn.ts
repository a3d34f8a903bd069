import { useEffect, useEffectEvent } from 'react'
import { TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { loginUpdateScript } from '#/features/web-pages/pageScripts'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAdyenHandler } from './AdyenContext'

/** Hands the token of a sign-in on the tracker to its page. On earlier steps, `PricedBasketGate` starts the page over. */
export function useTrackerSignIn(title: string): void {
  const { WEB_UBO_URL } = useCountryConfig()
  const { webviewRef } = useAdyenHandler()
  const { accessToken } = useAuthentication()
  const sharesToken = useFeatureBool('ForgeRockIdentityProvider')

  const handOver = useEffectEvent((token: string) => {
    if (sharesToken && title === TRACKER_TITLE)
      webviewRef.current?.injectJavaScript(loginUpdateScript(WEB_UBO_URL, token))
  })
  useEffect(() => {
    if (accessToken) handOver(accessToken)
  }, [accessToken])
}
