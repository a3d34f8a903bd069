import { useOneTrust } from '#/reporting/consent/ConsentContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { globalsScript } from './pageScripts'
import { useWebViewInitInfo } from './useWebViewInitInfo'

/** The script that hands a page the bridge data as window globals. */
export function useStartScript(): string {
  const { WEB_UBO_URL } = useCountryConfig()
  const info = useWebViewInitInfo()
  const { consents } = useOneTrust()
  const sharesKivData = useFeatureBool('IsKivVersionThreeEnabled')
  const sharesToken = useFeatureBool('ForgeRockIdentityProvider')

  return globalsScript(
    WEB_UBO_URL,
    {
      nativeAppStartupData: info.nativeAppStartupData,
      nativeAppPlatform: info.nativeAppPlatform,
      nativeAppVersion: info.nativeAppVersion,
      nativeAppLoggedIn: info.nativeAppLoggedIn,
      OTExternalConsent: info.OTExternalConsent,
      nativeAppTrackingEnabled: consents.AdvertAndSocialMedia,
      ...(info.nativeAppLoadedAt && { nativeAppLoadedAt: info.nativeAppLoadedAt }),
      ...(info.nativeAppLaunchDarklyID && { nativeAppLaunchDarklyID: info.nativeAppLaunchDarklyID }),
    },
    {
      ...(sharesToken && { nativeAppAuthToken: info.nativeAppAuthToken }),
      // An order's id is all that it takes to open a guest's order.
      ...(sharesKivData && { nativeAppKivData: info.kivData }),
    },
  )
}
